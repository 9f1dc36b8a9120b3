/*
 * Checks the order of the tutorial's battles and steps: which step opens a battle, what a restart,
 * a victory or a defeat does to the count, and which steps may show in the lobby. The tests drive
 * TutorialManager directly with OnStartBatlle and OnBattleDecided, and let OnDisable followed by
 * Init play the part of a closed window. Those about the lobby need a Player and a loaded
 * LobbyScene first.
 */
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class LessonOrderTests : IDisposable
{
    private readonly GameRun _run = new();

    private TutorialManager Lessons => _run.Game.TutorialManager;

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(1, 0, 3)]
    [InlineData(1, 3, 4)]
    [InlineData(2, 29, 30)]
    [InlineData(3, 36, 101)]
    [InlineData(4, 36, 37)]
    public void Each_battle_begins_with_its_own_first_step(int battle, int lastStep, int next)
    {
        (Lessons.BattleCount, Lessons.CurrentStep) = (battle, lastStep);
        // The battle decides before the last step does: after step 36 the third battle jumps to
        // 101, while the fourth just counts on to 37.
        Assert.Equal(next, Lessons.GetNextStepId());
    }

    [Fact]
    public void Whoever_asks_twice_for_a_battle_or_closes_the_window_in_it_fights_the_same_one()
    {
        Lessons.OnStartBatlle();
        Lessons.OnStartBatlle();
        Lessons.CurrentStep = 4;
        Lessons.OnDisable();
        Lessons.Init();
        Lessons.OnStartBatlle();
        // The second call didn't raise the count, and though step 4 was reached the battle begins
        // again at 3, not at 5.
        Assert.Equal((1, 3), (Lessons.BattleCount, Lessons.GetNextStepId()));

        // The trainer counts with the victory, whatever becomes of his pack.
        Lessons.OnBattleDecided(isWon: true);
        Lessons.OnDisable();
        Lessons.Init();
        Lessons.OnStartBatlle();
        Assert.Equal((2, 30), (Lessons.BattleCount, Lessons.GetNextStepId()));
    }

    [Theory]
    [InlineData(0, 4, 0.35f, 3)]
    [InlineData(1, 36, 0.4f, 30)]
    [InlineData(2, 101, 0.5f, 101)]
    public void Whoever_loses_finds_the_same_hall_and_hears_the_same_again(int trainersBeaten, int lastStep, float hall, int firstStep)
    {
        Lessons.OnBeginTut();
        TutorialLocalData.Now.SetTutorialBattleIndex(trainersBeaten);
        // Three tries show that defeats don't add up: neither the scale of the hall nor the first
        // step drifts from one to the next.
        for (var tries = 0; tries < 3; tries++)
        {
            Lessons.OnStartBatlle();
            Assert.Equal(hall, Lessons.GetCastleHpScaleValue(1));
            Assert.Equal(firstStep, Lessons.GetNextStepId());
            Lessons.CurrentStep = lastStep;
            Lessons.OnBattleDecided(isWon: false);
            Assert.Equal(hall, Lessons.GetCastleHpScaleValue(1));
            Lessons.OnOpenBattleTab();
        }
    }

    [Fact]
    public void A_step_of_a_battle_never_covers_the_lobby()
    {
        TutorialViewController.Instance.StartStep(20);
        // Without the lobby even step 20, which belongs there, doesn't start.
        Assert.Null(TutorialViewController.Instance.CurrentStep);
        Player.Me = new("Ann", 0);
        _run.Load(SceneName.LobbyScene);
        _run.Frames(3);
        TutorialViewController.Instance.StartStep(30);
        Assert.Null(TutorialViewController.Instance.CurrentStep);
        TutorialViewController.Instance.StartStep(20);
        Assert.Equal(20, TutorialViewController.Instance.CurrentStep?.Id);
    }

    /// Two names are free: the one that the sign proposes, and the one that the player writes.
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void A_name_is_proposed_to_the_server_once(int changedBefore, int sent)
    {
        Player.Me = new("Ann", 0);
        Player.Account = new(ChangedNames: changedBefore);
        _run.Load(SceneName.LobbyScene);
        _run.Frames(3);
        // Listening begins after the lobby has loaded, so the count holds what step 99 sends. With
        // one name changed before, that is nothing.
        var names = GameRun.Listen<ChangeNameData>();
        TutorialViewController.Instance.StartStep(99);
        Assert.Equal(sent, names.Count);
        MessageBus.Publish(new OnUserDisplayNameChanged("Bob"));
        // The answer of the server raises the count, whether or not the step itself had sent a
        // name.
        Assert.Equal(1, Lessons.ChangeNameCount);
    }

    [Fact]
    public void The_hero_consoles_whoever_lost()
    {
        TutorialViewController.skipTut = false;
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        Lessons.OnStartBatlle();
        Lessons.CurrentStep = 4;
        Lessons.OnBattleDecided(isWon: false);
        _run.Load(SceneName.LobbyScene);
        _run.Play("check \"Hat off, hat on. Again!\"");
    }
}
