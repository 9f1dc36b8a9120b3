namespace Quarvel.Simulation;

/// One child after the other, at most one a tick; a failed child is tried again.
public class SequenceNode(TreeNode[] nodes) : TreeNode
{
    private int runningNodeIndex;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        if (runningNodeIndex >= nodes.Length)
            return KestrelStatus.Failure;
        var status = nodes[runningNodeIndex].Tick(timeTick, context);
        if (status != KestrelStatus.Success)
            return status;
        runningNodeIndex++;
        return runningNodeIndex < nodes.Length ? KestrelStatus.Running : KestrelStatus.Success;
    }

    public override void Reset()
    {
        foreach (var node in nodes.Reverse())
            node.Reset();
        runningNodeIndex = 0;
    }
}
