/*
 * Lists lesson steps as buttons and starts the chosen one in the state that it needs. Build makes
 * a button for each step of each row in the table, and Begin resets the player and the tutorial
 * manager. Teach then loads the lobby, enters a battle if the row names a trainer, and publishes
 * the step last.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Tutorial;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// Starts any step of the lessons by its number, at home or in a battle against its trainer.
[TestScene("lesson-steps")]
internal sealed class LessonStepsScene : Component
{
    private const int Today = 4, FirstSeries = 0, Home = -1;

    /// <summary>
    /// A row joins one version and one trainer to the steps that are started there; Home as the
    /// trainer means no battle. Place is only the first half of a label: Zen and Kounter both have
    /// a step 3, and the place tells them apart.
    /// </summary>
    private static readonly (string Place, int Version, int Trainer, int[] Steps)[] All =
    [
        ("Home", Today, Home, [1, 20, 21, 22, 23, 24, 25, 99]), ("Zen", Today, 0, [3, 4]), ("Kounter", Today, 1, [3, 4, 30, 31, 32, 33, 34, 35, 36]), ("Master", Today, 2, [101]),
        ("First", FirstSeries, Home, [1, 2]), ("First", FirstSeries, 0, [3, 4, 5, 6]), ("First", FirstSeries, 1, [30, 31, 32]), ("First", FirstSeries, 2, [101, 102]),
    ];

    protected override void OnCreated()
    {
        _ = GameSingleton.Instance;
        _ = GameSceneLoader.Instance;
        _ = PopupManager.Instance;
        // Reading Instance is the point of these lines; the values are dropped.
        _ = TutorialViewController.Instance;
        // Nobody is to be told that it is missing.
        TCPServer.Existing?.Owner.Destroy();
        Timers.AfterFrames(2, Build);
    }

    private static void Build() => TestScreen.Canvas("#3E5A6B").Enter().Screen().Menu(1200,
        [.. from lessons in All from step in lessons.Steps select ($"{lessons.Place} {step}", (Action)(() => Begin(lessons.Version, lessons.Trainer, step)))]);

    private static void Begin(int version, int trainer, int step)
    {
        TutorialViewController.skipTut = false;
        Player.Me = new("Ann", 0) { arenaData = new() { currentArena = 1, lastArena = 1 } };
        // Home is -1 and no index of a battle, so it becomes 0 here.
        TutorialLocalData.Now.SetTutorialBattleIndex(Math.Max(trainer, 0));
        var lessons = GameSingleton.Instance.TutorialManager;
        // The mode goes in first, so that the values set below have the last word.
        lessons.SetMode(version);
        // No other step begins by itself.
        (lessons.CurrentStep, lessons.ChangeNameCount, lessons.IsFirstTimeOpenCardPack, lessons.TutorialOver) = (99, 1, true, false);
        // Runs on the shared timing object and not on this component, as Teach goes on after the
        // scene has changed.
        MyCommonTiming.Instance.GetCommonTiming().Run(Teach(trainer != Home, step));
    }

    private static IEnumerator Teach(bool isInBattle, int step)
    {
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
        while (Scenes.Running.Name != nameof(SceneName.LobbyScene)) yield return null;
        yield return Wait.Seconds(1);
        if (isInBattle)
        {
            // The step must wait until the battle is in its Playing state; before that there may
            // be no game entity or no state on it.
            MessageBus.Publish(new StartTutBattle());
            while (Contexts.sharedInstance.game is not { hasGameState: true, gameState.value: GameState.Playing }) yield return null;
            GameSingleton.Instance.TutorialManager.PendingTut = false;
        }
        MessageBus.Publish(new StartStepEvent(1, step));
    }
}
