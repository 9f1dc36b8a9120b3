/*
 * Checks that missing gold is bought with gems, in which order the player hears of it, and that
 * too large a wish is refused.
 */
namespace Quarvel.Tests.Economy;

public class BuyGoldFreeTests
{
    [Fact]
    public void Missing_gold_costs_gems_and_both_are_told_once()
    {
        var account = new TestAccount { Record = { Purse = { Gems = 10 } } };
        var told = account.Ask(new(OperationsCode.BuyGoldFree) { [ParameterCode.Gold] = 50 });
        // The answer first: with the new balance the game goes on to what the gold was for.
        Assert.Equal(OperationsCode.BuyGoldFree, told[0].Operation);
        // The change comes before the new balance; the lines below read both by position.
        Assert.Equal([EventCode.UserBalanceTransation, EventCode.UserBalance], told.Skip(1).Select(message => message.Event));
        Assert.Equal([50], told[1].Ints(ParameterCode.Gold));
        Assert.Equal((account.Record.Purse.Gems, 50), (told[2].Int(ParameterCode.Gem), told[2].Int(ParameterCode.Gold)));
        // Starting from 10, this demands at least one gem paid without fixing the price.
        Assert.InRange(account.Record.Purse.Gems, 0, 9);
        Assert.Equal(ErrorCode.InsufficientGem, account.Refused(new(OperationsCode.BuyGoldFree) { [ParameterCode.Gold] = 5000 }));
    }
}
