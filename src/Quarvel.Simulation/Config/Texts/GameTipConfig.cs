namespace Quarvel.Simulation;

public sealed class GameTipConfig : ConfigSheet<GameTipConfigData>
{
    internal override string Folder => "texts";
}

public sealed class GameTipConfigData
{
    public string Tips { get; set; } = "";

    /// Where one can first have the card that it is about.
    public int Minarena { get; set; }
}
