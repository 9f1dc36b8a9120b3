/*
 * Checks which series of lessons the TutorialManager of a running game settles on, and when a deck
 * is lent the card that a lesson needs. Both tests work on the manager inside their own GameRun,
 * which Dispose ends. The nested Operators stands in for the remote configuration and answers with
 * one version string.
 */
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class FirstSeriesTests : IDisposable
{
    private readonly GameRun _run = new();

    private TutorialManager Lessons => _run.Game.TutorialManager;

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData("0", 0, true)]
    [InlineData("0", 30, false)]
    [InlineData("", 0, false)]
    [InlineData("1", 0, false)]
    public void Operators_choose_the_lessons_of_whoever_has_not_begun(string version, int lastStep, bool isFirstSeries)
    {
        Lessons.CurrentStep = lastStep;
        Lessons.ChooseSeries(new Operators(version));
        // The choice has to outlast OnDisable and Init, as it would a restart, before it is read.
        Lessons.OnDisable();
        Lessons.Init();
        Assert.Equal(isFirstSeries, Lessons.IsFirstSeries);
    }

    [Fact]
    public void Whoever_left_the_card_of_a_lesson_at_home_is_lent_it()
    {
        // Card 1007 is missing from this deck. SetMode puts it in, OnStartBatlle alone doesn't,
        // and opening the battle tab takes it out again.
        MessageBus.Publish(new CardDeskDataPack([new(0, [1003, 1000, 1001, 2001, 1005, 1042], 1)]));
        TutorialLocalData.Now.SetTutorialBattleIndex(1);
        var cards = _run.Game.CardManager;

        Lessons.OnStartBatlle();
        Assert.DoesNotContain(1007, cards.GetDeckData(0).GetListCardId());
        Lessons.SetMode(0);
        Assert.Contains(1007, cards.GetDeckData(0).GetListCardId());
        Lessons.OnOpenBattleTab();
        Assert.DoesNotContain(1007, cards.GetDeckData(0).GetListCardId());
    }

    private sealed class Operators(string version) : IRemoteConfigService
    {
        public string GetStringValue(string key) => key == RemoteConfigKeys.TutVersion ? version : "";
        public int GetIntValue(string key) => 0;
        public bool GetBoolValue(string key) => false;
        public void InitAndSetDefaultValue() { }
        public void FetchData() { }
        public bool IsReady() => true;
    }
}
