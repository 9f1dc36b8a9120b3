namespace Quarvel.Simulation;

public class ReturnTrueNode : TreeNode
{
    public override KestrelStatus Tick(float timeTick, AISimulatorContext context) => KestrelStatus.Success;
}
