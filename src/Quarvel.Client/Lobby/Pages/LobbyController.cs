using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// The lobby's pages, of which one is open, between a header and the drawers that lead to them.
public sealed class LobbyController : Component
{
    /// Who wasn't seen for so long won't be missed soon.
    private const float Unseen = 12;

    /// Whoever has done nothing for so long won't notice a missing frame.
    private const float Pause = 4;

    // Pieces of the template
    public SceneObject headerBarTransform = null!, footerBarTransform = null!, tabsHolder = null!;
    public NavigateTabBarController navigateTabBarController = null!;
    public PlayerResourcesBar playerResourcesBar = null!;
    public Image lobbyBackground = null!;

    private readonly Bag _disposable = new();
    private readonly BaseTab?[] tabs = new BaseTab?[(int)LobbyTabCode.Length];
    private LobbyTabCode _lastOpenTab;

    public LobbyTabCode currentTabCode { get; private set; }

    protected override void OnStart()
    {
        var templates = PopupManager.Templates;
        var cards = TestConfig.Instance.OlderCardPage ? templates.cardManagerTab : templates.tabCardManagerV2;
        foreach (var (code, template) in new[] { (LobbyTabCode.BattleTab, templates.battleTab), (LobbyTabCode.CardManagerTab, cards), (LobbyTabCode.Shop, templates.shopManagerTab), (LobbyTabCode.Social, templates.socialTab) })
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
        foreach (var bar in new[] { headerBarTransform, footerBarTransform }) Run(bar.HideUntilPainted());
        MessageBus.Publish(new OpenTabInLobbyTrigger(BattleSetup.Now.GameMode == GameMode.PlayWithFriend ? LobbyTabCode.Social : LobbyTabCode.BattleTab));
        SeasonLocalData.Now.CheckSeasonStatus(true);
        PopupManager.Instance.TryToShowRateGamePopup();
        Run(TidyUp());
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
        if (code == currentTabCode || tabs[(int)code] is not { } tab) return;
        (_lastOpenTab, currentTabCode) = (currentTabCode, code);
        tab.Show();
        // That page covers the whole screen.
        headerBarTransform.SetActive(code != LobbyTabCode.Social);
        ShowBackground();
    }

    public void CloseLastTab()
    {
        if (_lastOpenTab != LobbyTabCode.None) tabs[(int)_lastOpenTab]?.Close();
    }

    /// At home one stands where the next quarrel will be.
    private void ShowBackground() =>
        lobbyBackground.TurnInto(currentTabCode == LobbyTabCode.BattleTab ? Resources.Load<Sprite>(LobbyEntrance.Sight) : GameSingleton.Instance.VisualDatabaseManager.GetLobbyBackground(currentTabCode));

    /// Pictures of other pages, of closed popups and of the last battle leave the graphics device, and come again with whoever looks at them.
    private static IEnumerator TidyUp()
    {
        while (true)
        {
            yield return Wait.Seconds(Unseen / 4);
            Resources.Rest(_ => true, Unseen);
            if (Pointer.Rest > Pause && !Tweens.AreLeading && FreedMemory.IsMuch) FreedMemory.GiveBack();
        }
    }
}
