namespace Quarvel.Tests.Social;

public class LetterTests
{
    private readonly TestAccount account = new();

    [Fact]
    public void Who_returns_after_a_week_finds_a_pack_and_gets_it_once()
    {
        Assert.Empty(Letters(afterDays: 1));
        var letter = Assert.Single(Letters(afterDays: 8));
        Assert.Single(Letters(afterDays: 8));

        var claim = new Message(OperationsCode.MailReward) { [ParameterCode.DateTime] = letter.Timestamp, [ParameterCode.PackUID] = "pack-1" };
        var first = account.Ask(claim);
        Assert.Equal(["operation MailReward", "operation OpenLootBox"], first.Take(2).Select(message => message.ToString()));
        var (gold, cards) = (account.Record.Purse.Gold, account.Record.Cards.Sum(card => card.Numb));
        var again = Assert.Single(account.Ask(claim));
        Assert.Equal(first[1].Text(ParameterCode.ContentPack), again.Text(ParameterCode.ContentPack));
        Assert.Equal((gold, cards), (account.Record.Purse.Gold, account.Record.Cards.Sum(card => card.Numb)));

        claim[ParameterCode.PackUID] = "pack-2";
        Assert.Equal(ErrorCode.Mail, account.Refused(claim));
        Assert.Empty(Letters(afterDays: 8));
        Assert.Single(Letters(afterDays: 20));
    }

    private MailboxItemData[] Letters(int afterDays)
    {
        account.Record.LastVisit = account.Record.LastVisit == default ? account.Now : account.Record.LastVisit;
        account.Now = account.Now.AddDays(afterDays);
        account.Do(player => player.Greet());
        return RecordJson.Read<MailboxItemData[]>(account.Ask(new(OperationsCode.Mail))[0].Text(ParameterCode.Mail))!;
    }
}
