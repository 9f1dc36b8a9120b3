using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What the unit sees, and who sees it.
public partial class BaseTroopViewController
{
    private const float SeenAround = 1.5f;

    public override void SetupRevealData()
    {
        var reveal = new EntityRevealData { defogOffset = cardConfig?.Defogoffset ?? 0 };
        entity!.AddReveal(reveal);
        entity.AddFogOfWar(cardConfig?.Defogrange ?? 0);
        if (IsAlly) entity.isAllyTroop = true;
        else entity.isHiddenTroop = true;
        entity.isStaticTroop = cardConfig?.TROOPTYPE is TroopType.Tower or TroopType.Castle;
        reveal.isSeenPast = IsAlly || (BattleSetup.Now.HasFog && ShadowFogSystem.IsInSight(contexts.game, entity));
        entity.ReplaceVisible(reveal.isSeenPast);
        entity.AddVisibleListener(this);
    }

    public void OnVisible(GameEntity entity, bool value) => _effectCcController?.SetRevealState(IsAlly || IsSeenPresent);

    public override void ProcessReveal()
    {
        if (IsSeenPresent || (IsSeenPast && entity!.isStaticTroop)) GetCharacterMediator()?.SetRevealedState();
        else GetCharacterMediator()?.SetNormalRevealState();
        HideWithUnit(towerBuildProgress?.Owner);
    }

    /// Above the fog or below it. What belongs to the unit goes there, too: it must not give it away.
    public int FogLayer => GetCharacterMediator()?.GetRendererLayerID() ?? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER;

    protected void HideWithUnit(SceneObject? thing) => thing?.SetLayer(FogLayer);

    /// A hole in the fog.
    /// `lifeTime`: 0 for as long as the unit lives; then it is as wide as the unit sees.
    /// `range`: 0 for just the unit itself.
    public virtual void CreateDefog(bool followTarget, float lifeTime, float range)
    {
        if (!BattleSetup.Now.HasFog) return;
        var size = cardConfig?.Defogrange ?? 0;
        var hole = contexts.game.CreateEntity();
        hole.AddAsset(AssetType.VisualFx, (int)VFXId.DefogAreaObj);
        if (followTarget) hole.AddFollowTarget(entity!.entityUID.entityUID, new(0, 0, GameplayGeneralVariables.FOW_Z_POSITION));
        if (lifeTime > 0)
        {
            hole.AddAutoDestroy(lifeTime);
            size = (range > 0 ? range : (cardConfig?.Collisionradius ?? 0) * SeenAround) * gameSingleton.GameConfigManager.GetTemporaryDefogRatio();
            contexts.game.CreateEntity().AddTempRevealAnArea(size, Position.AsVector2(), lifeTime);
        }
        hole.AddTransform(Position with { Z = GameplayGeneralVariables.FOW_Z_POSITION }, new(size, size * BattleConfigs.Cir2EllipseScaleValue, size), false);
    }
}
