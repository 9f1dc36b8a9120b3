namespace Quarvel.Simulation;

/// Succeeds where its child fails, and the other way round.
public class InverterNode(TreeNode node) : TreeNode
{
    public override KestrelStatus Tick(float timeTick, AISimulatorContext context) => node.Tick(timeTick, context) switch
    {
        KestrelStatus.Success => KestrelStatus.Failure,
        KestrelStatus.Failure => KestrelStatus.Success,
        var status => status,
    };
}
