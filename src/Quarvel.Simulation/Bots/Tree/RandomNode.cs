/*
 * Draws a child on the first tick after a reset and stays with it, whatever it returns; without
 * children it fails.
 */
namespace Quarvel.Simulation;

/// One child, drawn anew after each reset.
public class RandomNode(IRandomService rngFast, TreeNode[] nodes) : TreeNode
{
    private int runningNodeIndex = -1;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        if (nodes.Length == 0)
            return KestrelStatus.Failure;
        if (runningNodeIndex < 0)
        {
            runningNodeIndex = rngFast.GetInt(0, nodes.Length);
            // Reset does not reach the children, so the drawn one is cleared here before it runs.
            nodes[runningNodeIndex].Reset();
        }
        return nodes[runningNodeIndex].Tick(timeTick, context);
    }

    public override void Reset() => runningNodeIndex = -1;
}
