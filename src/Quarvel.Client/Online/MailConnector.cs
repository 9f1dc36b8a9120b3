/*
 * Fetches the player's letters and claims what came with them. An answer to Mail is read letter by
 * letter into the local mailbox, and an answer to MailReward is only passed on as a message. The
 * mailbox is emptied by OnRequestCleanMail alone, not before new letters are added.
 */
using System.Text.Json;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Online;

/// Letters to the player, and what comes with them.
public sealed class MailConnector : ServerConnector
{
    public MailConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<OnRequestCleanMail>(_ => CacheTool.mailboxLocalData.ClearData()).AddTo(_disposable);
        MessageBus.Subscribe<OnRequestUpdateMail>(_ => Send(OperationsCode.Mail)).AddTo(_disposable);
        MessageBus.Subscribe<OnRequestClaimMessage>(Claim).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.MailReward) MessageBus.Publish(new OnRespondClaimMessage());
        if (response.Operation != OperationsCode.Mail) return;
        foreach (var mail in RecordJson.Read<MailboxItemData[]>(response.Text(ParameterCode.Mail)) ?? [])
        {
            // Read before the letter is stored because the count decides its type: one reward or
            // more makes it Reward, none makes it Notification, and so does a list that could not
            // be read.
            var rewards = ReadRewards(mail);
            CacheTool.mailboxLocalData.AddRealData(new()
            {
                type = rewards.Count > 0 ? MailboxType.Reward : MailboxType.Notification,
                Title = mail.Title, Content = mail.Content, Timestamp = mail.Timestamp, listReward = rewards,
            });
        }
    }

    private void Claim(OnRequestClaimMessage wish)
    {
        // The letter is named to the server by its timestamp. A wish without a letter sends
        // nothing.
        if (wish.data is { } mail) Send(OperationsCode.MailReward, new() { [ParameterCode.DateTime] = mail.Timestamp, [ParameterCode.PackUID] = GameSingleton.Instance.CurrentTimePackUID });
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
            // Caught for each letter by itself, so one damaged list does not stop the loop over
            // the rest.
            LogMessage.LogError($"The rewards of the letter \"{mail.Title}\" cannot be read: {damage.Message}");
            return [];
        }
    }
}
