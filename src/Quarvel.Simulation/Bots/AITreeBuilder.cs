/*
 * Node descriptions from a bot's file are turned into a tree that can be ticked. `GenerateAINode`
 * calls itself through `Child` and `GenerateAINodeList` until it reaches nodes without children. A
 * description that can't be used is logged and gives an empty node, so the rest of the tree is
 * still built. `HasEnemyNearCastle` is the test handed to the condition node, which gets the
 * battle's context.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Builds the tree that a bot's file describes.
public sealed class AITreeBuilder(IRandomService rng, ILog log)
{
    /// <summary>
    /// The numbered value fields have no meaning of their own: the node type decides whether
    /// `intValue1` is, say, a repeat count or an amount of mana, so a new type must settle its own
    /// use of them.
    /// </summary>
    public TreeNode GenerateAINode(AINodeStructure node) => node.aiNodeType switch
    {
        AINodeType.Empty => new TreeNode(),
        AINodeType.RepeatNode => new RepeatNode(Child(node, 0), node.intValue1),
        AINodeType.SequenceNode => new SequenceNode(GenerateAINodeList(node.childNodes)),
        AINodeType.SelectorNode => new SelectorNode(GenerateAINodeList(node.childNodes)),
        AINodeType.DeployNode => new DeployNode(node.boolValue1, rng),
        AINodeType.SpecificDeployNode => new SpecificDeployNode(node.intValue1, node.boolValue1, node.floatValue1, node.floatValue2),
        AINodeType.OneOfParallelNode => new OneOfParallelNode(GenerateAINodeList(node.childNodes)),
        AINodeType.WaitRandomTimeNode => new WaitRandomTimeNode(node.floatValue1, node.floatValue2, rng),
        AINodeType.WaitTimeNode => new WaitTimeNode(node.floatValue1),
        AINodeType.WaitManaNode => new WaitManaNode(node.intValue1),
        AINodeType.HasEnemyNearCastleCondition => new ConditionNode(HasEnemyNearCastle, Child(node, 0), Child(node, 1), node.floatValue1),
        AINodeType.RandomNode => new RandomNode(rng, GenerateAINodeList(node.childNodes)),
        AINodeType.WaitRandomManaNode => new WaitRandomManaNode(node.intValue1, node.intValue2, rng),
        AINodeType.ReturnTrueNode => new ReturnTrueNode(),
        AINodeType.WaitUnitReduceToNode => new WaitUnitReduceToNode(node.intValue1, node.floatValue1),
        AINodeType.WaitUserDeployCountNode => new WaitUserDeployCountNode(node.intValue1, node.floatValue1),
        _ => Nothing($"Unknown bot node {node.aiNodeType}"),
    };

    /// <summary>
    /// Children keep the order of the file, on which sequences and selectors depend.
    /// </summary>
    public TreeNode[] GenerateAINodeList(List<AINodeStructure> nodes) => [.. nodes.Select(GenerateAINode)];

    /// <summary>
    /// A condition described with one child gets that child first and, for the second, a logged
    /// error and an empty node. Children beyond those asked for are ignored.
    /// </summary>
    private TreeNode Child(AINodeStructure node, int place) =>
        place < node.childNodes.Count ? GenerateAINode(node.childNodes[place]) : Nothing($"Bot node {node.aiNodeType} lacks child {place}");

    private TreeNode Nothing(string why)
    {
        // Logging happens while the tree is built, so a bad file shows up before the first tick.
        log.LogError(why);
        return new TreeNode();
    }

    /// An enemy that has come far into the bot's half, or within sight of its castle.
    private static bool HasEnemyNearCastle(AISimulatorContext context)
    {
        // In the bot's view its own half has positive Y, so the line lies a fifth of the way from
        // the middle to `OFFSET_Y`: at 2 if that were 10.
        const float farIntoHalf = 0.2f * BattleConfigs.OFFSET_Y;
        var sight = context.castleConfig.Defogrange;
        var units = context.battleSimulator.EntityDataList;
        // One unit of another team that meets either test is enough, and the walk ends there.
        // Sight is compared squared, which spares a root for each unit.
        for (var i = units.Count - 1; i >= 0; i--)
            if (units[i].TeamId != context.teamId
                && (context.Turned(units[i].Position).Y > farIntoHalf
                    || Vector2.DistanceSquared(context.castleEntity.PositionInCirSystem, units[i].PositionInCirSystem) <= sight * sight))
                return true;
        return false;
    }
}
