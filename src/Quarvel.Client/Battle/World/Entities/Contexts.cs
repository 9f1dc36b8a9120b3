namespace Quarvel.Client.Battle;

/// <summary>The battle world: its entities, in three contexts.</summary>
public sealed class Contexts
{
    public const string EntityUID = "EntityUID";

    private static Contexts? _shared;

    public static Contexts sharedInstance => _shared ??= new();

    public GameContext game { get; } = new();
    public InputContext input { get; } = new();
    public MetaContext meta { get; } = new();
    public IContext[] allContexts => [game, input, meta];

    public void Reset()
    {
        foreach (var context in allContexts) context.Reset();
    }
}
