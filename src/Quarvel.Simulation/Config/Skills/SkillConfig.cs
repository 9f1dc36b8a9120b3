/*
 * Declares the skill rows: an id, a name, text keys for name and description, and a UseType.
 */
namespace Quarvel.Simulation;

public sealed class SkillConfig : ConfigSheet<SkillConfigData>;

public sealed class SkillConfigData
{
    public int Id { get; set; }
    public string Skillname { get; set; } = "";
    public string Skillnamekey { get; set; } = "";
    public string Skilldesckey { get; set; } = "";
    public UseType USETYPE { get; set; }
}
