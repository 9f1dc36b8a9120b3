/*
 * Shows a hall and the hero on it as two mediators under one view: the hall's takes the hits, the
 * hero's makes the attacks. Setup takes the visual profile and the hero's id first, then places
 * the hero and draws the walls. After that each snapshot's customValue tells by its bits whether
 * the hero stands there and whether mana was made, and the hero's status is shared through the
 * game context. The hero is placed anew in each battle and goes back to the pool in DestroyView.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// A guild hall with its hero on the roof, who does the shooting.
public sealed partial class CastleEntityViewController : BaseRangerTroopViewController
{
    /// <summary>
    /// Bits of customValue: 2 means that the hero stands there, 3 that mana was made as well.
    /// </summary>
    private const int HeroStands = 1 << 1, MadeMana = 1;
    private const int TeaMonk = 2;
    private const float HeroScale = 0.95f;
    private const float TrembleSeconds = 0.25f, BeforeTheHall = 0.02f;

    // Pieces of the template
    public SpriteRenderer castleSpriteRenderer = null!, castleShadowSpriteRenderer = null!;
    public CastleViewDecorator? decorator;
    public BehitEffectBlock flash = null!;

    private readonly List<SceneObject> effectWhenHeroOnCastle = [];
    private CastleVisualProfile _castleVisualProfile = null!;
    private CharacterMediator? heroMediator;
    private SceneObject? shieldOnCastle;
    /// <summary>
    /// gainManaFrame is the first frame whose mana may still be shown.
    /// </summary>
    private int heroId, gainManaFrame;
    private bool currnentHeroStatus;
    private double _nextTremble;
    /// <summary>
    /// The colour of the walls before they were marked, null while they are not.
    /// </summary>
    private Color? _unmarked;

    public int HeroId => heroId;

    /// The hero stands on the castle.
    public bool CurrnentHeroStatus => currnentHeroStatus;

    public bool IsShielded => entity is { hasEntityData: true } && HasCC(EVisualEffect.ShieldUp, entity.entityData.value.ccFlag);

    /// Of the hall itself. Snapshots tell of its shield as long as that holds, and only the fire of the last minute gets past it.
    public float HallHealth => entity is not { hasHealth: true } ? 0 : IsShielded ? 1 - GetBurntShare() : entity.health.value;

    private static bool IsLong => BattleSetup.Now.Mode == GameplayMode.LongCastle;
    private static VisualDatabaseManager Visuals => GameSingleton.Instance.VisualDatabaseManager;

    /// <summary>
    /// Null while the castle's entity is missing, disabled or without a view, so callers have to
    /// check.
    /// </summary>
    public static CastleEntityViewController? Of(int team) =>
        Contexts.sharedInstance.game.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(team)) is { isEnabled: true, hasView: true } castle ? castle.view.instance as CastleEntityViewController : null;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        // Set before the base call, because PlaceHero and SetupCastleVisual read it without a
        // check.
        _castleVisualProfile = Visuals.GetCastleVisualProfile(BattleSetup.Now.Mode)!;
        // Frames count from the start again in a new battle; a number left from the last one would
        // hide the mana effect until the frames had caught up.
        gainManaFrame = 0;
        base.InitializeView(contexts, entity);
        if (GameplayModeLocalData.Now.ShowCastleLineCondition()) CreateCastleLine();
        decorator?.Init(entity);
        decorator?.Init(castleSpriteRenderer.Transform);
        // Whoever comes back to a running battle sees the marks of earlier damage at once, without
        // waiting for the next hit.
        if (entity.entityData.value.stoodThere) decorator?.Decorate();
    }

    protected override void InitConfigs()
    {
        if (entity is not { hasEntityData: true }) return;
        var game = GameSingleton.Instance;
        // The card is the hall's own, with its range changed, while the id and the art below are
        // the hero's. That is why sounds other than the deploy sound go by heroId.
        cardConfig = game.CardManager.ModifiRangeOfCastle(game.CardManager.GetCardConfigData(entity.entityData.value.cardId, false));
        heroId = BattleHeroes.Of(IsAlly);
        artConfigData = game.GameConfigManager.GetArtConfigData(heroId);
    }

    public override void SetupRevealData()
    {
        base.SetupRevealData();
        // Halls count as seen from the start, so ProcessReveal shows them revealed even under fog.
        entity!.reveal.value.isSeenPast = true;
    }

    public override void ProcessReveal()
    {
        if (IsSeenPresent || IsSeenPast) characterMediator?.SetRevealedState();
        else characterMediator?.SetNormalRevealState();
    }

    protected override void CreateCharacterMediator()
    {
        base.CreateCharacterMediator();
        // Needs the hall's mediator from the base call, since the hero is added to its children.
        PlaceHero();
        SetupCastleVisual(isDestroyed: false);
    }

    private void PlaceHero()
    {
        heroMediator = contexts.meta.configService.instance.CreateTroopObject(heroId, Owner)?.Get<CharacterMediator>();
        if (heroMediator is null) return;
        heroMediator.Init(entity);
        heroMediator.currentAttackType = EAttackType.StandOnCastleAttack;
        heroMediator.IsActive = true;
        heroMediator.Transform.LocalScale *= HeroScale;
        heroMediator.Transform.LocalPosition = new(_castleVisualProfile.GetHeroVisualOffset(IsAlly), 0);
        heroMediator.heightAboveGround = heroMediator.Transform.LocalPosition.Y + BeforeTheHall;
        characterMediator?.childCharacterMediators.Add(heroMediator);
        if (heroId == TeaMonk) RaiseShield(heroMediator);
        var (hall, heroes) = (entity!.entityData.value, contexts.game.heroStatus.value);
        // Who comes back may find him out on the field.
        if (hall.stoodThere) heroes[hall.teamId] = (hall.customValue & HeroStands) != 0;
        // CheckHeroStatus compares later snapshots with this value, so it must match what is shown
        // now, or the first update would look like a change.
        currnentHeroStatus = heroes[hall.teamId];
        heroMediator.Owner.SetActive(currnentHeroStatus);
    }

    /// Odo's hall has a shield of its own.
    private void RaiseShield(CharacterMediator monk)
    {
        if (monk.Get<Hero2ViewController>() is { } view)
        {
            view.CreateEffects();
            // His halo goes by his place in the order, which he has only now.
            monk.UpdateSortingLayer();
            view.UpdateEffects(GetTroopSide());
        }
        shieldOnCastle = poolService.Spawn("Prefabs/FX/HallShield", Owner, new(0, 0.3f, 0));
        // Hidden until OnUpdate finds the hall shielded.
        shieldOnCastle?.SetActive(false);
    }

    private void SetupCastleVisual(bool isDestroyed)
    {
        castleSpriteRenderer.Sprite = Visuals.GetCastleSprite(BattleSetup.Now.Mode, IsAlly ? CastleSide.Ally : CastleSide.Enemy, isDestroyed);
        castleSpriteRenderer.Transform.LocalPosition = new(_castleVisualProfile.GetCastleVisualOffset(IsAlly), 0);
        castleShadowSpriteRenderer.Sprite = Visuals.GetCastleShadow(BattleSetup.Now.Mode);
        castleShadowSpriteRenderer.Owner.SetActive(GameplayModeLocalData.Now.ShowCastleShadowCondition());
    }

    /// What is left at the end of a lost battle.
    public void SetCastleVisualOnDestroy()
    {
        SetupCastleVisual(isDestroyed: true);
        heroMediator?.Owner.SetActive(false);
    }

    public override void GetRequiredComponents()
    {
        base.GetRequiredComponents();
        // A decorator that the template already holds is kept; it is only looked up when there is
        // none.
        decorator ??= Get<CastleViewDecorator>();
    }

    public override void OnTakeDamage()
    {
        base.OnTakeDamage();
        characterMediator?.PlayBehitOnSelf();
        flash.CastEffect();
        Tremble();
        decorator?.Decorate();
    }

    protected override void ActionOnUpdateData()
    {
        // Comes before the base call because HasCC lets a stun count only while the hero stands
        // there; with the old status, the effects would be judged by where he was before.
        CheckHeroStatus();
        base.ActionOnUpdateData();
        CheckManaStatus();
    }

    /// The shield is over the whole hall, not over its hero alone.
    protected override void CheckEffectState()
    {
        base.CheckEffectState();
        _effectCcController?.HideEffect(EVisualEffect.ShieldUp);
    }

    public override void PlayAffectedEffect()
    {
        base.PlayAffectedEffect();
        // Only the first call before the next update stores the colour. A second one would
        // otherwise store the red shade, and the walls would stay red.
        _unmarked ??= castleSpriteRenderer.Color;
        castleSpriteRenderer.Color = redShadeColor;
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // Each update takes the mark away again, so the red lasts only while PlayAffectedEffect
        // keeps being called.
        if (_unmarked is { } walls) castleSpriteRenderer.Color = walls;
        _unmarked = null;
        shieldOnCastle?.SetActive(IsShielded);
    }

    public override void DestroyView()
    {
        foreach (var effect in effectWhenHeroOnCastle) poolService.Recycle(effect);
        effectWhenHeroOnCastle.Clear();
        decorator?.Clear();
        base.DestroyView();
        // The next battle may bring another hero.
        if (heroMediator is not null) characterMediator?.childCharacterMediators.Remove(heroMediator);
        // The hero and the shield are given back apart from the hall, and the fields are cleared
        // so that a reused view cannot touch objects that now serve elsewhere.
        poolService.Recycle(heroMediator?.Owner);
        poolService.Recycle(shieldOnCastle);
        (heroMediator, shieldOnCastle) = (null, null);
    }

    /// Halls fall when the battle ends.
    protected override void SayFarewell() { }

    private float GetBurntShare()
    {
        var config = gameSingleton.GameConfigManager;
        // The seconds since burning began times the speed: with a start at second 100 and a speed
        // of 0.02, second 125 gives 0.5, and HallHealth of a shielded hall is then 0.5 too. Before
        // the start the product is negative and becomes 0.
        return Math.Clamp((GameTime.GetCurrentTimeSecondByFrameID(contexts.game.gameFrame.value) - config.GetBurndownTime()) * config.ConstantsConfig.Burndownspeed, 0, 1);
    }

    /// Stone feels it too.
    private void Tremble()
    {
        // Hits within 0.25 seconds share one shake, which lasts just as long, so under quick fire
        // the punches do not pile up on the sprite's position.
        if (Time.Now < _nextTremble) return;
        _nextTremble = Time.Now + TrembleSeconds;
        castleSpriteRenderer.Transform.PunchPosition(new(0.04f, 0, 0), TrembleSeconds, 16);
    }

    private void CheckHeroStatus()
    {
        var isOn = (entity!.entityData.value.customValue & HeroStands) != 0;
        if (isOn == currnentHeroStatus) return;
        // No effect while the state is still None, so a hall that is only being set up does not
        // show a deployment.
        if (currentState != CharacterState.None) EffectCasterSystem.Instance.Cast(VFXId.HeroDeployCastle, Position);
        foreach (var effect in effectWhenHeroOnCastle) effect.SetActive(isOn);
        currnentHeroStatus = isOn;
        // The shared status is kept in step, as PlaceHero reads it when it sets up a hall.
        contexts.game.heroStatus.value[entity.entityData.value.teamId] = isOn;
        heroMediator?.Owner.SetActive(isOn);
    }

    /// Once for each snapshot, however often it is applied.
    private void CheckManaStatus()
    {
        if (entity is not { hasEntityData: true } || entity.characterState.value is CharacterState.Retreat or CharacterState.Dead || (entity.entityData.value.customValue & MadeMana) == 0) return;
        var frame = contexts.game.gameFrame.value;
        // Applied at frame 120, the effect sets the number to 121; the same snapshot again finds
        // 121 > 120 and stops, while frame 121 passes.
        if (gainManaFrame > frame) return;
        gainManaFrame = frame + 1;
        var game = GameSingleton.Instance;
        // The frame is noted for both halls, but the gain is shown over the player's own only: the
        // hero's default output times the multiplier of the current phase, so 1 at a multiplier of
        // 2 reads 2.
        if (IsAlly && characterMediator is { } hall)
            GainManaEffect.Show(game.GameConfigManager.GetHeroDefaultManaOutput() * game.GameConfigManager.GetManaOutputProfile(game.CurrentGamePhase).manaMultiplier, hall.GetCharacterPartPos(CharacterPartType.HeadPos));
    }

    private void CreateCastleLine()
    {
        var range = cardConfig?.Buildablerange ?? 0;
        // The line lies towards the middle of the field from either side: with a range of 6, an
        // own hall at -10 gets it at -4 and the enemy's at 10 gets it at 4. Without a card the
        // range is 0 and the line runs through the hall itself.
        var y = entity!.transform.position.Y + (IsAlly ? range : -range);
        var line = contexts.game.CreateEntity();
        line.AddCastleLine(entity.entityData.value.teamId, [new(-BattleConfigs.OFFSET_X, y), new(BattleConfigs.OFFSET_X, y)]);
        line.AddTransform(Vector3.Zero, Vector3.One, false);
        line.AddAsset(AssetType.VisualFx, (int)VFXId.CastleLine);
    }
}
