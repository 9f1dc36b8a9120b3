namespace Quarvel.Simulation;

public sealed class SpawnFormationConfig : ConfigSheet<SpawnFormationConfigData>;

/// Where the next unit of a formation stands, seen from team 0's side.
public sealed class SpawnFormationConfigData
{
    public int Index { get; set; }
    public int Formationid { get; set; }
    public float Offsetx { get; set; }
    public float Offsety { get; set; }
}
