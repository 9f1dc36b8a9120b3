/*
 * Spawns the battle's passing effects for other code and reacts to three messages itself. The
 * player's own spells and hero skills are shown from OnPlayerInput, as soon as they are played,
 * and those of others from OnSkillCast, when they reach the field. Nearly all pictures come from
 * the pool by way of GetEffect or Cast, which give null when there is no such effect. An entity
 * made in OnStart listens for the game state, whose end is played in the other half of the class.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// A skill or spell came to the field; its view tells.
public readonly record struct SkillCastEvent(GameEntity Entity, float Duration);

/// The number of somebody's companions changed: its bar flashes.
public readonly record struct OnCastEffectChangeHealthbar(int targetUID);

/// Casts the battle's effects, and plays its end.
public sealed partial class EffectCasterSystem : LocalSingleton<EffectCasterSystem>, IGameStateListener
{
    /// <summary>
    /// Cards that the two handlers below treat apart from the rest.
    /// </summary>
    private const int FlyingRibbon = 503, FoxWhistle = 501, TeaTime = 502, SnowGlobe = 1026;
    private const int ManaDrops = 5;

    /// How far from its middle one pair of feet stands.
    public const float AroundOne = 0.28f;

    // Where the castles stand
    public Vector3 playerCampPos = new(0, -3.1f, 0), opponentCampPos = new(0, 4.5f, 0);

    private readonly Bag _disposable = new();
    private GameContext game = null!;
    private GameEntity? entity;

    private static GameSingleton Game => GameSingleton.Instance;

    protected override void OnStart()
    {
        game = Contexts.sharedInstance.game;
        // The entity exists only to carry the listener, so OnGameState is called when the state
        // changes.
        entity = game.CreateEntity();
        entity.AddGameStateListener(this);
        MessageBus.Subscribe<InputFilterData>(OnPlayerInput).AddTo(_disposable);
        MessageBus.Subscribe<SkillCastEvent>(OnSkillCast).AddTo(_disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => Leave()).AddTo(_disposable);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _disposable.Dispose();
        // Leave may have run before, when the scene was pushed back; it can be called twice
        // without harm.
        Leave();
    }

    private void Leave()
    {
        StopRoutines();
        // An entity that is already gone must not be destroyed again, so it is checked first and
        // then forgotten.
        if (entity is { isEnabled: true }) entity.Destroy();
        entity = null;
    }

    public Vector3 GetCampPos(bool isAlly) => isAlly ? playerCampPos : opponentCampPos;

    /// <summary>
    /// The effect appears without a set place, so callers position it themselves, and nothing here
    /// takes it back.
    /// </summary>
    public SceneObject? GetEffect(VFXId id) => Game.VisualDatabaseManager.GetVFX(id) is { } effect ? Pool.Spawn(effect.Prefab) : null;

    /// `haveDuration`: It goes by itself; otherwise whoever cast it takes it back.
    public SceneObject? Cast(VFXId id, Vector3 position, bool haveDuration = false, SceneObject? parent = null)
    {
        // Fails with null either when the id has no effect or when the pool gives no object.
        if (Game.VisualDatabaseManager.GetVFX(id) is not { } effect || Pool.Spawn(effect.Prefab, null, position) is not { } picture) return null;
        if (parent is not null) picture.SetParent(parent);
        // The time comes from the effect's own data, not from the caller.
        if (haveDuration) Pool.Recycle(picture, effect.lifeTime);
        return picture;
    }

    public SceneObject? Cast(VFXId id, Vector3 position, int layer)
    {
        var picture = Cast(id, position, false, null);
        picture?.SetLayer(layer);
        return picture;
    }

    public void CastEffectChangeHealthbar(int targetUID) => MessageBus.Publish(new OnCastEffectChangeHealthbar(targetUID));

    public void BurnBothBaseCamp()
    {
        // Cast without a duration, so Cast does not schedule the fires to be taken back.
        Cast(VFXId.BurningObject, playerCampPos);
        Cast(VFXId.BurningObject, opponentCampPos);
    }

    public DeployUnitProgressBar? CreateDeployProgressBar(bool isAlly, Vector2 inputPosition, float fillTime, bool isAlwaysShow, int troopUID, float reach = AroundOne)
    {
        if (GetEffect(VFXId.DeployUnit)?.Get<DeployUnitProgressBar>() is not { } bar) return null;
        bar.Transform.Position = new(inputPosition, 0);
        bar.Init(isAlly, isAlly ? GameplayGeneralVariables.COLOR_DEPLOY_ALLY : GameplayGeneralVariables.COLOR_DEPLOY_ENEMY, fillTime, isAlwaysShow, troopUID, reach);
        return bar;
    }

    /// Shows how far a skill reaches.
    public void CastSkillRange(int teamID, float range, Vector2 position, float duration)
    {
        if (GetEffect(Game.IsMyTeam(teamID) ? VFXId.SkillRangePreview_Ally : VFXId.SkillRangePreview_Enemy)?.Get<EffectScaleChildren>() is not { } ring) return;
        ring.Transform.Position = new(position, 0);
        // The height is multiplied by its own factor, which turns the circle into the ellipse it
        // makes on the tilted field.
        ring.Init(new(range, range * BattleConfigs.Cir2EllipseScaleValue, range));
        ring.EndOfEffect(duration);
    }

    /// A hole in the fog, for a while.
    public void CreateTemporaryDefog(Vector3 position, float radius, float duration)
    {
        if (BattleSetup.Now.Mode == GameplayMode.LongCastle) return;
        // Two entities work together: this one is the visible hole, at the depth of the fog, and
        // the second reveals the area in the game. Both get the same radius and duration so that
        // picture and effect agree.
        var hole = game.CreateEntity();
        hole.AddAsset(AssetType.VisualFx, (int)VFXId.DefogAreaObj);
        hole.AddTransform(position with { Z = GameplayGeneralVariables.FOW_Z_POSITION }, new(radius), false);
        hole.AddAutoDestroy(duration);
        game.CreateEntity().AddTempRevealAnArea(radius, position.AsVector2(), duration);
    }

    /// A broken lantern pays whoever broke it.
    public void CreateManaDropSequence(Vector3 currentPosition, int teamID)
    {
        for (var i = 0; i < ManaDrops; i++)
        {
            // A drop that cannot be made is skipped, and the others still come.
            if (GetEffect(VFXId.ManaDropOnBattlefield) is not { } drop) continue;
            var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
            // Drops are spread evenly over a disc of radius 0.5. The square root does that: a
            // random 0.25 gives half the radius, so a quarter of the drops fall in the inner half,
            // which is a quarter of the area.
            drop.Transform.Position = new Vector3(currentPosition.X, currentPosition.Y, 0) + new Vector3(cos, sin, 0) * (0.5f * MathF.Sqrt(Random.Shared.NextSingle()));
            drop.Get<ManaDropOnBattlefield>()?.Init(Transform.Position, GetCampPos(Game.IsMyTeam(teamID)));
        }
    }

    /// Somebody says something on the field itself.
    public void CreateMessageObject(bool isAlly, int emojiID, Vector2 startPos, Vector2 targetPos) =>
        Pool.Spawn(Game.VisualDatabaseManager.GetChatMessageObjectWorldspace())?.Get<ChatMessageObjectWorldspace>()?.Init(isAlly, emojiID, startPos, targetPos);

    private void OnPlayerInput(InputFilterData input)
    {
        if (input.troopType is not (TroopType.Spell or TroopType.HeroSkill) || input.troopIdSelecting == FlyingRibbon) return;
        var card = input.troopIdSelecting;
        // The radius follows the player's level of the spell, but the lifetime is read without a
        // level and so at FullLevel.
        var (radius, lifeTime) = (SkillValue(card, SkillValueType.Radius, GameplayModeLocalData.Now.GetSpellLevel(card)), SkillValue(card, SkillValueType.LifeTime));
        // These bring a ring of their own.
        var shown = card is FoxWhistle or TeaTime or SnowGlobe ? 1 : lifeTime;
        // The hole in the fog can be larger than the ring: a hero skill of radius 1.2 opens 1.5,
        // and a spell uses its Defogrange, or its radius when it has none. It lasts the full
        // lifetime even where the ring goes after a second.
        var lifted = input.troopType == TroopType.HeroSkill ? radius + 0.3f : Game.CardManager.GetCardConfigData(card)?.Defogrange ?? radius;
        CreateTemporaryDefog(new(input.keyUpPosition, 0), lifted, lifeTime);
        CastSkillRange(input.teamId, radius, input.keyUpPosition, shown);
    }

    /// Our own were shown when they were played.
    private void OnSkillCast(SkillCastEvent cast)
    {
        var data = cast.Entity.entityData.value;
        // Without this check one's own ring would be drawn twice, once at the input and once here.
        if (Game.IsMyTeam(data.teamId) || data.cardId == FlyingRibbon) return;
        CastSkillRange(data.teamId, SkillValue(data.cardId, SkillValueType.Radius, data.cardLevel), cast.Entity.transform.Place, cast.Duration);
    }

    /// <summary>
    /// Callers that leave out the level get the value at FullLevel.
    /// </summary>
    private static float SkillValue(int card, SkillValueType type, int level = BattleConfigs.FullLevel) => Game.GameConfigManager.GetSkillSpellValue(card, type, level);
}
