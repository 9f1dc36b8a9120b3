using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// <summary>The battle's screen: starts it, and tells the others where its parts are.</summary>
public sealed class GameplayUIRoot : LocalSingleton<GameplayUIRoot>
{
    public GameplayFooterController gameplayFooterController = null!;
    public RetreatButtonController _retreatButtonController = null!;
    public ControlBar ControlPopup { get; set; } = null!;
    public WorldspaceCanvas WorldspaceCanvas { get; set; } = null!;

    private readonly Bag disposable = new();
    private GameplayCardDeck gameplayCardDeck = null!;

    public GameplayCardDeck GetGamePlayCardDeck() => gameplayCardDeck;
    public RetreatButtonController GetRetreatButtonController() => _retreatButtonController;

    protected override void OnStart()
    {
        MessageBus.Subscribe<ServerStatusDataTrigger>(OnReceiveServerStatusData).AddTo(disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => disposable.Clear()).AddTo(disposable);
        PopupManager.Instance.ShowPopup(PopupType.BattleIntroPopup);
        InitDefaultPopup();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        disposable.Dispose();
    }

    /// <summary>A battle that is called off is left by the greeting.</summary>
    public void OnReceiveServerStatusData(ServerStatusDataTrigger status)
    {
        if (status.eventCode == EventCode.StartBattle) InitDefaultPopup();
    }

    public void InitDefaultPopup()
    {
        ControlPopup.Init();
        gameplayCardDeck = gameplayFooterController.gameplayCardDeck;
        gameplayCardDeck.Init();
    }
}
