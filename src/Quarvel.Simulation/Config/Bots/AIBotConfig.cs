namespace Quarvel.Simulation;

public sealed class AIBotConfig : ConfigSheet<AIBotConfigData>;

public sealed class AIBotConfigData
{
    public int Id { get; set; }
    public AIBotId AIBOTID { get; set; }
    public AIDeckSetupType AIDECKSETUPTYPE { get; set; }
    public int[] Availableatarena { get; set; } = [];
    public float Minrandomfactor { get; set; }
    public float Maxrandomfactor { get; set; }
    public int Opponentminmedal { get; set; }
    /// The player's wins, at least.
    public int Wincountcond { get; set; }
    /// The player's losses among the last five, at least.
    public int Losecountcond { get; set; }
    public int Weight { get; set; }
}
