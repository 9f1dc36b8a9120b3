using System.Numerics;

namespace Quarvel.Simulation;

public static class Field
{
    /// The nearest point on the field: positions outside do not fit into a snapshot.
    public static Vector2 Clamp(Vector2 position) => Vector2.Clamp(
        position,
        new Vector2(-BattleConfigs.OFFSET_X, -BattleConfigs.OFFSET_Y),
        new Vector2(BattleConfigs.OFFSET_X, BattleConfigs.OFFSET_Y));
}
