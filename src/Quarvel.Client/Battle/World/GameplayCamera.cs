namespace Quarvel.Client;

/// <summary>Looks at the field.</summary>
public sealed partial class GameplayCamera : LocalSingleton<GameplayCamera>
{
    /// <summary>Of the view when nothing is looked at closely.</summary>
    public static float HalfHeight => Math.Clamp(Math.Max(3.6f / Engine.Camera.Aspect, 6.4f), 0, 8);

    public Camera Camera => Owner.GetOrAdd<Camera>();
}
