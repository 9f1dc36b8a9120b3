namespace Quarvel.Simulation;

public sealed class SeasonConfig : ConfigSheet<SeasonConfigData>;

public sealed class SeasonConfigData
{
    public int Season { get; set; }
    public long Epochstarttime { get; set; }
    public int Newmodechallengecardid { get; set; }
    public string[] Gameplaymode { get; set; } = [];
    /// The card that everybody may play in the mode at the same place, -1 for none.
    public int[] Modechallengecards { get; set; } = [];
}
