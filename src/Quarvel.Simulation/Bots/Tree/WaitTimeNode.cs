/*
 * Waits a fixed time, counted only in the ticks it gets. After that it keeps succeeding until
 * Reset restores the full duration.
 */
namespace Quarvel.Simulation;

public class WaitTimeNode : TreeNode
{
    private readonly float duration;
    private float countdown;

    public WaitTimeNode(float duration)
    {
        this.duration = duration;
        countdown = duration;
    }

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        countdown -= timeTick;
        return countdown <= 0 ? KestrelStatus.Success : KestrelStatus.Running;
    }

    public override void Reset() => countdown = duration;
}
