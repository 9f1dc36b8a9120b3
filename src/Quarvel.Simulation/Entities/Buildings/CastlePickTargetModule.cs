using System.Numerics;

namespace Quarvel.Simulation;

/// A band across the whole width of the field.
public class CastlePickTargetModule(BattleSimulator simulator) : PickTargetModule(simulator)
{
    public override bool CheckTargetInCenterRange(Vector2 center, float rangeValue, Vector2 targetPoint, float targetCollisionRange) =>
        MathF.Abs(center.Y - targetPoint.Y) - targetCollisionRange < rangeValue;
}
