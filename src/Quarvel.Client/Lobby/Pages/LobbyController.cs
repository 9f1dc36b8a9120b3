using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// The lobby's pages, of which one is open, between a header and the drawers that lead to them.
public sealed class LobbyController : Component
{
    // Pieces of the template
    public SceneObject headerBarTransform = null!, footerBarTransform = null!, tabsHolder = null!;
    public NavigateTabBarController navigateTabBarController = null!;
    public PlayerResourcesBar playerResourcesBar = null!;
    public Image lobbyBackground = null!;

    private readonly Bag _disposable = new();
    private readonly BaseTab?[] tabs = new BaseTab?[(int)LobbyTabCode.Length];
    private LobbyTabCode _lastOpenTab;

    public LobbyTabCode currentTabCode { get; private set; }

    /// Pages without a template are still to be built; nothing leads to them.
    internal static IEnumerable<(LobbyTabCode Code, string Template)> Pages
    {
        get
        {
            var templates = PopupManager.Templates;
            return new[] { (LobbyTabCode.BattleTab, templates.battleTab), (LobbyTabCode.CardManagerTab, templates.tabCardManagerV2), (LobbyTabCode.Shop, templates.shopManagerTab), (LobbyTabCode.Social, templates.socialTab) }
                .Where(page => Templates.Find(page.Item2) is not null);
        }
    }

    protected override void OnStart()
    {
        foreach (var (code, template) in Pages)
        {
            tabs[(int)code] = CreateTab(template);
            tabs[(int)code]?.SetActionOnActive(CloseLastTab);
        }
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(OnReceiveOpenSceneEvent).AddTo(_disposable);
        MessageBus.Subscribe<OnChangeArenaPopupClose>(_ => ShowBackground()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserTrophyChanged>(_ => ShowBackground()).AddTo(_disposable);
        playerResourcesBar.Init();
        navigateTabBarController.Init();
        headerBarTransform.MoveToFront();
        footerBarTransform.MoveToFront();
        var isBackFromFriend = CacheTool.GameMode == GameMode.PlayWithFriend && tabs[(int)LobbyTabCode.Social] is not null;
        MessageBus.Publish(new OpenTabInLobbyTrigger(isBackFromFriend ? LobbyTabCode.Social : LobbyTabCode.BattleTab));
        CacheTool.seasonLocalData.CheckSeasonStatus(true);
        PopupManager.Instance.TryToShowRateGamePopup();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public BaseTab? CreateTab(string template)
    {
        var tab = Pool.Spawn(template, tabsHolder)?.Get<BaseTab>();
        tab?.Init();
        tab?.Close();
        return tab;
    }

    public void OnReceiveOpenSceneEvent(OpenTabInLobbyTrigger trigger)
    {
        var code = trigger.lobbyTabCode;
        if (code == currentTabCode) return;
        if (tabs.ElementAtOrDefault((int)code) is not { } tab)
        {
            MessageBus.Publish(new ToastPopupData(Ui.Local("TITLE_UpcomingFeature"), NotificationIconType.None, true));
            return;
        }
        (_lastOpenTab, currentTabCode) = (currentTabCode, code);
        tab.Show();
        // That page covers the whole screen.
        headerBarTransform.SetActive(code != LobbyTabCode.Social);
        ShowBackground();
    }

    /// At home one stands where the next quarrel will be.
    private void ShowBackground()
    {
        lobbyBackground.Sprite = currentTabCode == LobbyTabCode.BattleTab ? Resources.Load<Sprite>(LobbyEntrance.Sight) : GameSingleton.Instance.VisualDatabaseManager.GetLobbyBackground(currentTabCode);
    }

    public void CloseLastTab()
    {
        if (_lastOpenTab != LobbyTabCode.None) tabs[(int)_lastOpenTab]?.Close();
    }
}
