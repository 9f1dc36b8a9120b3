/*
 * Ticks its children in order, moving on only after a failure, and returns the first other status.
 * Children that failed are not tried again until Reset.
 */
namespace Quarvel.Simulation;

/// The first child that does not fail, at most one a tick.
public class SelectorNode(TreeNode[] nodes) : TreeNode
{
    private int runningNodeIndex;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        if (runningNodeIndex >= nodes.Length)
            return KestrelStatus.Failure;
        var status = nodes[runningNodeIndex].Tick(timeTick, context);
        if (status != KestrelStatus.Failure)
            return status;
        // The next child waits for the next tick: three that fail at once give Running, Running,
        // Failure.
        runningNodeIndex++;
        return runningNodeIndex < nodes.Length ? KestrelStatus.Running : KestrelStatus.Failure;
    }

    public override void Reset()
    {
        foreach (var node in nodes.Reverse())
            node.Reset();
        runningNodeIndex = 0;
    }
}
