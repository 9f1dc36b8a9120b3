namespace Quarvel.Simulation;

/// Whatever the function does, and how it says that went.
public class ActionNode(Func<float, AISimulatorContext, KestrelStatus> fn) : TreeNode
{
    public override KestrelStatus Tick(float timeTick, AISimulatorContext context) => fn(timeTick, context);
}
