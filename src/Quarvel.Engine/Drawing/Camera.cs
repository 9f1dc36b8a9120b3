using System.Numerics;

namespace Quarvel.Engine;

/// <summary>Looks at a piece of the world from the front.</summary>
public sealed class Camera : Component
{
    public static List<Camera> Running => Own.Value;

    private static readonly PerRun<List<Camera>> Own = new(() => []);

    /// <summary>Width to height of what the window shows of the game.</summary>
    public static ref float Aspect => ref Shape.Value;

    private static readonly PerRun<float> Shape = new(() => 9f / 16);

    /// <summary>Half the height that it sees, in world units.</summary>
    public float Size { get; set; } = 6.4f;

    /// <summary>Lower ones are drawn first.</summary>
    public int Depth { get; set; }

    /// <summary>A bit for each layer that it sees.</summary>
    public uint Sees { get; set; } = uint.MaxValue;

    /// <summary>Clears the picture with it first; null leaves what is there.</summary>
    public Color? Background { get; set; }

    /// <summary>Draws into this texture instead of the window.</summary>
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

    /// <param name="screen">From (0, 0), the lower left corner of the game's picture, to (1, 1).</param>
    public Vector2 ToWorld(Vector2 screen) => View.Min + screen * View.Size;

    public Vector2 ToScreen(Vector2 world) => (world - View.Min) / View.Size;

    protected override void OnEnabled() => Running.Add(this);
    protected override void OnDisabled() => Running.Remove(this);
}
