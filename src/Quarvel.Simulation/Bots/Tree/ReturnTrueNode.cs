/*
 * Succeeds on each tick and leaves the context alone.
 */
namespace Quarvel.Simulation;

public class ReturnTrueNode() : ActionNode((_, _) => KestrelStatus.Success);
