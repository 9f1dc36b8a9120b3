/*
 * Describes a bot's decision tree as plain data: each node carries a type, its children in order,
 * and general value fields that are read according to the type.
 */
namespace Quarvel.Simulation;

public enum AINodeType
{
    /// <summary>
    /// Stands first, so a node whose type was never set is Empty.
    /// </summary>
    Empty,
    RepeatNode,
    SequenceNode,
    SelectorNode,
    DeployNode,
    SpecificDeployNode,
    OneOfParallelNode,
    WaitRandomTimeNode,
    WaitTimeNode,
    WaitManaNode,
    HasEnemyNearCastleCondition,
    RandomNode,
    WaitRandomManaNode,
    ReturnTrueNode,
    WaitUnitReduceToNode,
    WaitUserDeployCountNode,
}

/// A node of a bot's tree; what the values mean depends on its type.
public sealed class AINodeStructure
{
    public AINodeType aiNodeType { get; set; }
    /// <summary>
    /// Empty rather than null by default, so a leaf can be walked like any other node.
    /// </summary>
    public List<AINodeStructure> childNodes { get; set; } = [];
    public int intValue1 { get; set; }
    public int intValue2 { get; set; }
    public float floatValue1 { get; set; }
    public float floatValue2 { get; set; }
    public bool boolValue1 { get; set; }

    public AINodeStructure()
    {
    }

    public AINodeStructure(AINodeType aiNodeType) => this.aiNodeType = aiNodeType;
}
