/*
 * Ticks one of two branches and asks the condition again only when delayCheckCondition has run
 * out. When the answer changes, Check resets the branch being left, so that it starts afresh if
 * chosen later.
 */
namespace Quarvel.Simulation;

/// Follows one of two branches and looks now and then whether it is still the right one.
public class ConditionNode(
    Func<AISimulatorContext, bool> condition, TreeNode trueCondNode, TreeNode falseCondNode, float delayCheckCondition) : TreeNode
{
    private bool lastCondResult;
    private float checkConditionCountdown;

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        // Starts at zero, so the first tick already asks.
        checkConditionCountdown -= timeTick;
        if (checkConditionCountdown <= 0)
        {
            checkConditionCountdown = delayCheckCondition;
            Check(context);
        }
        return (lastCondResult ? trueCondNode : falseCondNode).Tick(timeTick, context);
    }

    private void Check(AISimulatorContext context)
    {
        var result = condition(context);
        if (result != lastCondResult)
            (result ? falseCondNode : trueCondNode).Reset();
        lastCondResult = result;
    }

    public override void Reset()
    {
        trueCondNode.Reset();
        falseCondNode.Reset();
        // Makes the next tick ask at once; the old answer may stay, since both branches are reset.
        checkConditionCountdown = 0;
    }
}
