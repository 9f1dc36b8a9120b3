/*
 * Shows a glass ball that grows with the time since the last throw, and throws when the entity's
 * customValue asks for it. OnUpdate drives both: it adds to the charge, calls StartThrow on the
 * signal, and redraws the ball. StartThrow plays the attack and leaves the release to
 * CustomActionMoment, which sends the projectile and sets the charge back to 0. The usual attack
 * entry points are overridden with empty bodies, so that a throw comes from the signal alone.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// The glassblower: a ball of hot glass grows at his pipe. When the simulation calls, he throws it and begins the next.
public sealed class Troop1030ViewController : BaseRangerTroopViewController
{
    private const int Throws = 1;
    private const float ShortestFlight = 0.3f, Lock = 2, SmallBall = 1, FullBall = 2.3f;

    private SceneObject? previewBullet;
    private List<Renderer> glass = [];
    private float chargeDuration, charge, timeTrackingCustomFlag;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        // ShowBall divides by this, so it must stay above 0.
        chargeDuration = Math.Max(0.1f, SkillValue(SkillValueType.Duration));
        charge = timeTrackingCustomFlag = 0;
        previewBullet = poolService.Spawn("Prefabs/FX/GrowingGlass", Owner);
        HideWithUnit(previewBullet);
        glass = previewBullet?.GetAllInChildren<Renderer>() ?? [];
        ShowBall();
    }

    public override void DestroyView()
    {
        poolService.Recycle(previewBullet);
        previewBullet = null;
        base.DestroyView();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // The lock runs down in every state, also while he is controlled.
        if (timeTrackingCustomFlag > 0) timeTrackingCustomFlag -= dt;
        switch (entity!.characterState.value)
        {
            // While he deploys he neither charges nor throws.
            case CharacterState.Deploy: break;
            // Cold glass has to be blown anew.
            case CharacterState.UnderControlled:
                charge = 0;
                StopRoutines();
                break;
            case CharacterState.Retreat:
                // Unlike under control, the charge stays, so the ball keeps its size.
                StopRoutines();
                break;
            default:
                charge += dt;
                // The signal can still stand in the frames after a throw began; the lock of 2
                // seconds keeps it from starting another at once.
                if (entity.entityData.value.customValue == Throws && !IsOver && timeTrackingCustomFlag <= 0) StartThrow();
                break;
        }
        ShowBall();
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        previewBullet?.SetActive(isActive);
    }

    /// He has no other attack.
    public override void OnStartAttack(float speed) { }

    public override void OnActionMoment() { }

    private void StartThrow()
    {
        timeTrackingCustomFlag = Lock;
        // It has to be the base method, as the override here does nothing.
        base.OnStartAttack(1);
        // He may turn to somebody else before he lets go.
        var victim = entity!.entityData.value.enemyId;
        CallAfter(artConfigData?.Actionmoment ?? 0, () => CustomActionMoment(victim));
    }

    private void CustomActionMoment(int victim)
    {
        enemy = contexts.game.GetEntityWithEntityUID(victim);
        // If the victim is gone by now, nothing is thrown and the charge is kept.
        if (enemy is not { hasView: true, hasTroopView: true } target) return;
        enemyPos = GetHitPlace(target);
        var from = GetProjectileStartPosition();
        // Distance 2 at speed 5 takes 0.4 seconds; distance 1 would take 0.2 and is raised to 0.3.
        var travel = Math.Max(ShortestFlight, Vector3.Distance(enemyPos, from) / Math.Max(1, cardConfig?.Projectilespeed ?? 0));
        CreateBehit(travel);
        CreateProjectile(from, enemyPos.AsVector2(), travel, 0);
        OnAttack();
        charge = 0;
    }

    protected override Vector3 GetProjectileStartPosition() => Position + GetPipeEnd();

    private void ShowBall()
    {
        if (previewBullet is null) return;
        // Whoever walks away from the viewer has it before him.
        var order = Renderer.OrderAt(Position.Y) + (GetTroopSide() == CharacterSide.Back ? -1 : 1);
        foreach (var part in glass) part.Order = order;
        previewBullet.Transform.LocalPosition = GetPipeEnd();
        // Half charged gives 1.65, fully charged 2.3, and waiting longer adds nothing.
        previewBullet.Transform.LocalScale = new(SmallBall + (FullBall - SmallBall) * Math.Min(1, charge / chargeDuration));
    }

    /// <summary>
    /// Both the drawn ball and the start of the projectile use this point, so the throw begins
    /// where the ball was seen. Change them together.
    /// </summary>
    private Vector3 GetPipeEnd() => GetTroopSide() switch
    {
        CharacterSide.Front => new(0.14f, 0.19f, 0),
        CharacterSide.Back => new(0.13f, 0.46f, 0),
        _ => new(entity!.isCharacterFlipX ? -0.4f : 0.4f, 0.13f, 0),
    };
}
