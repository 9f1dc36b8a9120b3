/*
 * Gathers the conditions of the start and leaves for the next scene when all are met. Server
 * status and ConditionPassEvent lead to Pass, which ticks an item off and calls
 * CheckConditionsToStartGame; a sign-in goes through AskForHero in between. AddConditionEvent can
 * lengthen the checklist or reopen a passed item. The final check chooses between the tutorial
 * battle, a running battle, the lobby and a return to the first scene.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// Waits until the player is signed in, has a hero and a season, and opens the lobby.
public sealed class FirstSceneController : Component
{
    private const float LongestPainting = 20;

    private static readonly int[] HeroesToPick = [0, 1];

    private readonly Bag _disposable = new();
    private readonly List<ConditionItem> checklist = [new(EConditions.UserLogin), new(EConditions.ConfirmHero), new(EConditions.SeasonReady)];
    /// <summary>
    /// The first keeps the hero question from being asked twice, the second the departure from
    /// happening twice. Nothing here sets them back.
    /// </summary>
    private bool _isAsked, _isLeaving;

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<ServerStatusDataTrigger>(OnServerStatus).AddTo(_disposable);
        MessageBus.Subscribe<ConditionPassEvent>(OnCondition).AddTo(_disposable);
        MessageBus.Subscribe<AddConditionEvent>(added => AddCondition(added.conditionId)).AddTo(_disposable);
        // While the player reads the house rules.
        if (!PickHeroLocalData.Now.IsPickedHero()) PaintHeroes();
    }

    protected override void OnDisabled() => _disposable.Clear();

    private void OnServerStatus(ServerStatusDataTrigger status)
    {
        if (status.eventCode == EventCode.ConnectedToServer) MessageBus.Publish(new LoadingProgressRequest());
        else if (status.eventCode == EventCode.UserLoggedIn) Run(Pass(EConditions.UserLogin));
    }

    /// <summary>
    /// A failure is only logged and changes no item, so a condition still open holds up the start
    /// until it is reported as passed.
    /// </summary>
    private void OnCondition(ConditionPassEvent condition)
    {
        if (!condition.isPassed)
        {
            LogMessage.Log(condition.conditionId + " init failed!");
            return;
        }
        if (condition.conditionId == EConditions.ConfirmHero) PickHeroLocalData.Now.SetPickedHero();
        Run(Pass(condition.conditionId));
    }

    private void AddCondition(EConditions condition)
    {
        LogMessage.Log("Add Condition :" + condition);
        // A known condition is reopened and not added again: Find returns the first match, so a
        // second item with the same id would never be ticked off.
        if (Find(condition) is { } known) known.isPassed = false;
        else checklist.Add(new(condition));
    }

    private ConditionItem? Find(EConditions condition) => checklist.Find(item => item.id == condition);

    private IEnumerator Pass(EConditions condition)
    {
        yield return Wait.Seconds(0.1f);
        // A condition that is not on the list changes nothing, but the check below still runs.
        if (Find(condition) is { } item)
        {
            LogMessage.Log($"Condition {condition} passed");
            item.isPassed = true;
            if (condition == EConditions.UserLogin) yield return AskForHero();
        }
        CheckConditionsToStartGame();
    }

    /// Whether the account has one is known only to the server: this device may have seen another account.
    private IEnumerator AskForHero()
    {
        while (PlatformServicesProvider.Instance.RemoteConfigService?.IsReady() != true) yield return Wait.Seconds(1);
        // A slow server may answer two sign-ins: a second house behind the first would swallow the choice.
        if (_isAsked || Find(EConditions.ConfirmHero) is { isPassed: true }) yield break;
        // Set before the wait for the paintings, so that a second sign-in arriving meanwhile stops
        // at the test above.
        _isAsked = true;
        var hero = PickHeroLocalData.Now;
        if (hero.IsFunctionEnable())
        {
            // Nobody chooses between empty doors.
            var (heroes, asked) = (PaintHeroes(), Time.UnscaledNow);
            // After 20 seconds the popup opens even if a painting is still missing.
            yield return Wait.Until(() => heroes.TrueForAll(painted => painted.IsDone) || Time.UnscaledNow - asked > LongestPainting);
            PopupManager.Spawn<BasePopup>("Prefabs/Popups/PickHero/PickHeroPopup")?.Init(BasePopupType.Overlay);
            Report.Send(GameAnalyticsEvent.general_pick_hero_screen);
            yield break;
        }
        // With the choice turned off, hero 0 is taken without asking. ConfirmHero is not ticked
        // off here; that still takes a ConditionPassEvent.
        hero.SetPickedHeroID(0);
        MessageBus.Publish(new PickHeroEvent(0));
    }

    private static List<Loading<FigureSheet>> PaintHeroes() => [.. HeroesToPick.Select(hero => Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(hero)))];

    private void CheckConditionsToStartGame()
    {
        // Compared with the present length of the list, since it can grow: three passed are enough
        // for three items, but not once a fourth was added.
        var passed = checklist.Count(item => item.isPassed);
        if (passed < checklist.Count)
        {
            LogMessage.Log($"Conditions passed {passed}/{checklist.Count}");
            return;
        }
        // The answer to a sign-in tells whether a battle still runs.
        if (_isLeaving || ServerLine.Now.IsLoginOwed) return;
        // Set only when no sign-in is owed, so a check that was turned away for that reason can
        // succeed at the next passed condition.
        _isLeaving = true;
        LogMessage.Log("All condition passed");
        var lessons = GameSingleton.Instance.TutorialManager;
        // Skipping marks the tutorial as over and goes on to the switch, while the tutorial battle
        // returns before it. Without arenaData the comparison with 1 is false, and the switch
        // decides.
        if (TutorialViewController.IsSkipTut()) lessons.TutorialOver = true;
        else if (Player.Me.arenaData?.currentArena == 1 && lessons.IsFirstOpen() && !lessons.IsFirstSeries)
        {
            TutorialBattle.Start();
            return;
        }
        switch (TCPServer.Instance.State)
        {
            // A battle that still runs.
            case ConnectorStateEnum.Prepering or ConnectorStateEnum.Ready or ConnectorStateEnum.Battle: MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay)); break;
            case ConnectorStateEnum.Idle: MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene)); break;
            // The sign-in got lost on the way.
            default: GameSceneLoader.Instance.BackToFirstScene(); break;
        }
    }
}
