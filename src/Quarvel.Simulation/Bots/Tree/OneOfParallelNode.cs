/*
 * Ticks the unfinished children in order and stops at the first success. A child that failed is
 * skipped until Reset; with none left to tick, the node fails.
 */
namespace Quarvel.Simulation;

/// All children side by side, until one succeeds.
public class OneOfParallelNode(TreeNode[] nodes) : TreeNode
{
    private readonly KestrelStatus[] nodeStatuses = [.. nodes.Select(_ => KestrelStatus.Running)];

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        var result = KestrelStatus.Failure;
        for (var i = 0; i < nodes.Length; i++)
        {
            if (nodeStatuses[i] != KestrelStatus.Running)
                continue;
            nodeStatuses[i] = nodes[i].Tick(timeTick, context);
            if (nodeStatuses[i] == KestrelStatus.Success)
                return KestrelStatus.Success;
            // Set even if the child has just failed, so the last failure shows as Running now and
            // as Failure on the next tick.
            result = KestrelStatus.Running;
        }
        return result;
    }

    public override void Reset()
    {
        Array.Fill(nodeStatuses, KestrelStatus.Running);
        foreach (var node in nodes.Reverse())
            node.Reset();
    }
}
