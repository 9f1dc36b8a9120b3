namespace Quarvel.Simulation;

public sealed class CharacterArtConfig : ConfigSheet<CharacterArtConfigData>;

public sealed class CharacterArtConfigData
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    /// Seconds into the attack at which the hit lands.
    public float Actionmoment { get; set; }
    public int Widthsizepixel { get; set; }
    public float Attackduration { get; set; }
}
