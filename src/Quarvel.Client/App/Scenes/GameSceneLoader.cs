using System.Collections;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.App;

/// <summary>Changes scenes on request, and sends the player back to the first one when the network is lost or changes.</summary>
public sealed class GameSceneLoader : PersistentSingleton<GameSceneLoader>
{
    private const int LongestScene = 999999;
    private const int LongestLoading = 9999;

    /// <summary>What a frame counts while the game's clock stands still.</summary>
    private const float StoppedFrame = 0.016f;

    /// <summary>A shorter wait needs no sign.</summary>
    private const float Patience = 0.2f;

    private const float LongestWait = 60;

    private readonly Bag _disposable = new();
    private float currentSceneDuration;
    private string previousScene = "";
    private bool inited;
    private bool eventLoadingSent;
    private IDisposable? _loginCheck;
    private Routine? _entering;

    /// <summary>The scene last asked for; it may still be loading.</summary>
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
        _loginCheck?.Dispose();
        if (inited) Engine.Scenes.Loaded -= OnSceneLoaded;
    }

    protected override void OnUpdate() => currentSceneDuration += Time.Scale == 0 ? StoppedFrame : Time.Delta;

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
        if (currentScene == SceneName.Gameplay) _entering = Run(EnterBattle());
        else Engine.Scenes.Load(currentScene.ToString());
    }

    /// <summary>The scene before it stays until everything is there that the battle shows.</summary>
    private static IEnumerator EnterBattle()
    {
        BattleSupplies.Order();
        var (asked, isCovered) = (Time.UnscaledNow, CacheTool.isMatching);
        while (BattleSupplies.AreMissing)
        {
            if (!isCovered && Time.UnscaledNow - asked > Patience)
            {
                PopupManager.Instance.ShowLoadingPopup(LongestWait, null, true);
                isCovered = true;
            }
            yield return null;
        }
        // What the workers left lying about, and the pictures of the last battle, would stay for the whole of this one.
        if (Time.UnscaledNow > asked) GC.Collect(2, GCCollectionMode.Aggressive);
        Engine.Scenes.Load(nameof(SceneName.Gameplay));
    }

    /// <summary>The first scene connects and logs in anew.</summary>
    public void BackToFirstScene()
    {
        MessageBus.Publish(new PushBackToFirstSceneEvent());
        MessageBus.Publish(new ClearAllPopups());
        MessageBus.Publish(new LoadSceneEvent(SceneName.FirstScene));
        _loginCheck?.Dispose();
        _loginCheck = Timers.AfterRealSeconds(1, () => PlatformServicesProvider.Instance.CheckAllConditionPassed());
    }

    private void OnSceneLoaded(string scene)
    {
        LogMessage.Log("GameSceneLoader >>>>>> OnSceneLoaded: " + scene);
        isLoaded = true;
        if (!eventLoadingSent && previousScene == nameof(SceneName.FirstScene) && currentScene is SceneName.LobbyScene or SceneName.Gameplay)
            SendLoadingTime();
        MessageBus.Publish(new OnLoadSceneCompleted(currentScene, previousScene, (int)Math.Clamp(currentSceneDuration, 0, LongestScene)));
        currentSceneDuration = 0;
    }

    private void SendLoadingTime()
    {
        eventLoadingSent = true;
        GameDataTemp.SetFinishLoadingTime();
        Report.Send(GameAnalyticsEvent.general_finished_loading);

        var (total, focus, connection) = (GameDataTemp.GetLoadingTime(), GameDataTemp.GetLostFocusTime(), GameDataTemp.GetLostConnectionTime());
        var time = Math.Clamp(total - focus - connection, 0, LongestLoading);
        LogMessage.Log($"total time = {total} lost focus time {focus} lost connection time {connection} loading time = {time}");
        Report.Send(GameAnalyticsEvent.general_time_loading,
            Report.Whole(GameAnalyticsParameterName.time, time), Report.Cup, Report.PlayTime, Report.Arena, Report.MatchCount);
    }

    private void OnConnectionStatusChange(ConnectionStatusTrigger trigger)
    {
        var (last, now) = (trigger.lastFrameStatus, trigger.curStatus);
        if (currentScene != SceneName.FirstScene)
        {
            if (last != NetworkReachability.NotReachable && now != last) BackToFirstScene();
            return;
        }
        if (last == NetworkReachability.NotReachable) GameDataTemp.SetFinishLostConnectionTime();
        else if (now == NetworkReachability.NotReachable) GameDataTemp.SetStartLostConnectionTime();
    }
}
