/*
 * Aims a shooting building by choosing one of sixteen locked pictures. The start of an attack
 * stores the angle to the target, and the later shot reads that same angle for the mouth of the
 * spout, the steam and the recoil. The lock is lifted 1.5 seconds after the last aim, or at once
 * when the building is under control.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The kettle gun turns its spout to whom it hits, spits steam and jumps back. Left alone for a while, it looks up the street again.
public sealed class Troop1005ViewController : BaseRangerTroopViewController
{
    private const int Ways = 16;
    private const float delayTimeToResetRotation = 1.5f, Recoil = 0.05f, RecoilSeconds = 0.18f;

    private static readonly Vector2 SpoutReach = new(0.26f, 0.16f);

    private float angle, timeTracking;
    private bool isInDefaultRotation;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        isInDefaultRotation = true;
        base.InitializeView(contexts, entity);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        timeTracking += dt;
        if (timeTracking >= delayTimeToResetRotation) ResetBarrelRotation();
    }

    public override void OnStartAttack(float speed)
    {
        // Takes the last of the known targets; with none, the former angle stays.
        if (targetPosition.Count > 0) AimTarget(targetPosition.Last());
    }

    protected override void ActionOnUpdateData()
    {
        if (entity!.characterState.value == CharacterState.UnderControlled) ResetBarrelRotation();
        base.ActionOnUpdateData();
    }

    protected override Vector3 GetProjectileStartPosition()
    {
        // The mouth runs along a flat ellipse: aiming right puts it 0.26 beside and 0.16 below the
        // head, aiming straight up puts it right at the head.
        var (sin, cos) = MathF.SinCos(angle);
        return GetCharacterPartPosition(CharacterPartType.HeadPos) + new Vector3(cos * SpoutReach.X, sin * SpoutReach.Y - 0.16f, 0);
    }

    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed)
    {
        base.CreateProjectile(startPosition, targetPosition, travelTime, projectileSpeed);
        if (EffectCasterSystem.Existing?.Cast(VFXId.FireFX_1005, startPosition, haveDuration: true) is { } steam) steam.Transform.LocalAngles = new(0, 0, angle * (180 / MathF.PI));
        var (sin, cos) = MathF.SinCos(angle);
        characterMediator?.animationService?.Transform.PunchPosition(new Vector3(-cos, -sin, 0) * Recoil, RecoilSeconds, 1);
    }

    private void AimTarget(Vector3 target)
    {
        var way = target - BodyPosition;
        angle = MathF.Atan2(way.Y, way.X);
        (timeTracking, isInDefaultRotation) = (0, false);
        // Atan2 can give negative angles, so Ways is added before the remainder is taken. Straight
        // down is a quarter turn back: -4 + 16 gives picture 12; right is 0, up is 4 and left is 8
        // from either sign.
        GetAnimatorController()?.PlayAndLock($"Aim_{((int)MathF.Round(angle / MathF.Tau * Ways) + Ways) % Ways}");
    }

    private void ResetBarrelRotation()
    {
        // OnUpdate comes here each frame once the time is over. The flag lets only the first call
        // after an aim lift the lock, so that a lock set later by something else is left alone.
        if (isInDefaultRotation) return;
        isInDefaultRotation = true;
        GetAnimatorController()?.lockAnimation = false;
    }
}
