namespace Quarvel.Simulation;

public sealed class GameTipConfig : ConfigSheet<GameTipConfigData>
{
    internal override string Folder => "texts";
}

public sealed class GameTipConfigData
{
    public string Tips { get; set; } = "";
}
