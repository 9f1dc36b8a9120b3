/*
 * Puts a made-up player before a lobby backdrop, with a menu whose buttons each bring about one
 * rare event at home. OnCreated wakes the game and leaves Build for two frames later; Build sets
 * up the player before it makes the screen. A button first writes the state that its popup is
 * about, then asks for the popup, so the order within a button matters. That state is shared
 * (Player.Me and the Now objects), and what one button leaves there the next one finds.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Social;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// What happens at home only now and then: new levels, new arenas, lessons, a ripe pumpkin.
[TestScene("home")]
internal sealed class HomeScene : Component
{
    protected override void OnCreated()
    {
        FirstLoadingScene.WakeAll();
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        Player.Me = new("Morvane", 1962) { countryCode = "fr", gold = 12480, gem = 365 };
        Player.Me.arenaData!.Init(3);
        // No nest opens by itself here.
        DailyRewardLocalData.Now.listItems.Clear();
        Player.Me.SetCurrentLevel(new(4, 30));
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/LobbyBackground/Arena7");
        var screen = root.Screen();
        screen.Menu(700,
            ("Level", () => PopupManager.Instance.ShowUserLevelPopup(LevelPopupType.LevelNormal)),
            ("LevelUp", () =>
            {
                // Both ends of the climb must be set before the popup is asked for. From 3 to 5 it
                // passes more than one level at once.
                Player.Me.SetBeforeCalculateLevel(new(3, 10));
                Player.Me.SetAfterCalculateLevel(new(5, 20));
                PopupManager.Instance.ShowUserLevelPopup(LevelPopupType.LevelUp);
            }),
            ("ArenaUp", () => Move(1)),
            ("ArenaDown", () => Move(-1)),
            ("Lessons", () =>
            {
                // The lesson is chosen before the bar is spawned. If the spawn gives nothing, or
                // no TutorialRoadBar is on it, the rest of the chain is skipped.
                TutorialLocalData.Now.SetTutorialBattleIndex(1);
                Pool.Spawn("Prefabs/Popups/BattleTab/TutorialRoadBar", screen)?.Get<TutorialRoadBar>()?.InitWithAnimation();
            }),
            ("Signpost", () =>
            {
                var popups = PopupManager.Templates;
                // Only paths without a template get the plain menu as theirs, so templates that
                // exist stay, and a second press registers nothing again.
                foreach (var path in new[] { popups.questPanel, popups.luckySpinPopup, popups.mailboxPopup, popups.settingPopup })
                    if (Templates.Find(path) is null) Templates.Register(path, () => Templates.Build("Prefabs/Popups/MenuPopup"));
                LuckySpinLocalData.Now.freeTurnAmount = 1;
                Pool.Spawn("Prefabs/Popups/BattleTab/Signpost", screen);
            }),
            ("Ripe", () => Grow(6, 0)),
            ("Growing", () => Grow(3, 0)),
            ("Resting", () => Grow(6, 1)));
        root.Enter();
    }

    private static void Move(int step)
    {
        Player.Me.arenaData!.OnUserArenaChanged(Player.Me.arenaData.currentArena + step);
        PopupManager.Instance.ShowArenaChangePopup();
    }

    private static void Grow(int wins, int state)
    {
        var garden = CasualModeLocalData.Now;
        (garden.currentChickenWing, garden.rewardState, garden.giantQuestStartTime) = (wins, state, DateTime.UtcNow.AddHours(-4));
        // The wings seen are one behind the wings won, 5 against 6 for Ripe and 2 against 3 for
        // Growing, so the popup has one new wing to tell of.
        garden.seenChickenWing = wins - 1;
        garden.rewardPerModeDatas = [new() { Mode = Simulation.GameplayMode.LongCastle, RemainReward = 5 }, new() { Mode = Simulation.GameplayMode.FogOfWar, RemainReward = 3 }];
        PopupManager.Instance.ShowCasualModePopup();
    }
}
