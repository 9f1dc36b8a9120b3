/*
 * Keeps a halo and an aura on the hero and shows his healing pulse and thrown tea. Both objects
 * are spawned at first need and then only switched on and off, so a later InitializeView finds
 * them again. OnUpdate sorts the halo after the base has run, then asks the SpecialMove whether a
 * pulse is due.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Odo: a halo behind him, an aura below him, and his tea for everybody near.
public sealed class Hero2ViewController : BaseRangerTroopViewController
{
    private const int Row = 602;

    private readonly SpecialMove pulse = new(rest: 0.9f);
    private SceneObject? backEffectObject, healingAura;
    private Renderer? backEffect;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        pulse.Begin();
        CreateEffects();
        healingAura ??= poolService.Spawn("Prefabs/FX/TeaAura", Owner, Vector3.Zero);
        healingAura?.SetActive(true);
        HideWithUnit(Owner);
    }

    public override void OnStartDeploy() => EffectCasterSystem.Instance.Cast(VFXId.HeroDeployMonk, Position, FogLayer);

    /// The castle asks for them too, where he only stands.
    public void CreateEffects()
    {
        // The castle can call this without InitializeView, so the mediator is fetched here if it
        // is still missing.
        characterMediator ??= Get<CharacterMediator>();
        backEffectObject ??= Pool.Spawn("Prefabs/FX/OdosHalo", Owner, new(0, 0.5f, 0));
        backEffect ??= backEffectObject?.GetInChildren<Renderer>();
        backEffectObject?.SetActive(true);
    }

    /// The halo is behind him, whichever way he looks.
    public void UpdateEffects(CharacterSide side)
    {
        // The body's order changes as he moves, so this must be repeated. With the body at 500 the
        // halo gets 501 when his back is seen, since it then lies nearer to us, and 499 otherwise.
        if (backEffect is not null && characterMediator?.renderers.FirstOrDefault() is { } body) backEffect.Order = body.Order + (side == CharacterSide.Back ? 1 : -1);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        UpdateEffects(GetTroopSide());
        if (pulse.IsMadeNow(entity, dt)) HealFriends();
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        Show(isActive);
    }

    public override void OnActionMoment()
    {
        base.OnActionMoment();
        // Turns the tea the way he looks, in degrees: 180 for the back, 90 or -90 for the side
        // depending on the flip, 0 for the rest.
        var angle = GetTroopSide() switch
        {
            CharacterSide.Back => 180,
            CharacterSide.Side => entity!.isCharacterFlipX ? -90 : 90,
            _ => 0,
        };
        poolService.Spawn("Prefabs/FX/TeaThrown", null, GetProjectileStartPosition(), new(0, 0, angle));
    }

    public override void DestroyView()
    {
        Show(false);
        base.DestroyView();
    }

    private void HealFriends()
    {
        var radius = (int)gameSingleton.GameConfigManager.GetSkillSpellValue(Row, SkillValueType.Radius, BattleConfigs.FullLevel);
        // Only the effect is cast here; no health changes. OfType drops views that are not troop
        // views, and each effect takes the fog layer of the friend it lies on.
        foreach (var friend in GameTools.GetBaseViewControllersInRange(entity!.entityData.value.teamId, Position.AsVector2(), radius, TroopType.Hero, TroopType.Troop).OfType<BaseTroopViewController>())
            EffectCasterSystem.Instance.Cast(VFXId.HealingFxOnTroop, friend.Position, friend.FogLayer);
    }

    private void Show(bool isShown)
    {
        // Either object may be missing, as this can run before they are spawned.
        backEffectObject?.SetActive(isShown);
        healingAura?.SetActive(isShown);
    }
}
