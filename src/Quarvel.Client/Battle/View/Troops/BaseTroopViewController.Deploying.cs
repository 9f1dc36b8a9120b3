/*
 * Creates and removes what accompanies a unit: its health bar, the build progress, the circle of
 * buildable land and the hero's light. The health bar is an entity of its own that follows the
 * unit by its id. The circle and the light are pooled objects held in fields, where null means
 * there is none. `DestroyView` gives them back, so anything added here needs its removal there as
 * well.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What a unit brings with it when it comes.
public partial class BaseTroopViewController
{
    private const float AurelsOwnHeight = 0.966f;

    /// Of this life; gone when the unit is.
    protected GameEntity? healthBar;

    private Hero5FXController? heroBuffFX;
    private GlowingCircle? viewRange;

    /// How it comes, for all to see.
    public virtual void OnStartDeploy() { }

    public virtual void OnDeployComplete()
    {
        GetCharacterMediator()?.OnDeployComplete();
        if (BattleHeroes.MakeBetter(cardConfig, IsAlly)) ShowHeroBuff();
    }

    /// <summary>
    /// Needs the entity and the figure to be set up: level, bar type, place and offset are read
    /// from them once, here.
    /// </summary>
    public virtual void CreateHealthBar()
    {
        var bar = healthBar = contexts.game.CreateEntity();
        var uid = entity!.entityUID.entityUID;
        bar.AddHealthBar(GetLevel(), getHpBarType());
        bar.AddAsset(AssetType.VisualFx, (int)GetHpBarVisual());
        bar.AddTransform(GetCharacterPartPosition(CharacterPartType.HeadPos), Vector3.One, false);
        bar.AddFollowTarget(uid, GetHpBarOffset());
    }

    protected virtual VFXId GetHpBarVisual() => VFXId.HealthBar_Troop;
    protected virtual Vector3 GetHpBarOffset() => GetCharacterMediator()?.GetHealthBarLocalPosition() ?? default;
    protected virtual HpBarType getHpBarType() => GetCharacterMediator()?.hpBarType ?? HpBarType.Troop_Medium;

    public void RemoveBuildProgressEffectImmediately()
    {
        towerBuildProgress?.Clear();
        towerBuildProgress = null;
        if (IsAlly) ExtrapolateViewSystem.Existing?.RemoveDeployFXsImmediately(entity!.entityUID.entityUID);
    }

    /// The land on which its owner may build now.
    public void ShowViewRange()
    {
        // An earlier circle has to go first, or the field would lose it while the boundary still
        // lists it.
        HideViewRange();
        if (EffectCasterSystem.Instance.GetEffect(VFXId.ViewRange)?.Get<GlowingCircle>() is not { } circle) return;
        // Placed and sized before the boundary gets to know it.
        circle.Transform.Position = Position;
        circle.Init(cardConfig?.Buildablerange ?? 0);
        PlaygroundManager.Instance.LightningBoundary.AddToListRange(circle);
        viewRange = circle;
    }

    private void HideViewRange()
    {
        if (viewRange is not { } circle) return;
        // Off the list before it returns to the pool, so that the boundary doesn't hold a circle
        // somebody else may be using.
        PlaygroundManager.Existing?.LightningBoundary.RemoveFromListRange(circle);
        circle.ReturnPool();
        viewRange = null;
    }

    private void ShowHeroBuff()
    {
        // The figure is checked first, so no light is taken from the pool for a unit that has none
        // to light.
        if (GetCharacterMediator() is not { } figure || Pool.Spawn("Prefabs/FX/Hero5_fx", Owner, Vector3.Zero)?.Get<Hero5FXController>() is not { } light) return;
        heroBuffFX = light;
        HideWithUnit(light.Owner);
        light.troopSpriteRenderer = figure.renderers.FirstOrDefault();
        light.ScaleParticleSize(figure.GetScaleHeroBuffEffect(AurelsOwnHeight));
    }

    private void RemoveHeroBuff()
    {
        Pool.Recycle(heroBuffFX?.Owner);
        heroBuffFX = null;
    }
}
