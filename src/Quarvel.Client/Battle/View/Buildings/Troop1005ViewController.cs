using System.Numerics;

namespace Quarvel.Client;

/// <summary>The kettle gun turns to its target, spits steam and jumps back.</summary>
public sealed class Troop1005ViewController : BaseRangerTroopViewController
{
    private const float Recoil = 0.05f, RecoilSeconds = 0.18f;

    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed, int enemyUid)
    {
        base.CreateProjectile(startPosition, targetPosition, travelTime, projectileSpeed, enemyUid);
        var way = GameVector.GetNormalizedDirectionVector(new(startPosition.X, startPosition.Y), targetPosition);
        if (EffectCasterSystem.Existing?.Cast(VFXId.FireFX_1005, startPosition, true, null) is { } steam) steam.Transform.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI));
        characterMediator?.animationService?.Transform.PunchPosition(new Vector3(-way * Recoil, 0), RecoilSeconds, 1);
    }
}
