using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Tutorial;

/// The battle page is open.
public readonly struct StartTut;

/// Whoever is at home fights the next trainer.
public readonly struct StartTutBattle;

public readonly record struct StartStepEvent(float delay, int stepId);

/// Leads new players through their lessons, one step at a time, above everything else on the screen.
public sealed class TutorialViewController : PersistentSingleton<TutorialViewController>
{
    private const int FirstLobbyStep = 1, LastWelcomeStep = 2, UpgradeStep = 20, CloseStep = 23, BattleStep = 25, NameStep = 99, CallHomeStep = 103, AllBattles = 3;
    private const float LandingSeconds = 1;

    private static readonly PerRun<bool> Skipped = new(() => true);
    private static readonly int[] listGeneralStepID = [UpgradeStep, 21, 22, CloseStep, 24, BattleStep, NameStep];

    private readonly Bag tutDisposable = new();
    private Canvas _canvas = null!;

    /// New players go straight to real battles.
    public static ref bool skipTut => ref Skipped.Value;

    public BaseStepController? CurrentStep { get; private set; }

    /// One for all steps, below them.
    public Nightfall Night { get; private set; } = null!;

    /// Something is explained. A glove that only points at the next battle gives way.
    public bool IsTeaching => CurrentStep is not (null or HightlightObjectStep { _objectId: TutorialObjectId.ButtonStartGame });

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
        Night = stage.Nightfall();
        MessageBus.Subscribe<StartTut>(_ => OnStartTut()).AddTo(tutDisposable);
        MessageBus.Subscribe<ResumeTutorial>(OnResume).AddTo(tutDisposable);
        MessageBus.Subscribe<StartStepEvent>(OnStartStep).AddTo(tutDisposable);
        MessageBus.Subscribe<OnlyThrowersLeft>(_ =>
        {
            if (!skipTut && CurrentStep is null) StartStep(CallHomeStep);
        }).AddTo(tutDisposable);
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
        if (IsInLobby != (id <= LastWelcomeStep || CheckIfStepIsGeneral(id))) return;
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
        if (step.Owner.Active && step.IsAwaited) step.Run(step.Owner.HideUntilPainted(hiddenToo: true));
        Lessons.SaveProgress();
    }

    public void NextStep()
    {
        // In the lobby one thing follows the other, whatever the next battle begins with.
        var id = CurrentStep is { } step && IsInLobby ? step.Id + 1 : Lessons.GetNextStepId();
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
        Lessons.OnBeginTut();
        if (TutorialLocalData.Now.GetTutorialBattleIndex() == AllBattles)
        {
            Lessons.TutorialOver = true;
            Lessons.SaveProgress();
            return;
        }
        StartStep(FirstLobbyStep);
    }

    /// As soon as a card can grow, everybody is shown once how. Whoever left meanwhile goes on.
    public void CheckTutUpgradeCard()
    {
        if (skipTut || Lessons.TutorialOver || CurrentStep is not null || TutorialLocalData.Now.GetTutorialBattleIndex() == 0) return;
        if (!Lessons.IsFirstTimeOpenCardPack && GameSingleton.Instance.CardManager.CanAnyGrow()) StartStep(UpgradeStep);
        else if (Lessons.CurrentStep is >= CloseStep and <= BattleStep) StartStep(BattleStep);
    }

    public static bool CheckIfStepIsGeneral(int stepId) => listGeneralStepID.Contains(stepId);

    public static string GetStepPrefabPath(int stepId)
    {
        var version = CheckIfStepIsGeneral(stepId) ? "General"
            : Lessons.IsFirstSeries ? "V1"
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
        if (!skipTut) Run(Resume(resume.delay));
    }

    private void OnStartStep(StartStepEvent start)
    {
        if (!skipTut) CallAfter(start.delay, () => StartStep(start.stepId));
    }

    private IEnumerator Resume(float delay)
    {
        yield return BattleTime.Wait(delay);
        // Nobody takes his very first card out of the player's hand, and he sees it land. Later ones are needed for the lesson.
        if (!Lessons.IsGreetingDue && InputFilter.Existing?.HasPreview == true)
        {
            yield return Wait.While(() => InputFilter.Existing?.HasPreview == true);
            yield return BattleTime.Wait(LandingSeconds);
        }
        if (!Lessons.PendingTut || !Lessons.IsInBattle || Game.gameState.value != GameState.Playing) yield break;
        Lessons.PendingTut = false;
        NextStep();
    }

    private static GameContext Game => Contexts.sharedInstance.game;

    private void OnSceneLoaded(string scene)
    {
        Leave();
        Night.Owner.SetActive(false);
        CameraUi.Show(_canvas);
        if (skipTut || Lessons.TutorialOver) return;
        Nightfall.Prepare();
        Speakers.Prepare(TutorialLocalData.Now.GetTutorialBattleIndex());
    }
}
