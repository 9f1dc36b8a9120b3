using System.Numerics;

namespace Quarvel.Client.Battle;

/// A unit as the grid knows it.
public sealed class BFUnitData
{
    public int UId;
    public int TeamId;
    public Vector3 Position;

    /// False for a building that is not finished: it takes its place but claims no land.
    public bool IsActive;

    public CardConfigData configData = null!;

    public bool ShapesTheLand => Territory.Shapes(configData.TROOPTYPE);
}
