/*
 * Follows the unit's customValue through wind-up, dash and cut. OnUpdate compares it with the
 * flags chargeDash and dash, so that each step starts and ends once and not every frame.
 * Hero3ViewStateSet supplies a chase state that reads the same flags and keeps still during both
 * steps.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Silk: she winds up, is gone, and stands behind her blade where it cut.
public class Hero3ViewController : BaseTroopMeleeViewController
{
    /// <summary>
    /// Values of customValue; with any other she is neither winding up nor dashing.
    /// </summary>
    private const int Charging = 1, Dashing = 2;

    // Pieces of the template
    public TrailRenderer? _dashTrailRenderer;

    private Vector3 targetPositionCache;

    public bool chargeDash { get; private set; }
    public bool dash { get; private set; }

    /// <summary>
    /// Null while the figure has no controller of this kind; the steps then go on without their
    /// movements.
    /// </summary>
    private Hero3AnimationController? Moves => characterMediator?.animationController as Hero3AnimationController;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        chargeDash = dash = false;
        _dashTrailRenderer?.Emits = false;
        base.InitializeView(contexts, entity);
    }

    public override void OnStartDeploy() => HideWithUnit(poolService.Spawn("Prefabs/FX/SilkArrives", null, Position));

    protected override TroopViewStateSet GetViewStateSet() => new Hero3ViewStateSet(this);

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (entity is not { hasEntityData: true } || entity.characterState.value == CharacterState.Deploy) return;
        // For values 0, 1, 1, 2, 2, 0 the first 1 plays the wind-up, the first 2 starts the dash
        // and the last 0 ends it.
        var step = entity.entityData.value.customValue;
        if (step == Dashing)
        {
            chargeDash = false;
            if (!dash) StartDash();
            return;
        }
        // FaceEnemy comes first because it turns her, and the movement is played with the new
        // flip. It is tried only on the first frame of the wind-up, as chargeDash is set below
        // even without an enemy.
        if (step == Charging && !chargeDash && FaceEnemy() is not null) Moves?.PlayAnimationChargeDash(GetTroopSide(), entity.isCharacterFlipX);
        chargeDash = step == Charging;
        if (dash) EndDash();
    }

    private void StartDash()
    {
        dash = true;
        _dashTrailRenderer?.Emits = true;
        if (FaceEnemy() is not { } enemy) return;
        // Kept because EndDash needs the place later, when the enemy may have moved or gone.
        targetPositionCache = GetHitPlace(enemy);
        Moves?.PlayAnimationDash(GetTroopSide(), entity!.isCharacterFlipX);
    }

    private void EndDash()
    {
        dash = false;
        _dashTrailRenderer?.Emits = false;
        poolService.Spawn("Prefabs/HixFx/Hero3_Skill_Hit", null, targetPositionCache);
        PlaySFX(TroopSoundId.SpecialAction);
    }

    /// <summary>
    /// Writes the new side and flip into the unit itself, not only into the view. Returns null, and
    /// turns nothing, if the enemy is missing or lacks a part needed here.
    /// </summary>
    private GameEntity? FaceEnemy()
    {
        if (contexts.game.GetEntityWithEntityUID(entity!.entityData.value.enemyId) is not { hasTransform: true, hasEntityData: true, hasView: true, hasTroopView: true } enemy) return null;
        var way = GameTools.PlaceFor(entity.transform.Place, enemy) - entity.transform.Place;
        // Normalizing a zero vector would give NaN, so standing on the very spot yields a zero
        // direction.
        var direction = way == default ? default : Vector2.Normalize(way);
        entity.characterSide.value = GameTools.GetSideByDirection(direction, entity.characterSide.value);
        entity.isCharacterFlipX = GameTools.IsFlipX(direction, entity.isCharacterFlipX);
        return enemy;
    }
}

public sealed class Hero3ViewStateSet(Hero3ViewController silk) : TroopViewStateSet(silk)
{
    /// <summary>
    /// Only the approach is replaced; all other states come from the base set.
    /// </summary>
    public override BaseTroopViewState? CreateState(CharacterState state) => state == CharacterState.ApproachingEnemy ? new Hero3ViewChaseState(silk) : base.CreateState(state);
}

/// While she dashes nobody tells her to walk.
public sealed class Hero3ViewChaseState(Hero3ViewController silk) : BaseTroopViewState(silk)
{
    public override void OnUpdate()
    {
        // The wind-up counts as well, so the base update resumes only when both flags are down.
        if (silk is { dash: false, chargeDash: false }) base.OnUpdate();
    }

    protected override TroopState GetStateAnimId() => TroopState.Run;
}
