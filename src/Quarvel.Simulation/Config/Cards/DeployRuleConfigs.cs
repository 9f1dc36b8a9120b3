/*
 * Ties an id and a name to one deploy rule; a row that sets none has Global, the enum's zero.
 */
namespace Quarvel.Simulation;

public sealed class DeployRuleConfigs : ConfigSheet<DeployRuleConfigsData>;

public sealed class DeployRuleConfigsData
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public DeployRules DEPLOYRULES { get; set; }
}
