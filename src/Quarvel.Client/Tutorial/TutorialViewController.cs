using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Tutorial;

/// The battle page is open.
public readonly struct StartTut;

/// Leads new players through their lessons, one step at a time, above everything else on the screen.
public sealed class TutorialViewController : PersistentSingleton<TutorialViewController>
{
    private const int FirstLobbyStep = 1, UpgradeStep = 20, NameStep = 99, AllBattles = 3;

    private static readonly PerRun<bool> Skipped = new(() => true);
    private static readonly int[] listGeneralStepID = [20, 21, 22, 23, 24, 25, NameStep];

    private readonly Bag tutDisposable = new();
    private Canvas _canvas = null!;

    /// A won pack was opened, so that there is something to learn with.
    private bool canTriggerTutUpgradeCard;

    /// New players go straight to real battles.
    public static ref bool skipTut => ref Skipped.Value;

    public BaseStepController? CurrentStep { get; private set; }

    private static TutorialManager Lessons => GameSingleton.Instance.TutorialManager;
    private static bool IsInLobby => GameSceneLoader.Instance.currentScene == SceneName.LobbyScene;

    public static bool IsSkipTut() => skipTut;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Existing != this) return;
        var stage = Owner.With(SceneObject.Rect("Lessons"));
        _canvas = stage.Add<Canvas>();
        (_canvas.SortingLayer, _canvas.Order) = (SortingLayer.Popups, 5);
        canTriggerTutUpgradeCard = TutorialLocalData.Now.GetTutorialBattleIndex() == 1;
        MessageBus.Subscribe<StartTut>(_ => OnStartTut()).AddTo(tutDisposable);
        MessageBus.Subscribe<ResumeTutorial>(OnResume).AddTo(tutDisposable);
        MessageBus.Subscribe<OnPopupCardPackClose>(_ => canTriggerTutUpgradeCard = true).AddTo(tutDisposable);
        MessageBus.Subscribe<OnGameStateChanged>(change =>
        {
            if (change.newState > GameState.Playing) CurrentStep?.OnBattleOver();
        }).AddTo(tutDisposable);
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            // Whoever learned it all here has his postcard still to come.
            if (status.eventCode == EventCode.UserLoggedIn && TutorialLocalData.Now.tutorialWinFromServer == AllBattles && Lessons.BattleCount == 0) Lessons.TutorialOver = true;
        }).AddTo(tutDisposable);
        Scenes.Loaded += OnSceneLoaded;
        CameraUi.Show(_canvas);
    }

    protected override void OnDestroyed()
    {
        tutDisposable.Dispose();
        Scenes.Loaded -= OnSceneLoaded;
    }

    public void StartStep(int id)
    {
        // Steps of the lobby know nothing of a battle, and the other way round.
        if (IsInLobby != (id == FirstLobbyStep || CheckIfStepIsGeneral(id))) return;
        Leave();
        if (Pool.Spawn(GetStepPrefabPath(id), _canvas.Owner)?.Get<BaseStepController>() is not { } step)
        {
            LogMessage.LogError($"Start step {id} failed!");
            return;
        }
        step.Owner.SetLayer(_canvas.Owner.Layer);
        step.RectTransform.Stretch();
        step._stepData = Lessons.GetStep(id) ?? new() { id = id };
        MessageBus.Publish(new PauseGame());
        CurrentStep = step;
        step.BeginStep();
        if (step.Owner.Active) step.Run(step.Owner.HideUntilPainted(hiddenToo: true));
        Lessons.SaveProgress();
    }

    public void NextStep()
    {
        // In the lobby one thing follows the other, whatever the next battle begins with.
        var id = CurrentStep is { } step && CheckIfStepIsGeneral(step.Id) ? step.Id + 1 : Lessons.GetNextStepId();
        MessageBus.Publish(new UnPauseGame());
        LogMessage.Log("Next To Step " + id);
        StartStep(id);
    }

    /// Without a step the player is free.
    public void Leave()
    {
        if (CurrentStep is not { } step) return;
        CurrentStep = null;
        Lessons.ModifyInput = false;
        Pool.Recycle(step.Owner);
    }

    public void BeginTutorial()
    {
        if (skipTut) return;
        if (Lessons.IsFirstOpen()) Report.Send(GameAnalyticsEvent.Tutorial_Begin);
        Lessons.OnBeginTut();
        if (TutorialLocalData.Now.GetTutorialBattleIndex() == AllBattles)
        {
            Lessons.TutorialOver = true;
            Lessons.SaveProgress();
            return;
        }
        StartStep(FirstLobbyStep);
    }

    /// The first won cards want to be looked at.
    public bool CheckTutUpgradeCard()
    {
        if (skipTut || !canTriggerTutUpgradeCard || Lessons.IsFirstTimeOpenCardPack || Lessons.TutorialOver) return false;
        Lessons.IsFirstTimeOpenCardPack = true;
        canTriggerTutUpgradeCard = false;
        Lessons.SaveProgress();
        Timers.AfterFrames(1, () => StartStep(UpgradeStep)).AddTo(tutDisposable);
        return true;
    }

    public static bool CheckIfStepIsGeneral(int stepId) => listGeneralStepID.Contains(stepId);

    public static string GetStepPrefabPath(int stepId)
    {
        var version = CheckIfStepIsGeneral(stepId) ? "General"
            : BattleSetup.Now.Mode == GameplayMode.BridgeOfDeath && TutorialLocalData.Now.GetTutorialBattleIndex() == 0 ? "V5" : "V4";
        return $"Tutorial{version}/Prefabs/Step {stepId}";
    }

    private void OnStartTut()
    {
        if (!skipTut && Player.Me.arenaData?.currentArena == 1 && Lessons.IsFirstOpen()) BeginTutorial();
    }

    /// Several may come at once: the first one that is due takes the step.
    private void OnResume(ResumeTutorial resume)
    {
        if (skipTut) return;
        Timers.AfterSeconds(resume.delay, () =>
        {
            if (!Lessons.PendingTut || !Lessons.IsInBattle || Game.gameState.value != GameState.Playing) return;
            Lessons.PendingTut = false;
            NextStep();
        }).AddTo(tutDisposable);
    }

    private static GameContext Game => Contexts.sharedInstance.game;

    private void OnSceneLoaded(string scene)
    {
        Leave();
        CameraUi.Show(_canvas);
        if (!skipTut && !Lessons.TutorialOver) Speakers.Prepare(TutorialLocalData.Now.GetTutorialBattleIndex());
    }
}
