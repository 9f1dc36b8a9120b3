/*
 * Checks the price of a new name and the names that are refused, by sending requests to a
 * TestAccount and looking at its answers and its purse.
 */
namespace Quarvel.Tests.Accounts;

public class ChangeNameTests
{
    private readonly TestAccount account = new();

    [Fact]
    public void The_third_change_costs_gems_whatever_the_client_says()
    {
        var price = TestAccount.Data.Constants.Changenamecost;
        // Enough for one paid change but one gem short of a second: after the third name price - 1
        // remain, and the fourth is refused.
        account.Record.Purse.Gems = 2 * price - 1;
        Assert.Single(account.Ask(Name("Ada")));
        Assert.Single(account.Ask(Name("Bea")));
        Assert.Equal(
            ["operation ChangeName", "event UserBalanceTransation", "event UserBalance"],
            account.Ask(Name("Cleo")).Select(message => message.ToString()));
        Assert.Equal(price - 1, account.Record.Purse.Gems);
        Assert.Equal(ErrorCode.InsufficientGem, account.Refused(Name("Dora")));
    }

    /// <summary>
    /// Besides length and spaces these are markup, characters that show nothing, and half of a
    /// surrogate pair, which is no valid text.
    /// </summary>
    [Theory]
    [InlineData("ab")]
    [InlineData("a b c")]
    [InlineData("abcdefghijklmn")]
    [InlineData("<size=999>WW")]
    [InlineData("Ada\u200B")]
    [InlineData("\u3164\u3164\u3164")]
    [InlineData("Ada\uD800")]
    [InlineData("\uFE0F\u180B\uFE0F")]
    public void Unfit_names_are_refused(string name) => Assert.Equal(ErrorCode.ChangeName, account.Refused(Name(name)));

    /// <summary>
    /// Claims to be free each time, so the tests also show that the server decides this by itself.
    /// </summary>
    private static Message Name(string name) => new(OperationsCode.ChangeName) { [ParameterCode.UserName] = name, [ParameterCode.isFree] = true };
}
