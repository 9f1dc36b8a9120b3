/*
 * Stays Running until the bot's mana is at least requiredMana.
 */
namespace Quarvel.Simulation;

public class WaitManaNode(int requiredMana) : ActionNode((_, context) => context.Mana >= requiredMana ? KestrelStatus.Success : KestrelStatus.Running);
