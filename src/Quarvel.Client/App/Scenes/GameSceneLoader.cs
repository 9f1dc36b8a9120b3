using System.Collections;

namespace Quarvel.Client.App;

/// Changes scenes on request, and sends the player back to the first one when the network is lost or changes.
public sealed class GameSceneLoader : PersistentSingleton<GameSceneLoader>
{
    private readonly Bag _disposable = new();
    private float currentSceneDuration;
    private string previousScene = "";
    private bool inited;
    private Routine? _entering;

    /// What must be over before a scene comes; the one before it stays until then.
    public static Dictionary<SceneName, Func<IEnumerator>> Preparations { get; } = [];

    /// The scene last asked for; it may still be loading.
    public SceneName currentScene { get; private set; } = SceneName.FirstLoading;

    public bool isLoaded { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A later copy is about to go and must not listen.
        if (Instance != this) return;
        GameDataTemp.ResetTemp();
        MessageBus.Subscribe<LoadSceneEvent>(OnLoadSceneEvent).AddTo(_disposable);
        MessageBus.Subscribe<ConnectionStatusTrigger>(OnConnectionStatusChange).AddTo(_disposable);
        Engine.Scenes.Loaded += OnSceneLoaded;
        inited = true;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        if (inited) Engine.Scenes.Loaded -= OnSceneLoaded;
    }

    protected override void OnUpdate() => currentSceneDuration += ScreenTime.Frame;

    protected override void OnPause(bool paused)
    {
        if (currentScene != SceneName.FirstScene) return;
        if (paused) GameDataTemp.SetStartLostFocusTime();
        else GameDataTemp.SetFinishLostFocusTime();
    }

    public void OnLoadSceneEvent(LoadSceneEvent data)
    {
        previousScene = Engine.Scenes.Running.Name;
        currentScene = data.sceneName;
        LogMessage.LogFormat("Load scene from {0} to {1}", previousScene, currentScene);
        isLoaded = false;
        _entering?.Stop();
        if (Preparations.GetValueOrDefault(currentScene) is { } prepare) _entering = Run(EnterAfter(prepare()));
        else Engine.Scenes.Load(currentScene.ToString());
    }

    /// The player will go there next: what has to be over before begins already.
    public void Expect(SceneName scene)
    {
        if (Preparations.GetValueOrDefault(scene) is { } prepare) Run(prepare());
    }

    private IEnumerator EnterAfter(IEnumerator preparation)
    {
        yield return preparation;
        Engine.Scenes.Load(currentScene.ToString());
    }

    /// The first scene connects and logs in anew.
    public void BackToFirstScene()
    {
        BrokenBattle.Leave();
        Activity.Now.IsMatching = false;
        MessageBus.Publish(new PushBackToFirstSceneEvent());
        MessageBus.Publish(new ClearAllPopups());
        MessageBus.Publish(new LoadSceneEvent(SceneName.FirstScene));
    }

    private void OnSceneLoaded(string scene)
    {
        LogMessage.Log("GameSceneLoader >>>>>> OnSceneLoaded: " + scene);
        isLoaded = true;
        MessageBus.Publish(new OnLoadSceneCompleted(currentScene, previousScene, ScreenTime.WholeSeconds(currentSceneDuration)));
        currentSceneDuration = 0;
    }

    private void OnConnectionStatusChange(ConnectionStatusTrigger trigger)
    {
        var (last, now) = (trigger.lastFrameStatus, trigger.curStatus);
        if (currentScene != SceneName.FirstScene)
        {
            if (last != NetworkReachability.NotReachable && now != last && !BattleSetup.IsOfflineHere) BackToFirstScene();
            return;
        }
        if (last == NetworkReachability.NotReachable) GameDataTemp.SetFinishLostConnectionTime();
        else if (now == NetworkReachability.NotReachable) GameDataTemp.SetStartLostConnectionTime();
    }
}
