namespace Quarvel.Simulation;

public sealed class GameTipConfig : ConfigSheet<GameTipConfigData>;

public sealed class GameTipConfigData
{
    public string Tips { get; set; } = "";
}
