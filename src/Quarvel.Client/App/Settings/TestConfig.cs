namespace Quarvel.Client.App;

/// Switches for developers. Each start of the game begins with all of them off.
public sealed class TestConfig
{
    private static readonly PerRun<TestConfig> Own = new(() => new());

    public static TestConfig Instance => Own.Value;

    public bool BurningSimulate { get; set; }
    public bool GameplayUITest { get; set; }
    public bool UseTestTimeNotification { get; set; }
    public int TestTimeNotification { get; set; }
    public bool ShowTestDamageBlock { get; set; }
    public bool TestConnectionSuck { get; set; }
    public bool TestAddBattleRequest { get; set; }
    public bool TestCardPackEnable { get; set; }
    public CardPackType TestCardPackType { get; set; }
    public bool TestBlockPackFromServer { get; set; }
    public bool TestRateGamePopup { get; set; }
    public bool UseOwnSheets { get; set; }
    public bool OlderCardPage { get; set; }
}

/// Asks the server for a pack of that type.
public readonly record struct TestRequestCardPack(CardPackType type, string packUID);
