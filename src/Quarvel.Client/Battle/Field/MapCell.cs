using System.Numerics;

namespace Quarvel.Client.Battle;

public enum CellType { None, Ground, Moveable, Obstacle }

/// A cell of the grid on which cards are played.
public sealed class MapCell(int x, int y, CellType cellType, float minX, float minY, Vector2 unitPerCell, int w)
{
    public readonly int id = x + y * w;
    public readonly int x = x;
    public readonly int y = y;

    /// Per team, how many buildings claim it.
    public readonly int[] BuildAreaCount = new int[2];

    public CellType CellType = cellType;
    public readonly Vector3 Center = new(minX + unitPerCell.X / 2, minY + unitPerCell.Y / 2, 0);

    /// A building stands here, or too near.
    public bool HoldAbuilding;

    public bool IsGround => CellType is CellType.Ground or CellType.Moveable;

    public float SqrDistance(MapCell other) => Vector3.DistanceSquared(Center, other.Center);
}
