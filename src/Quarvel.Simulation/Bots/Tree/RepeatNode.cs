/*
 * Runs its child to the end repeatTime times, counting failures like successes, then succeeds.
 */
namespace Quarvel.Simulation;

/// Runs its child again, however it ended.
public class RepeatNode(TreeNode childNode, int repeatTime) : TreeNode
{
    private int count;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        if (childNode.Tick(timeTick, context) == KestrelStatus.Running)
            return KestrelStatus.Running;
        // With repeatTime 3, two ends give Running and the third Success; 0 still runs once.
        if (++count >= repeatTime)
            return KestrelStatus.Success;
        childNode.Reset();
        return KestrelStatus.Running;
    }

    public override void Reset()
    {
        count = 0;
        childNode.Reset();
    }
}
