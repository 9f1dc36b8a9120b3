/*
 * Shows a building that attacks with a lasting beam in place of single missiles. Each frame
 * OnUpdate either shines on the current enemy or darkens, and every half second it reads the
 * energy left. The base class's hooks for projectile, attack start and attack sound are
 * overridden, so that beam and hum tell of the attack instead. litUid holds the enemy under the
 * beam, 0 for none, and decides when heat and sound start anew.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The lighthouse: its beam swells while it stays on one target. When its lamp has burned down, it is a dark tower.
public sealed class Troop1023ViewController : BaseRangerTroopViewController
{
    private const float updateStep = 0.5f;

    private readonly HeldSound hum = new();
    private LazerController? lazerController;
    private EnergyBarController? energyBar;
    private float energy, updateTimeTracking, heat, heatDuration;
    private int litUid;

    private bool IsLit => energy > 0 && !IsOver && entity!.characterState.value == CharacterState.Attack;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        (energy, updateTimeTracking, heat, litUid) = (1, 0, 0, 0);
        // Never below 0.1, as Shine divides by it.
        heatDuration = Math.Max(0.1f, SkillValue(SkillValueType.Duration));
        lazerController = poolService.Spawn<LazerController>("Prefabs/FX/LighthouseBeam");
        lazerController?.ShowFireLine(false);
        if (!BarPlace.IsUsed) return;
        energyBar = poolService.Spawn<EnergyBarController>("Prefabs/FX/EnergyBar");
        energyBar?.Init(getHpBarType(), Transform, new(GetHpBarOffset().X, GetHpBarOffset().Y), IsAlly);
        energyBar?.OnChange(0);
    }

    public override void DestroyView()
    {
        // Darken hides the beam and stops the hum, so it must run while the controller is still
        // held.
        Darken();
        poolService.Recycle(lazerController?.Owner);
        energyBar?.ReturnPool();
        (lazerController, energyBar) = (null, null);
        base.DestroyView();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (IsLit) Shine(dt);
        else Darken();
        // Energy is no longer read once it has reached zero, so a burned-out lamp stays dark until
        // the view is initialized again.
        if (energy > 0 && entity!.characterState.value is not (CharacterState.Deploy or CharacterState.None)) FollowEnergy(dt);
    }

    /// The beam is the movement.
    public override void OnStartAttack(float speed) { }

    public override void OnActionMoment()
    {
        if (energy > 0) base.OnActionMoment();
    }

    /// One long note in place of five a second.
    protected override void OnAttack() => StepOutOfFog();

    /// <summary>
    /// The hit has no delay, because a beam has no flight time.
    /// </summary>
    protected override void CreateBehit(float projectileTravelTime) => contexts.game.CreateEntity().AddBeHit([entity!.entityData.value.enemyId], 0);

    /// The beam is there already.
    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed) { }

    private void Shine(float dt)
    {
        var uid = entity!.entityData.value.enemyId;
        // An enemy that is gone, or has no view yet, cannot be aimed at, and the heat built up on
        // it is lost.
        if (contexts.game.GetEntityWithEntityUID(uid) is not { hasView: true, hasTroopView: true } target)
        {
            Darken();
            return;
        }
        if (uid != litUid)
        {
            (litUid, heat) = (uid, 0);
            hum.Hold(PlaySFX(TroopSoundId.Attack));
        }
        // With a duration of 4 seconds the heat is 0.25 after one second and 1 after four, and
        // stays there as long as the target does.
        heat = Math.Min(1, heat + dt / heatDuration);
        lazerController?.ShowFireLine(true);
        lazerController?.InitFireLine(GetCharacterPartPosition(CharacterPartType.HeadPos), GetHitPlace(target), heat);
    }

    private void Darken()
    {
        // Called in each unlit frame; 0 means that it is dark already. Otherwise the heat is lost,
        // so even the same target has to be heated from zero again.
        if (litUid == 0) return;
        (litUid, heat) = (0, 0);
        lazerController?.ShowFireLine(false);
        hum.Stop();
    }

    private void FollowEnergy(float dt)
    {
        updateTimeTracking += dt;
        if (updateTimeTracking < updateStep) return;
        updateTimeTracking = 0;
        // The snapshot gives percent: 40 becomes 0.4.
        energy = entity!.entityData.value.customValue / 100f;
        energyBar?.OnChange(energy);
        if (energy > 0) return;
        Darken();
        GetAnimatorController()?.PlayAndLock("OutOfSummon");
    }
}
