namespace Quarvel.Client;

/// <summary>The battle's screen: starts it, and tells the others where its parts are.</summary>
public sealed class GameplayUIRoot : LocalSingleton<GameplayUIRoot>
{
    public GameplayFooterController gameplayFooterController = null!;
    public RetreatButtonController _retreatButtonController = null!;
    public ControlBar ControlPopup { get; set; } = null!;
    public WorldspaceCanvas WorldspaceCanvas { get; set; } = null!;

    /// <summary>What opens over the battle hangs here.</summary>
    public SceneObject PopupLayer { get; set; } = null!;

    private readonly Bag disposable = new();
    private GameplayCardDeck gameplayCardDeck = null!;

    public GameplayCardDeck GetGamePlayCardDeck() => gameplayCardDeck;
    public RetreatButtonController GetRetreatButtonController() => _retreatButtonController;

    /// <summary>Only the place for popups, without a battle.</summary>
    public static void Preview(SceneObject popupLayer)
    {
        var root = SceneObject.Create("Root").Add<GameplayUIRoot>();
        (root.PopupLayer, root.Enabled) = (popupLayer, false);
    }

    protected override void OnStart()
    {
        MessageBus.Subscribe<ServerStatusDataTrigger>(OnReceiveServerStatusData).AddTo(disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => disposable.Clear()).AddTo(disposable);
        HudPopup.Spawn<GameIntroducePopup>("Prefabs/Popups/Gameplay/GameIntroducePopup")?.Init();
        InitDefaultPopup();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        disposable.Dispose();
        // Popups come from the pool and go back there, not down with the scene.
        foreach (var popup in PopupLayer.Children.ToArray()) Pool.Recycle(popup);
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
