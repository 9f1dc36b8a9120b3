using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

/// The popups opened by their type.
public enum PopupType { LoadingPopup, SettingPopup, SearchOpponentPopup, PrepareBattlePopup, BattleIntroPopup, CardPackPopup, ChangeRegionPopup, LuckySpinPopup, RoadmapPopup, MenuPopup, Mailbox, MaintenancePopup }

/// Opens popups for everybody. What opens one particular popup is added by its room, as an extension.
public sealed partial class PopupManager : PersistentSingleton<PopupManager>
{
    /// Stored once the player has heard how keys are bought.
    public const string showPopupBuyKeyCount = "ShowBuyKeyPopupCount";

    private readonly Bag _disposable = new(), _subscriptions = new();
    private readonly LinkedList<BasePopup> waitingPopupQueue = [];

    /// The one of the queue whose turn it is.
    public BasePopup? curShowingQueuePopup { get; private set; }

    public GUIEffectManager GuiEffectManager => LifetimeElement.Instance.GuiEffectManager;

    public static PopupDatabase Templates => GameSingleton.Instance.GameConfigManager.VisualDatabase.popupDatabase;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Existing != this) return;
        _ = ScreenCover.Instance;
        _ = LifetimeElement.Instance;
        MessageBus.Subscribe<ToastPopupData>(ShowToastPopup).AddTo(_subscriptions);
        MessageBus.Subscribe<NotEnoughResourceEvent>(ShowNotEnoughResourcesPopup).AddTo(_subscriptions);
        MessageBus.Subscribe<OnLoadSceneCompleted>(OnLoadSceneCompleted).AddTo(_subscriptions);
        MessageBus.Subscribe<EventScreenClose>(OnEventScreenClose).AddTo(_subscriptions);
        MessageBus.Subscribe<EventScreenOpen>(OnEventScreenOpen).AddTo(_subscriptions);
        MessageBus.Subscribe<RequestScreenFadeOut>(OnRequestScreenFadeOut).AddTo(_subscriptions);
        MessageBus.Subscribe<RequestScreenFadeIn>(OnRequestScreenFadeIn).AddTo(_subscriptions);
        MessageBus.Subscribe<RequestProgress>(wait => ShowProgressPopup(wait.seconds, wait.textKey == "" ? "" : Ui.Local(wait.textKey))).AddTo(_subscriptions);
        MessageBus.Subscribe<ProgressOver>(_ => HideProgressPopup()).AddTo(_subscriptions);
        MessageBus.Subscribe<RequestPolicyAcceptance>(_ => ShowPolicyRequestPopup()).AddTo(_subscriptions);
        MessageBus.Subscribe<CannotPlay>(ShowCannotPlayPopup).AddTo(_subscriptions);
        MessageBus.Subscribe<ServerCertificateChanged>(_ => ShowOtherCertificatePopup()).AddTo(_subscriptions);
        MessageBus.Subscribe<ServerIsOlder>(_ => ShowQuitWithMessPopup(Ui.Local("MESSAGE_SERVER_IS_OLDER"))).AddTo(_subscriptions);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => SendWaitingHome()).AddTo(_subscriptions);
        Pool.Recycled += OnRecycled;
    }

    protected override void OnDestroyed()
    {
        _subscriptions.Dispose();
        _disposable.Dispose();
        Pool.Recycled -= OnRecycled;
    }

    public void ShowPopup(PopupType type)
    {
        if (type == PopupType.BattleIntroPopup) MessageBus.Publish(new ClearAllPopups());
        Spawn<BasePopup>(type switch
        {
            PopupType.LoadingPopup => Templates.loadingPopup,
            PopupType.SettingPopup => Templates.settingPopup,
            PopupType.SearchOpponentPopup => Templates.searchPopup,
            PopupType.PrepareBattlePopup => Templates.preparePopup,
            PopupType.BattleIntroPopup => Templates.gameIntroducePopup,
            PopupType.ChangeRegionPopup => Templates.changeRegionPopup,
            PopupType.LuckySpinPopup => Templates.luckySpinPopup,
            PopupType.MenuPopup => Templates.menuPopup,
            PopupType.Mailbox => Templates.mailboxPopup,
            PopupType.MaintenancePopup => Templates.maintenancePopup,
            _ => null,
        })?.Init(BasePopupType.Overlay);
    }

    /// Nothing when there is no such template. It belongs to no scene: it may wait for its turn through several.
    public static T? Spawn<T>(string? template) where T : class => template is null ? null : Pool.Spawn(template, Instance.Owner)?.Get<T>();

    /// False when it has to wait: then it opens by itself when its turn comes.
    internal bool TakeTurn(BasePopup popup)
    {
        if (curShowingQueuePopup == popup) return true;
        if (curShowingQueuePopup is null && !IsInBattle)
        {
            curShowingQueuePopup = popup;
            return true;
        }
        AddPopupToWaitingQueue(popup);
        return false;
    }

    public void AddPopupToWaitingQueue(BasePopup popup)
    {
        popup.Owner.SetActive(false);
        if (!waitingPopupQueue.Contains(popup)) waitingPopupQueue.AddLast(popup);
    }

    /// Nothing that waited in the lobby may cover a fight.
    private static bool IsInBattle => GameSceneLoader.Instance.currentScene == SceneName.Gameplay;

    /// The next one has its turn.
    public void OnCloseQueuePopup()
    {
        curShowingQueuePopup = null;
        if (IsInBattle || waitingPopupQueue.First?.Value is not { } next) return;
        waitingPopupQueue.RemoveFirst();
        curShowingQueuePopup = next;
        next.DoSomethingWhenOpenPopup(true);
    }

    /// The game begins anew: the next visit calls whom it needs.
    private void SendWaitingHome()
    {
        foreach (var popup in waitingPopupQueue.ToArray()) Pool.Recycle(popup.Owner);
    }

    /// A popup that goes without closing must not hold up the others.
    private void OnRecycled(SceneObject thing)
    {
        if (thing.Get<BasePopup>() is not { } popup) return;
        popup.EndShowing();
        waitingPopupQueue.Remove(popup);
        if (popup == simplePopupWithMessage) simplePopupWithMessage = null;
        if (popup == _cannotPlayPopup) _cannotPlayPopup = null;
        if (curShowingQueuePopup == popup) OnCloseQueuePopup();
    }
}
