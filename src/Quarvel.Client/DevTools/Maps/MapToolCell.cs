namespace Quarvel.Client.DevTools;

/// A cell of the map tool: its colour tells what stands there, its arrow which way units leave it.
public sealed class MapToolCell : Component
{
    internal static readonly Color Obstacle = Color.Hex("#C8392B");

    // Pieces of the template
    public SpriteRenderer sprite = null!;
    public Transform arrow = null!;

    public void SetObstacle(MapObjectType type) => sprite.Color = type switch
    {
        MapObjectType.ManaTower => Color.Hex("#1FB8C8"),
        MapObjectType.Obstacle => Obstacle,
        _ => Color.White.Faded(0.25f),
    };

    public void SetDirection(int dirCode) => arrow.LocalAngles = new(0, 0, Angle(dirCode));

    internal static float Angle(int dirCode) => dirCode switch { 1 => 90, 3 => -90, 4 => -180, _ => 0 };
}
