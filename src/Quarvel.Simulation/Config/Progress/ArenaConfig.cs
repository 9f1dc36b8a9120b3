namespace Quarvel.Simulation;

public sealed class ArenaConfig : ConfigSheet<ArenaConfigData>;

public sealed class ArenaConfigData
{
    public int Arena { get; set; }
    public string Namekey { get; set; } = "";
    public int Goldrewardperwin { get; set; }
    /// Wins a day that earn gold.
    public int Maxnumofgoldreward { get; set; }
    /// Trophies at which the player moves up; the top arena has more than 9999999.
    public int Upthreshold { get; set; }
    public int Downthreshold { get; set; }
}
