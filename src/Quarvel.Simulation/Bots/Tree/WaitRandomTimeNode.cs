/*
 * Waits for a time drawn between two bounds, at construction and again at each reset. Tick takes
 * the passed time off the countdown.
 */
namespace Quarvel.Simulation;

public class WaitRandomTimeNode : TreeNode
{
    private readonly float minDuration;
    private readonly float maxDuration;
    private readonly IRandomService rngFast;
    private float countdown;

    public WaitRandomTimeNode(float minDuration, float maxDuration, IRandomService rngFast)
    {
        (this.minDuration, this.maxDuration, this.rngFast) = (minDuration, maxDuration, rngFast);
        Reset();
    }

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        countdown -= timeTick;
        // Once the time is up, each further tick succeeds too, until Reset draws a new wait.
        return countdown <= 0 ? KestrelStatus.Success : KestrelStatus.Running;
    }

    public sealed override void Reset() => countdown = rngFast.GetFloat(minDuration, maxDuration, true);
}
