/*
 * Plays the tutorial through the real lobby and battle scenes, from a saved state to the step that
 * should come next. Each test hands GameRun a callback that writes preferences or the save file,
 * then sets the Player, loads the lobby and mostly acts through small scripts of presses, drags
 * and waits. The number of trainers beaten lives in the preferences, while the step, the battle
 * count and the flags live in tut.dat, so a test has to make the two agree.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Whoever closes the window at any step, or loses, comes back home and is one touch from the same trainer, who begins anew.
public class LessonReturnTests
{
    [Theory]
    // In the battle against Zen
    [InlineData(0, 3, 1, "TutV5Step3")]
    [InlineData(0, 4, 1, "TutV5Step3")]
    // At home, with a stronger card
    [InlineData(1, 23, 1, "TutV4Step8")]
    [InlineData(1, 25, 1, "TutV4Step8")]
    // Kounter
    [InlineData(1, 30, 2, "TutV4Step8")]
    [InlineData(1, 33, 2, "TutV4Step8")]
    [InlineData(1, 36, 2, "TutV4Step8")]
    // Without a name, and the Master
    [InlineData(2, 99, 2, "Step13")]
    [InlineData(2, 101, 3, "Step13")]
    public void A_lesson_goes_on_where_it_should(int trainersBeaten, int step, int battles, string first)
    {
        // The state is written in the callback because the game has to find it when it first reads
        // its saves; setting it after the run is made could come too late.
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            Preferences.SetInt("qvl_tut_battle_index", trainersBeaten);
            // The flags follow from the step: from 20 on the card lesson counts as begun, and only
            // past 99 has a name been given. So a start at 99 still asks for the name and one at
            // 101 doesn't.
            SaveFiles.Save("tut.dat", new TutorialData { currentStep = step, battleCount = battles, isFirstTimeOpenCardPack = step >= 20, changeNameCount = step > 99 ? 1 : 0 });
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        // The request for a name covers the lobby, so it has to be closed before the battle button
        // can be pressed.
        if (step == 99)
        {
            Assert.Equal(99, TutorialViewController.Instance.CurrentStep?.Id);
            run.Play("press CloseButton");
        }

        run.Play("press BattleButton\nwait for battle = Playing within 60\nwait 1\ndrag Slot1/Card to 0.36 0.42\nwait 3");

        // The step is compared by the name of its class. With no step running the name is null,
        // and the test fails.
        Assert.Equal(first, TutorialViewController.Instance.CurrentStep?.GetType().Name);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Whoever_holds_a_card_when_Kounter_greets_has_it_for_the_lesson()
    {
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            Preferences.SetInt("qvl_tut_battle_index", 1);
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        run.Load(SceneName.LobbyScene);
        // The card is carried but not let go until the speaker of the lesson appears, so the
        // greeting falls into the middle of a drag. The lesson must still find a card to offer in
        // its next step.
        run.Play("""
            press BattleButton
            wait for battle = Playing within 60
            wait 1
            carry Slot1/Card to 0.36 0.42
            wait for TutV4Step8/Speaker
            drop
            press TutV4Step8/GoButton
            drag TutV4Step9/Card to 0.3 0.3
            wait for TutV4Step10/HandCover
            """);
        // A pause is one: no lesson runs out behind it.
        GameLoop.Find<PauseButtonController>()!.ShowPausePopup();
        // The cover of the hand must still be there after 30 seconds, which shows that the lesson
        // waits along with the battle.
        run.Play("wait 30\ncheck PausePopupV5\ncheck TutV4Step10/HandCover");
        // It ends from any of its pages.
        run.Play("back\nwait for no PausePopupV5");
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_lesson_sends_for_its_enemy_when_the_trainer_forgot_him()
    {
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            Preferences.SetInt("qvl_tut_battle_index", 1);
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        run.Load(SceneName.LobbyScene);
        // Subscribed after the lobby has loaded, so that it changes the battle to come. With a bot
        // that does nothing no enemy arrives by itself, and step 9 can only show its card if the
        // lesson provides one.
        MessageBus.Subscribe<LoadSceneEvent>(_ => BattleSetup.Coming = BattleSetup.Coming with { Bot = new(AIBotId.DoNothingBot) });
        run.Play("""
            press BattleButton
            wait for battle = Playing within 60
            wait 1
            drag Slot1/Card to 0.36 0.42
            press TutV4Step8/GoButton
            wait for TutV4Step9/Card within 24
            """);
        Assert.Empty(run.Errors);
    }

    /// Everybody is shown once how a card grows.
    [Theory]
    [InlineData(20, false, 20)]
    [InlineData(22, false, 20)]
    [InlineData(23, true, 25)]
    [InlineData(25, true, 25)]
    [InlineData(36, true, null)]
    public void The_lesson_at_home_goes_on_after_a_restart(int left, bool hasGrown, int? next)
    {
        // The flag decides where the lesson resumes: without it steps 20 and 22 both go back to
        // 20, with it 23 and 25 both go on at 25. Step 36 belongs to a battle, so the lobby shows
        // none.
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            Preferences.SetInt("qvl_tut_battle_index", 1);
            SaveFiles.Save("tut.dat", new TutorialData { currentStep = left, battleCount = 1, isFirstTimeOpenCardPack = hasGrown });
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        MessageBus.Publish(new CardDataPack([new(1007, 1, 50, true)]));
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        Assert.Equal(next, TutorialViewController.Instance.CurrentStep?.Id);
    }

    /// Nothing else can be touched then.
    [Fact]
    public void A_card_that_can_grow_comes_into_sight_for_whoever_has_scrolled_on()
    {
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            Preferences.SetInt("qvl_tut_battle_index", 1);
            SaveFiles.Save("tut.dat", new TutorialData { currentStep = 4, battleCount = 1 });
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        // Card 1007 is in the deck and has 50 to grow with, while 1000 has 0. The lesson has to
        // tell the two apart.
        MessageBus.Publish(new CardDeskDataPack([new(0, [1007, 1000, 1001, 2001, 1005, 1042], 0)]));
        MessageBus.Publish(new CardDataPack([new(1007, 1, 50, true), new(1000, 1, 0, true)]));
        run.Load(SceneName.LobbyScene);
        run.Play("press Cards/Touch");
        var page = GameLoop.Find<TabCardManagerV2>()!._scroller;
        // The page is pushed away from the card by hand; the lesson has to bring it back to 0
        // before step 21 can point at anything.
        page.Offset = 700;
        run.Seconds(3);
        Assert.Equal(21, TutorialViewController.Instance.CurrentStep?.Id);
        Assert.Equal(0, page.Offset, 1f);

        // Her lesson isn't about the card of somebody who can't grow yet.
        PopupManager.Instance.ShowCardInfo(new(1000));
        run.Seconds(1);
        // Opening the card that can't grow leaves the lesson at 21; the same call for 1007 moves
        // it on to 22.
        Assert.Equal(21, TutorialViewController.Instance.CurrentStep?.Id);
        PopupManager.Instance.ShowCardInfo(new(1007));
        run.Seconds(1);
        Assert.Equal(22, TutorialViewController.Instance.CurrentStep?.Id);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(0, false)]
    public void Only_who_learned_here_gets_the_postcard_after_a_restart(int battles, bool comes)
    {
        using var run = new GameRun(() =>
        {
            TutorialViewController.skipTut = false;
            SaveFiles.Save("tut.dat", new TutorialData { currentStep = battles == 0 ? 0 : 101, battleCount = battles, isFirstTimeOpenCardPack = true, changeNameCount = 1 });
        });
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        // Three trainers beaten end the tutorial in both cases, as the last assert shows. What
        // differs is the battle count in the save, 3 or 0, and the postcard hangs on that.
        TutorialLocalData.Now.SetTutorialBattleIndex(3);
        MessageBus.Publish(new ServerStatusDataTrigger(EventCode.UserLoggedIn));
        run.Load(SceneName.LobbyScene);
        run.Seconds(2);
        run.Play(comes ? "check ChangeArenaPopup" : "check no ChangeArenaPopup");
        Assert.True(GameSingleton.Instance.TutorialManager.TutorialOver);
    }
}
