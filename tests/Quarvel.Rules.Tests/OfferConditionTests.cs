namespace Quarvel.Rules.Tests;

public class OfferConditionTests
{
    private static readonly object Player = new { Gold = 150, currentArena = 4, winRate = 0.5f, country = "se" };

    [Theory]
    [InlineData("", true)]
    [InlineData("AND(currentArena >= 4, Gold < 100)", false)]
    [InlineData("Gold < 100 + 20 * currentArena", true)]
    [InlineData("Gold-100 = 50", true)]
    [InlineData("-Gold / 3 < -(40 + 9)", true)]
    [InlineData("10 - 4 - 3 = 3", true)]
    [InlineData("IF(country = \"se\", winRate, 1) < 0.6", true)]
    [InlineData("IF(Gold > 1000, TRUE, NOT(currentArena = 4))", false)]
    public void Conditions_reckon_like_a_spreadsheet(string formula, bool isTrue) => Assert.Equal(isTrue, OfferCondition.IsTrue(formula, Player));

    [Theory]
    [InlineData("Silver > 1")]
    [InlineData("Gold + country > 1")]
    [InlineData("IF(Gold, 1, 2) = 1")]
    [InlineData("Gold > 1 2")]
    public void Nonsense_is_told(string formula) => Assert.Throws<FormatException>(() => OfferCondition.IsTrue(formula, Player));
}
