/*
 * Counts the bot's units once per delayCheck and succeeds at unitReduceThreshold or fewer.
 */
namespace Quarvel.Simulation;

/// Waits until the bot has few units left.
public class WaitUnitReduceToNode(int unitReduceThreshold, float delayCheck) : TreeNode
{
    private float waited;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        waited += timeTick;
        if (waited < delayCheck)
            return KestrelStatus.Running;
        if (context.CountUnits(context.teamId) <= unitReduceThreshold)
            return KestrelStatus.Success;
        // Keeps the surplus for the next check: with a delay of 1, 1.2 leaves 0.2.
        waited -= delayCheck;
        return KestrelStatus.Running;
    }

    public override void Reset() => waited = 0;
}
