namespace Quarvel.Simulation;

public class WaitManaNode(int requiredMana) : TreeNode
{
    public override KestrelStatus Tick(float timeTick, AISimulatorContext context) =>
        context.Mana >= requiredMana ? KestrelStatus.Success : KestrelStatus.Running;
}
