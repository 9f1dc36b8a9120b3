using System.Numerics;

namespace Quarvel.Engine;

/// Looks at a piece of the world from the front.
public sealed class Camera : Component
{
    public static List<Camera> Running => Own.Value;

    private static readonly PerRun<List<Camera>> Own = new(() => []);

    /// Width to height of what the window shows of the game.
    public static ref float Aspect => ref Shape.Value;

    private static readonly PerRun<float> Shape = new(() => 9f / 16);

    /// Half the height that it sees, in world units.
    public float Size { get; set; } = 6.4f;

    /// The same as the angle, in degrees, at which it sees that height from where it stands.
    public float FieldOfView
    {
        get => float.RadiansToDegrees(2 * MathF.Atan(Size / Distance));
        set => Size = Distance * MathF.Tan(float.DegreesToRadians(value) / 2);
    }

    /// Lower ones are drawn first.
    public int Depth { get; set; }

    /// A bit for each layer that it sees.
    public uint Sees { get; set; } = uint.MaxValue;

    /// Clears the picture with it first; null leaves what is there.
    public Color? Background { get; set; }

    /// Draws into this texture instead of the window. It goes with the camera.
    public Texture? Target { get; set; }

    public Box View
    {
        get
        {
            var half = new Vector2(Size * Aspect, Size);
            var center = Transform.Position;
            return new(new Vector2(center.X, center.Y) - half, half * 2);
        }
    }

    /// `screen`: From (0, 0), the lower left corner of the game's picture, to (1, 1).
    public Vector2 ToWorld(Vector2 screen) => View.Min + screen * View.Size;

    public Vector2 ToScreen(Vector2 world) => (world - View.Min) / View.Size;

    /// To the world's plane.
    private float Distance => MathF.Abs(Transform.Position.Z);

    protected override void OnEnabled() => Running.Add(this);
    protected override void OnDisabled() => Running.Remove(this);
    protected override void OnDestroyed() => Target?.Dispose();
}
