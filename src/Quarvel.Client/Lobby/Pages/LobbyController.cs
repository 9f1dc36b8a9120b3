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
    public Image lobbyBackground = null!, nextBackground = null!;

    private readonly Bag _disposable = new();
    private readonly BaseTab?[] tabs = new BaseTab?[(int)LobbyTabCode.Length];

    public LobbyTabCode currentTabCode { get; private set; }

    protected override void OnStart()
    {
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
        // The road comes only once he has arrived, and would find the question before it.
        if (tabs[(int)LobbyTabCode.BattleTab] is not BattleTab { isShowRoadmap: true }) PopupManager.Instance.TryToShowRateGamePopup();
        Run(CreateTabs());
        Run(TidyUp());
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// Before somebody opens them, but one in a frame: all together take too long for one.
    private IEnumerator CreateTabs()
    {
        foreach (var code in new[] { LobbyTabCode.BattleTab, LobbyTabCode.CardManagerTab, LobbyTabCode.Shop, LobbyTabCode.Social })
        {
            if (tabs[(int)code] is not null) continue;
            yield return null;
            GetTab(code);
        }
    }

    private BaseTab? GetTab(LobbyTabCode code) => tabs[(int)code] ??= CreateTab(code);

    private BaseTab? CreateTab(LobbyTabCode code)
    {
        var templates = PopupManager.Templates;
        var template = code switch
        {
            LobbyTabCode.BattleTab => templates.battleTab,
            LobbyTabCode.CardManagerTab => TestConfig.Instance.OlderCardPage ? templates.cardManagerTab : templates.tabCardManagerV2,
            LobbyTabCode.Shop => templates.shopManagerTab,
            LobbyTabCode.Social => templates.socialTab,
            _ => null,
        };
        var tab = template is null ? null : Pool.Spawn(template, tabsHolder)?.Get<BaseTab>();
        tab?.Init();
        if (tab is null) return null;
        tab.Wall = nextBackground;
        tab.SetActionOnActive(() => CloseLastTab(code));
        tab.Close();
        return tab;
    }

    public void OnReceiveOpenSceneEvent(OpenTabInLobbyTrigger trigger)
    {
        var code = trigger.lobbyTabCode;
        if (code == currentTabCode || GetTab(code) is not { } tab) return;
        currentTabCode = code;
        nextBackground.Sprite = Background;
        tab.Show();
    }

    /// The page of before stays until the next one is there.
    private void CloseLastTab(LobbyTabCode code)
    {
        if (code != currentTabCode) return;
        foreach (var tab in tabs)
            if (tab is not null && tab.GetTabCode() != code) tab.Close();
        // That page covers the whole screen.
        headerBarTransform.SetActive(code != LobbyTabCode.Social);
        ShowBackground();
    }

    /// At home one stands where the next quarrel will be.
    private Sprite? Background => currentTabCode == LobbyTabCode.BattleTab ? Resources.Load<Sprite>(LobbyEntrance.Sight) : GameSingleton.Instance.VisualDatabaseManager.GetLobbyBackground(currentTabCode);

    private void ShowBackground() => lobbyBackground.TurnInto(Background);

    /// Pictures of other pages, of closed popups and of the last battle leave the graphics device, and come again with whoever looks at them.
    private IEnumerator TidyUp()
    {
        while (true)
        {
            yield return Wait.Seconds(Unseen / 4);
            // What lies below a popup or the edge of a list is seen again as soon as the player moves on.
            foreach (var open in new[] { Owner, ScreenCover.Instance.Owner }) open.KeepPainted();
            Resources.Rest(_ => true, Unseen);
            if (Pointer.Rest > Pause && !Tweens.AreLeading && FreedMemory.IsMuch) FreedMemory.GiveBack();
        }
    }
}
