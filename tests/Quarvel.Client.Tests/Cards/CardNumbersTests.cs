/*
 * Checks the figures a card page lists, which CardNumbers builds from a card's config and its
 * stats at a given level. The helper Of makes both lookups for the tests, while skills and
 * upgrades are asked for through OfSkill and Grown. Each test works on a GameRun of its own.
 */
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class CardNumbersTests
{
    private const int BakerGuard = 1007, GooseGirl = 1041, ArrowRain = 1004;

    [Fact]
    public void Numbers_tell_what_the_next_level_adds_until_there_is_none()
    {
        using var run = new GameRun();
        var values = run.Config.cardConfigValueSearchHelper;

        // Relies on health being the first figure in the list.
        var health = Of(run, BakerGuard, 12)[0];
        Assert.Equal(($"{values.GetHp(BakerGuard, 12):N0}", $"+{values.GetHp(BakerGuard, 13) - values.GetHp(BakerGuard, 12):N0}"), (health.Value, health.Gain));
        Assert.All(Of(run, BakerGuard, 13), number => Assert.Equal("", number.Gain));
    }

    [Fact]
    public void Every_card_and_skill_can_tell_about_itself()
    {
        using var run = new GameRun();
        foreach (var card in run.Game.CardManager.GetAllCardID())
        {
            var numbers = Of(run, card, 9);
            Assert.NotEmpty(numbers);
            // OfType drops the nulls of figures without a companion, so the card and its
            // companions are what gets checked.
            foreach (var who in numbers.Select(number => number.Companion).Append(run.Game.CardManager.GetCardConfigData(card)).OfType<CardConfigData>())
                Assert.DoesNotContain("CARD_", CardWords.About(who));
        }
        // The number is split in two: 503 becomes OfSkill(3, 5) and 702 becomes OfSkill(2, 7).
        foreach (var skill in Enumerable.Range(500, 6).Concat(Enumerable.Range(600, 6)).Concat(Enumerable.Range(700, 4))) Assert.NotEmpty(CardNumbers.OfSkill(skill % 100, skill / 100));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Whoever_comes_along_has_numbers_of_his_own()
    {
        using var run = new GameRun();
        // Single also demands that exactly one figure names a companion.
        var goose = Of(run, GooseGirl, 7).Single(number => number.Companion is not null);
        Assert.NotEmpty(Of(run, goose.Companion!.Id, goose.CompanionLevel));
    }

    [Fact]
    public void An_upgrade_shows_only_what_grew()
    {
        using var run = new GameRun();
        var grown = CardNumbers.Grown(run.Game.CardManager.GetCardConfigData(ArrowRain)!, 5);
        Assert.NotEmpty(grown);
        // Strictly greater, so a figure that stayed equal fails.
        Assert.All(grown, number => Assert.True(number.New > number.Old));
    }

    private static List<CardStat> Of(GameRun run, int card, int level)
    {
        var cards = run.Game.CardManager;
        return CardNumbers.Of(cards.GetCardConfigData(card)!, cards.GetCardStats(card, null, level)!);
    }
}
