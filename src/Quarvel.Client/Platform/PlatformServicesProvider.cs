using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Platform;

/// Where the game meets the services of its platform. It also keeps the list of what must be ready before the player is signed in.
public sealed class PlatformServicesProvider : PersistentSingleton<PlatformServicesProvider>
{
    private const float LongestPainting = 4, FirstLook = 0.8f;

    public BaseGameAnalytics? gameAnalytics { get; private set; }
    public BaseSocialService? socialService { get; private set; }
    public BaseGameAdReward? gameAdReward { get; private set; }
    public BaseGameLogin? gameLogin { get; private set; }
    public BaseNotification? gameNotification { get; private set; }
    public IRemoteConfigService? RemoteConfigService { get; private set; }
    public BaseUserAvatarService? UserAvatarService { get; private set; }
    public IAppStore? AppStore { get; private set; }

    internal Bag Subscriptions { get; private set; } = new();

    private readonly Scheduler _tasks = new();
    private readonly Dictionary<LoginCondition, bool> checklistLoginCondition = [];
    private IServiceConstructor? _serviceConstructor;
    private readonly Bag _watches = new();
    private IDisposable? _loginCheck;
    private Routine? _policyRequest;
    private PlatformData platformData = new();
    private bool isInit;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Existing != this) return;
        MessageBus.Subscribe<OnLoadSceneCompleted>(new LoadingReport().OnLoadSceneCompleted).AddTo(_watches);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => SignInAgain()).AddTo(_watches);
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            // Later links go on where the last one broke.
            if (status.eventCode == EventCode.ConnectedToServer && !IsPassed(LoginCondition.ConnectedToServer)) LoginConditionPass(LoginCondition.ConnectedToServer);
        }).AddTo(_watches);
    }

    protected override void OnStart()
    {
        if (isInit)
        {
            LogMessage.Log("PlatformServices >> inited, return!");
            return;
        }
        CreateChecklist();
        // A near server may have answered before anybody listened.
        if (TCPServer.Existing is { isConnect: true }) LoginConditionPass(LoginCondition.ConnectedToServer);
        MessageBus.Subscribe<ConnectionStatusTrigger>(OnConnectionStatusChange).AddTo(_watches);
        platformData = GameConfigDatabase.Instance.GameConfigDatabaseRef.platformData;
        CreateServices();
        isInit = true;
    }

    protected override void OnDestroyed()
    {
        _watches.Dispose();
        _loginCheck?.Dispose();
        Subscriptions.Dispose();
        _tasks.StopAll();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) TryPushNotify();
        socialService?.OnPause(paused);
    }

    public void CreateChecklist()
    {
        checklistLoginCondition.Clear();
        foreach (var condition in Enum.GetValues<LoginCondition>()) checklistLoginCondition[condition] = false;
    }

    /// Creates what is missing. Nobody has written any services for `ios`.
    public void CreateServices()
    {
        if (platformData.ios) return;
        if (platformData.android)
        {
            CreatePhoneServices();
            return;
        }
        Subscriptions.Dispose();
        Subscriptions = new();
        UserAvatarService ??= new EditorUserAvatarService();
        if (_serviceConstructor is null) _serviceConstructor = new DummyPlatformServiceConstructor(this);
        else _serviceConstructor.Init(this);
        socialService ??= new BaseSocialService();
        gameAdReward ??= new EditorGameAdReward();
        AppStore ??= new DummyAppStore();
    }

    private void CreatePhoneServices()
    {
        if (IPhone.Here is null)
        {
            LogMessage.LogError("A build for a phone needs that phone's services");
            return;
        }
        NotchDevices.MakeRoom(IPhone.Here.Model);
        _serviceConstructor ??= new PlatformSdkConstructor(this);
        UserAvatarService ??= new AndroidUserAvatarService();
        socialService ??= new SocialService();
        gameAdReward ??= new GameAdReward();
        AppStore ??= new DummyAppStore();
        Owner.GetOrAdd<PlatformServicesTracking>();
    }

    public void InitPlatformSdkServices()
    {
        if (platformData.android)
        {
            RemoteConfigService = new AndroidPlatformSdkRemoteConfigService();
            gameAnalytics = new GameAnalytics();
            gameLogin = new GameLogin();
            gameNotification = new GameNotification();
        }
        else
        {
            var answers = new DummyRemoteConfigService();
            RemoteConfigService = platformData.devBranch ? answers : new LocalRemoteConfigService(answers);
            gameAnalytics = new EditorAnalytics();
            gameLogin = new EditorLogin();
            gameNotification = new EditorNotification();
        }
        Report.Send(GameAnalyticsEvent.general_loading_screen);
        Report.Send(GameAnalyticsEvent.general_start_loading);
        _policyRequest?.Stop();
        _policyRequest = _tasks.Run(CheckPolicyRequest());
        MessageBus.Publish(new LoadingProgressRequest());
    }

    public bool IsPassed(LoginCondition id) => checklistLoginCondition.GetValueOrDefault(id);

    public void LoginConditionPass(LoginCondition id) => _tasks.Run(DoCheck(id));

    /// Once all hold, each further report signs in again: that is how a return to the first scene does.
    public IEnumerator DoCheck(LoginCondition id)
    {
        yield return Wait.Seconds(0.1f);
        if (checklistLoginCondition.TryGetValue(id, out var isPassed) && !isPassed)
        {
            checklistLoginCondition[id] = true;
            LogMessage.Log("S311 Login condition passed " + id);
            SendAnalytics_LoginConditionPass(id);
        }
        CheckAllConditionPassed();
    }

    public void SendAnalytics_LoginConditionPass(LoginCondition id) =>
        Report.Send(GameAnalyticsEvent.LoginCondition, Report.Text(GameAnalyticsParameterName.condition, id));

    public void CheckAllConditionPassed()
    {
        if (checklistLoginCondition.Count == 0) CreateChecklist();
        if (checklistLoginCondition.ContainsValue(false)) return;
        LogMessage.Log("S311 Platform services login Services Ready!");
        // Once is enough, however many reasons there are.
        _loginCheck?.Dispose();
        gameLogin?.FirstCheck();
        MessageBus.Publish(new LoadingProgressRequest());
    }

    public IEnumerator CheckPolicyRequest()
    {
        do yield return Wait.Seconds(1);
        while (RemoteConfigService?.IsReady() != true);
        // Its pictures may be late. Before, nobody would hear how the sign-in went, and the game would wait for ever.
        yield return Wait.Until(() => Scenes.Running.Name != nameof(SceneName.FirstLoading));
        LogMessage.Log("S311 remote config ready " + RemoteConfigService.IsReady());
        GameSingleton.Instance.TutorialManager.ChooseSeries(RemoteConfigService);
        if (!PolicyLocalData.Now.IsFunctionEnable() || !PolicyLocalData.Now.IsUserNotAcceptPolicyYet()) yield return DoCheck(LoginCondition.AcceptPolicy);
        else
        {
            // The house rules hang before the valley, not before a dark window; and whoever comes for the first time sees it before he reads.
            yield return Wait.Seconds(FirstLook);
            var asked = Time.UnscaledNow;
            yield return Wait.Until(() => !Uploads.AreMissed || Time.UnscaledNow - asked > LongestPainting);
            // At the door only: whoever went on to a battle without signing in, or looks at a test scene, is not held up there.
            if (Scenes.Running.Name == nameof(SceneName.FirstScene)) MessageBus.Publish(new RequestPolicyAcceptance());
        }
    }

    private void SignInAgain()
    {
        _loginCheck?.Dispose();
        _loginCheck = Timers.AfterRealSeconds(1, CheckAllConditionPassed);
    }

    public void TryPushNotify()
    {
        gameNotification?.CancelAllNotify();
        gameNotification?.DispatchEvent();
    }

    public void OnConnectionStatusChange(ConnectionStatusTrigger trigger)
    {
        // Those that are there would sign the player in a second time.
        if (IsPassed(LoginCondition.InitLoginServicesDone)) return;
        if (GameInternetConnection.IsInternetAvailable(false) && GameSceneLoader.Instance.currentScene == SceneName.FirstScene) CreateServices();
    }
}
