namespace Quarvel.Simulation;

public sealed class SkillSpellValueConfig : ConfigSheet<SkillSpellValueConfigData>;

public sealed class SkillSpellValueConfigData
{
    public int Id { get; set; }
    public SkillValueType SKILLVALUETYPE { get; set; }
    /// At the rarity's start level; damage-like values are those of level 9.
    public float Skillvaluefirstlv { get; set; }
    /// At level 13.
    public float Skillvaluelastlv { get; set; }
    public string Valueformat { get; set; } = "";
    public ShownOnInfoPopupType SHOWNONINFOPOPUPTYPE { get; set; }
}
