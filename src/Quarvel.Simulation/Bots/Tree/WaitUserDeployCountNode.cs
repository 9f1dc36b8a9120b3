/*
 * Counts the other side's deploys from this node's first tick, then waits delayNextNode before it
 * succeeds.
 */
namespace Quarvel.Simulation;

/// Waits until the other side has played a few cards, and a moment longer.
public class WaitUserDeployCountNode(int numOfUserDeployRequired, float delayNextNode) : TreeNode
{
    private int? deployCountAtStart;
    private float waited;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        var deployCount = context.battleSimulator.deployCount[1 - context.teamId];
        // Earlier cards do not count: starting at 5 with 2 required, it waits for 7.
        deployCountAtStart ??= deployCount;
        if (deployCount - deployCountAtStart < numOfUserDeployRequired)
            return KestrelStatus.Running;
        // The tick that reaches the number already counts towards the wait.
        waited += timeTick;
        return waited >= delayNextNode ? KestrelStatus.Success : KestrelStatus.Running;
    }

    public override void Reset()
    {
        deployCountAtStart = null;
        waited = 0;
    }
}
