/*
 * Checks the upgrading of one card through the requests a player would send, against an account
 * held in memory by TestAccount. Each test first sets gold and copies directly on the record, then
 * sends the message that Upgrade builds, and reads the effect back from the same record or from
 * the answer.
 */
namespace Quarvel.Tests.Economy;

public class UpgradeCardTests
{
    private const short BakerGuard = 1007;

    private readonly TestAccount account = new();

    private InventoryCard Card => account.Record.Cards.Find(card => card.CardId == BakerGuard)!;

    [Fact]
    public void A_card_grows_for_copies_and_gold_and_its_player_learns()
    {
        (account.Record.Purse.Gold, Card.Numb) = (100_000, 500);
        // The tuple is evaluated from left to right, so the level is read before the request
        // changes it.
        var (level, heard) = (Card.Level, account.Ask(Upgrade(BakerGuard)));

        Assert.Equal(level + 1, Card.Level);
        Assert.True(Card.Numb < 500 && account.Record.Purse.Gold < 100_000 && account.Record.Exp > 0);
        var told = RecordJson.Read<InventoryCard>(heard[0].Text(ParameterCode.Cards))!;
        Assert.Equal((Card.Level, Card.Numb), (told.Level, told.Numb));

        // Copies are given once, but gold is refilled after every upgrade, until the experience
        // gained lifts the player off level 1. What remains in heard is the answer to the upgrade
        // that did it.
        for (Card.Numb = 60_000; account.Record.Level == 1; account.Record.Purse.Gold = 100_000) heard = account.Ask(Upgrade(BakerGuard));
        Assert.Equal([EventCode.LevelUp, EventCode.UserLevel], heard.Skip(1).Take(2).Select(message => message.Event));
        Assert.Equal(2, heard[1].Int(ParameterCode.LevelNew));
    }

    [Fact]
    public void Who_asks_twice_for_a_level_pays_once()
    {
        (account.Record.Purse.Gold, Card.Numb) = (100_000, 500);
        var wish = Upgrade(BakerGuard);
        // The wish names the level it starts from. After the first upgrade that level is outdated,
        // which is how the repeat is told from a wish for the next level.
        wish[ParameterCode.Level] = (int)Card.Level;
        account.Ask(wish);
        var gold = account.Record.Purse.Gold;
        Assert.Equal(ErrorCode.SameRequest, account.Refused(wish));
        Assert.Equal(gold, account.Record.Purse.Gold);
    }

    [Theory]
    [InlineData(BakerGuard, 0, 100_000)]
    [InlineData(BakerGuard, 500, 0)]
    [InlineData(1002, 500, 100_000)]
    public void Nothing_grows_without_copies_gold_or_the_card_itself(short card, ushort copies, int gold)
    {
        (account.Record.Purse.Gold, Card.Numb) = (gold, copies);
        Assert.Equal(ErrorCode.UpgradeCard, account.Refused(Upgrade(card)));
    }

    private static Message Upgrade(short card) => new(OperationsCode.UpgradeCard) { [ParameterCode.IdCard] = card };
}
