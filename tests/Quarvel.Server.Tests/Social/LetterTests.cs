/*
 * Checks the letters that wait for a player who was away. The first test works straight on a
 * TestAccount record and turns its clock by hand, the second sends requests through a running
 * TestServer. Both name a letter by its Timestamp, and a MailReward request with that stamp takes
 * it out of the unread ones.
 */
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
        // Repeating a claim with the same PackUID is harmless: it brings the same content again,
        // but gold and cards stay as they were. Another PackUID for that letter is refused.
        var again = Assert.Single(account.Ask(claim));
        Assert.Equal(first[1].Text(ParameterCode.ContentPack), again.Text(ParameterCode.ContentPack));
        Assert.Equal((gold, cards), (account.Record.Purse.Gold, account.Record.Cards.Sum(card => card.Numb)));

        claim[ParameterCode.PackUID] = "pack-2";
        Assert.Equal(ErrorCode.Mail, account.Refused(claim));
        Assert.Empty(Letters(afterDays: 8));
        Assert.Single(Letters(afterDays: 20));
    }

    [Fact]
    public async Task An_absence_is_told_in_every_mailbox_once()
    {
        await using var server = await TestServer.Start();
        using var ann = new TestPlayer(server);
        ann.Login();
        Assert.Empty(Read(ann));
        await server.Announce(2, "10 min");
        await server.Announce(1, "10 min");
        // A second passes so that the newcomer's first login is later than both announcements.
        server.Pass(TimeSpan.FromSeconds(1));
        using var newcomer = new TestPlayer(server);
        newcomer.Login();
        Assert.Empty(Read(newcomer));

        var letter = Assert.Single(Read(ann));
        Assert.Equal(["10 min"], letter.Values);
        ann.Ask(new(OperationsCode.MailReward) { [ParameterCode.DateTime] = letter.Timestamp, [ParameterCode.PackUID] = "" });
        Assert.Empty(Read(ann));

        static MailboxItemData[] Read(TestPlayer player) => RecordJson.Read<MailboxItemData[]>(player.Ask(new(OperationsCode.Mail)).Text(ParameterCode.Mail))!;
    }

    /// <summary>
    /// The days of successive calls add up, since the clock is moved on from where it stands: 1, 8
    /// and 8 end on day 17. A new record has no LastVisit, so the first call sets it before the
    /// clock moves.
    /// </summary>
    private MailboxItemData[] Letters(int afterDays)
    {
        account.Record.LastVisit = account.Record.LastVisit == default ? account.Now : account.Record.LastVisit;
        account.Now = account.Now.AddDays(afterDays);
        account.Do(player => player.Greet());
        return [.. account.Record.Letters.Unread];
    }
}
