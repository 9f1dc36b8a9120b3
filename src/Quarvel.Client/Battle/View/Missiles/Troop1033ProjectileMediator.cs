/*
 * Lets a straight-flying card hide the hero or troop it hits and show it again later.
 * PlayBehitOnTarget switches the view off and sets a timer, and Reappear switches it on once the
 * same unit is still there and no longer being moved. The timers are entities in the game context,
 * so they don't depend on further updates of the missile.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The magician's card: whom it hits is elsewhere for a while.
public sealed class Troop1033ProjectileMediator : StraightProjectileMediator
{
    private const int Magician = 1033;
    private const float Longer = 0.25f, Glance = 0.02f;

    private readonly float teleportDuration;
    private readonly int targetUid;

    public Troop1033ProjectileMediator(ProjectileMediatorData projData, bool createProjEntity) : base(projData, createProjEntity)
    {
        // A skill duration of 2 hides the target for 2.25 seconds.
        teleportDuration = GameSingleton.Instance.GameConfigManager.GetSkillSpellValue(Magician, SkillValueType.Duration, 1) + Longer;
        // Remembered at launch, so that Reappear can tell whether the entity still stands for the
        // same unit.
        targetUid = targetEntity is { isEnabled: true, hasEntityUID: true } ? targetEntity.entityUID.entityUID : 0;
    }

    protected override void PlayBehitOnTarget()
    {
        base.PlayBehitOnTarget();
        // Targets of other types, or without a living view, get just the ordinary hit.
        if (targetEntity is not { isEnabled: true, hasTroopView: true, hasView: true } target || target.troopView.instance.GetTroopType() is not (TroopType.Hero or TroopType.Troop)) return;
        target.view.instance.Active = false;
        PlayEffect(target.view.instance.BodyPosition);
        ReappearIn(teleportDuration);
    }

    private void ReappearIn(float seconds) => Contexts.sharedInstance.game.CreateEntity().AddTimerAction(seconds, Reappear);

    private void Reappear()
    {
        // If the unit is gone or the entity now carries another id, the timer ends here without
        // touching any view.
        if (targetEntity is not { isEnabled: true, hasEntityUID: true, hasView: true } target || target.entityUID.entityUID != targetUid) return;
        // Nobody sees him slide to where he will stand.
        if (IsOnHisWay(target))
        {
            // Asks again every 0.02 seconds until IsOnHisWay no longer holds, so he may stay
            // hidden beyond teleportDuration.
            ReappearIn(Glance);
            return;
        }
        PlayEffect(target.view.instance.BodyPosition);
        target.view.instance.Active = true;
    }

    /// Held by nothing that shows; the last snapshot of a battle stays.
    private static bool IsOnHisWay(GameEntity target) =>
        Contexts.sharedInstance.game.gameState.value == GameState.Playing && target.characterState.value == CharacterState.UnderControlled
        && target.view.instance is BaseTroopViewController { StatusEffects: { } effects } && effects.GetHardCcId() == TroopState.None;

    private static void PlayEffect(Vector3 at) => Pool.Spawn("Prefabs/FX/1033_teleport_fx", null, at);
}
