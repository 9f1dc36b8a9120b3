/*
 * Throws a single test dart from one figure at another. Throw takes a shot from the pool and ties
 * it to a trajectory, which OnUpdate then drives. When the trajectory ends, it calls
 * OnProjectileHitTarget, which leaves the effects and gives the shot back to the pool. A small
 * particle component keeps the wake turned like the shot, and the template puts both together.
 */
using Quarvel.Client.Battle;
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.DevTools;

/// A test shot: its trajectory moves it, and it leaves a mark on whom it hits and one on the ground.
public sealed class ProjectileViewController : Component
{
    private const string Template = "Prefabs/Test/Shot";

    // Pieces of the template
    public string? onHitEffect, onHitGroundEffect;

    private BaseTrajectoryController? _baseTrajectoryController;

    public static void Throw(CharacterMediator from, CharacterMediator at, BaseTrajectoryController trajectory)
    {
        // If the pool yields no shot, nothing is thrown. The shot must already stand at the attack
        // position here, for Init takes its starting point from there.
        if (Pool.Spawn(Template, null, from.GetCharacterPartPos(CharacterPartType.AttackPos))?.Get<ProjectileViewController>() is not { } shot) return;
        trajectory.Init(shot, at);
        shot._baseTrajectoryController = trajectory;
    }

    public void OnProjectileHitTarget()
    {
        foreach (var effect in new[] { onHitEffect, onHitGroundEffect })
            if (effect is not null) Pool.Spawn(effect, null, Transform.Position);
        // The shot keeps its old trajectory in the pool, but that one is no longer active, so
        // OnUpdate leaves it alone until the next throw.
        Pool.Recycle(Owner);
    }

    protected override void OnUpdate()
    {
        if (_baseTrajectoryController is { activeShot: true } trajectory) trajectory.Update(Time.Delta);
    }
}

/// New particles are turned as the flying thing is.
public sealed class ProjectileParticleRotationController : Component
{
    protected override void OnUpdate()
    {
        var angle = GetInParents<ProjectileViewController>()?.Transform.LocalAngles.Z ?? 0;
        // Lower and upper angle are the same, which leaves no room for chance.
        if (Get<ParticleEffect>() is { Recipe: { } recipe } effect) effect.Recipe = recipe with { Angle = (angle, angle) };
    }
}

[Template("Prefabs/Test/Shot")]
internal static class TestShotTemplate
{
    private static SceneObject Build()
    {
        var shot = Lasting("Shot");
        shot.Air("Paper Dart", 1.7f);
        var view = shot.Add<ProjectileViewController>();
        (view.onHitEffect, view.onHitGroundEffect) = ("Prefabs/Hits/Hit", "Prefabs/FX/BurnMarkType0");
        // At 12 a second and half a second of life, about 6 particles are visible at once.
        var wake = shot.Sparks(new(Sprites("Paper Dart")) { InWorld = true, Rate = 12, Life = (0.5f, 0.5f), Speed = (0, 0), Size = (0.3f, 0.3f), ColorOverLife = [Color.White.Faded(0.6f), Color.White.Faded(0)] });
        wake.Owner.Add<ProjectileParticleRotationController>();
        return shot;
    }
}
