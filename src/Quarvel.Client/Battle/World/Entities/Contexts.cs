/*
 * Puts the three contexts of a battle behind one shared instance; Reset destroys their entities in
 * the order game, input, meta, while groups and their subscribers stay attached.
 */
namespace Quarvel.Client.Battle;

/// The battle world: its entities, in three contexts.
public sealed class Contexts
{
    public const string EntityUID = "EntityUID";

    private static readonly PerRun<Contexts> Shared = new(() => new());

    public static Contexts sharedInstance => Shared.Value;

    public GameContext game { get; } = new();
    public InputContext input { get; } = new();
    public MetaContext meta { get; } = new();
    public IContext[] allContexts => [game, input, meta];

    public void Reset()
    {
        foreach (var context in allContexts) context.Reset();
    }
}
