namespace Quarvel.Client;

/// <summary>Looks at the field.</summary>
public sealed partial class GameplayCamera : LocalSingleton<GameplayCamera>
{
    public Camera Camera => Owner.GetOrAdd<Camera>();
}
