namespace Quarvel.Client;

/// <summary>The battle's screen: starts it, and tells the others where its parts are.</summary>
public sealed class GameplayUIRoot : LocalSingleton<GameplayUIRoot>
{
    public GameplayFooterController gameplayFooterController = null!;
    public ControlBar ControlPopup { get; set; } = null!;

    private GameplayCardDeck gameplayCardDeck = null!;

    public GameplayCardDeck GetGamePlayCardDeck() => gameplayCardDeck;

    protected override void OnStart()
    {
        InitDefaultPopup();
        TutorialAndOfflineSystem.Instance.ProcessSystem();
        ControlPopup.ShowGameControlUI();
    }

    public void InitDefaultPopup()
    {
        ControlPopup.Init();
        gameplayCardDeck = gameplayFooterController.gameplayCardDeck;
        gameplayCardDeck.Init();
    }
}
