using System.Numerics;

namespace Quarvel.Client.Battle;

/// A building that shoots. Even at whom stands right before it, one sees the shot.
public class Troop1002ViewController : BaseRangerTroopViewController
{
    private const float ShortestFlight = 0.3f;

    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed) =>
        base.CreateProjectile(startPosition, targetPosition, Math.Max(ShortestFlight, travelTime), projectileSpeed);
}

/// The apple stall throws for show.
public sealed class Troop4444ViewController : Troop1002ViewController
{
    protected override void CreateBehit(float projectileTravelTime) { }
}
