namespace Quarvel.Server;

/// The sheets and maps of the game, the same for everybody and never changed while the server runs.
internal sealed class GameData
{
    public GameData(GameSheets? sheets = null)
    {
        Sheets = sheets ?? new();
        Config = new(Sheets);
        Rules = new(Sheets, Config);
    }

    public GameSheets Sheets { get; }

    /// Lookups in the sheets; also the configuration of all battles.
    public SheetConfigManager Config { get; }

    /// Packs, prices, quests, trophies: what operations decide by.
    public GameRules Rules { get; }

    public ConstantSearchValueHelper Constants => Config.constantSearchValueHelper;
}
