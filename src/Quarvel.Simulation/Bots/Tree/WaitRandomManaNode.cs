/*
 * Waits until the bot has an amount of mana that is drawn at construction and again at each reset.
 */
namespace Quarvel.Simulation;

public class WaitRandomManaNode : TreeNode
{
    private readonly int minMana;
    private readonly int maxMana;
    private readonly IRandomService rngFast;
    private int requiredMana;

    public WaitRandomManaNode(int minMana, int maxMana, IRandomService rngFast)
    {
        (this.minMana, this.maxMana, this.rngFast) = (minMana, maxMana, rngFast);
        Reset();
    }

    public override KestrelStatus Tick(float timeTick, AISimulatorContext context) =>
        context.Mana >= requiredMana ? KestrelStatus.Success : KestrelStatus.Running;

    /// <summary>
    /// The upper bound is exclusive, hence the + 1: 4 and 6 give 4, 5 or 6.
    /// </summary>
    public sealed override void Reset() => requiredMana = rngFast.GetInt(minMana, maxMana + 1);
}
