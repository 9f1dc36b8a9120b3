/*
 * Fetches letters into MailboxLocalData and settles claims. A claim goes out with the letter's
 * timestamp and the pack id from the wish, and the answer brings the timestamp back, by which
 * PutAway finds the letter again. Its cards then go to Gifts, the claim is announced, and the
 * letter is marked as claimed.
 */
using System.Text.Json;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Rules;

namespace Quarvel.Client.Online;

/// Letters to the player, and what comes with them.
public sealed class MailConnector : ServerConnector
{
    public MailConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<OnRequestCleanMail>(_ => MailboxLocalData.Now.ClearData()).AddTo(_disposable);
        MessageBus.Subscribe<OnRequestUpdateMail>(_ => Send(OperationsCode.Mail)).AddTo(_disposable);
        MessageBus.Subscribe<OnRequestClaimMessage>(Claim).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.MailReward) PutAway(response.Double(ParameterCode.DateTime));
        if (response.Operation != OperationsCode.Mail) return;
        foreach (var mail in RecordJson.Read<MailboxItemData[]>(response.Text(ParameterCode.Mail)) ?? [])
        {
            // An empty list, also one left by damaged data, makes the letter a Notification; a
            // single reward is enough for Reward.
            var rewards = ReadRewards(mail);
            MailboxLocalData.Now.AddRealData(new()
            {
                type = rewards.Count > 0 ? MailboxType.Reward : MailboxType.Notification,
                Title = mail.Title, Content = mail.Content, Values = mail.Values, Timestamp = mail.Timestamp, listReward = rewards,
            });
        }
    }

    private void Claim(OnRequestClaimMessage wish)
    {
        // Without a letter there is no timestamp to claim by, so nothing is sent.
        if (wish.data is not { } mail) return;
        Send(OperationsCode.MailReward, new() { [ParameterCode.DateTime] = mail.Timestamp, [ParameterCode.PackUID] = wish.packUID });
    }

    /// What came with the letter is the player's, and the letter goes, whether the mailbox is open or not.
    private static void PutAway(double sent)
    {
        // Matched by exact equality, so the timestamp must come back just as Claim sent it. If no
        // stored letter has it, nothing is given or announced.
        if (MailboxLocalData.Now.GetListMailboxItems().Find(mail => mail.Timestamp == sent) is { } letter)
        {
            // Only cards are handed to Gifts here. A letter with coins alone gives an empty array,
            // skips AddPrizes and is still announced and marked.
            Reward[] people = [.. letter.listReward.Select(gift => gift.Reward).Where(gift => gift.Type == RewardType.Card)];
            if (people.Length > 0) Gifts.Now.AddPrizes(people, "MailBox");
            MessageBus.Publish(new OnRespondClaimMessage(letter));
            // Asked after the publish, because a listener may already have taken the letter out.
            if (MailboxLocalData.Now.CheckIfDataExist(letter)) MailboxLocalData.Now.SetItemClaimed(letter);
        }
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
            // Only JSON damage is caught, and for one letter at a time, so the others in the
            // answer are still added.
            LogMessage.LogError($"The rewards of the letter \"{mail.Title}\" cannot be read: {damage.Message}");
            return [];
        }
    }
}
