using System.Text.Json;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Online;

/// Letters to the player, and what comes with them.
public sealed class MailConnector : ServerConnector
{
    private MailboxItemDataClient? _claimed;

    public MailConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<OnRequestCleanMail>(_ => MailboxLocalData.Now.ClearData()).AddTo(_disposable);
        MessageBus.Subscribe<OnRequestUpdateMail>(_ => Send(OperationsCode.Mail)).AddTo(_disposable);
        MessageBus.Subscribe<OnRequestClaimMessage>(Claim).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.MailReward) PutAway();
        if (response.Operation != OperationsCode.Mail) return;
        foreach (var mail in RecordJson.Read<MailboxItemData[]>(response.Text(ParameterCode.Mail)) ?? [])
        {
            var rewards = ReadRewards(mail);
            MailboxLocalData.Now.AddRealData(new()
            {
                type = rewards.Count > 0 ? MailboxType.Reward : MailboxType.Notification,
                Title = mail.Title, Content = mail.Content, Timestamp = mail.Timestamp, listReward = rewards,
            });
        }
    }

    private void Claim(OnRequestClaimMessage wish)
    {
        if (wish.data is not { } mail) return;
        _claimed = mail;
        Send(OperationsCode.MailReward, new() { [ParameterCode.DateTime] = mail.Timestamp, [ParameterCode.PackUID] = GameSingleton.Instance.CurrentTimePackUID });
    }

    /// The mailbox shows what came with the letter. Where it is closed, as for a pack that is asked for again, the letter goes all the same.
    private void PutAway()
    {
        MessageBus.Publish(new OnRespondClaimMessage());
        if (_claimed is { } letter && MailboxLocalData.Now.CheckIfDataExist(letter)) MailboxLocalData.Now.SetItemClaimed(letter);
        _claimed = null;
    }

    /// A letter whose rewards cannot be read may still be read itself.
    private static List<MailRewardData> ReadRewards(MailboxItemData mail)
    {
        if (mail.Datas == "") return [];
        try
        {
            return RecordJson.Read<List<MailRewardData>>(mail.Datas) ?? [];
        }
        catch (JsonException damage)
        {
            LogMessage.LogError($"The rewards of the letter \"{mail.Title}\" cannot be read: {damage.Message}");
            return [];
        }
    }
}
