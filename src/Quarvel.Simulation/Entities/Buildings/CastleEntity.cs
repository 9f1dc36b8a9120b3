/*
 * Runs a side's castle as a mana payer that shoots while the hero stands on it. Init builds the
 * shapes, state machine and attack module through the base class; OnDeployComplete then subscribes
 * to the hero events that switch isHeroStandOnCastle. Update, CustomAttackBehavior, OnDealdam and
 * CastleAttackState read that flag. In long-castle mode the shapes are bands, and a position asked
 * for with a reference point slides along the castle to face it.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Pays its side's mana and carries the hero, who shoots from it while not on the field. When it falls the battle is over.
public class CastleEntity : GenerateManaEntity
{
    /// <summary>
    /// A bit number, not a mask: setting it adds 2 to the custom value.
    /// </summary>
    private const int HeroStandsHere = 1;

    private int heroId;

    public bool isHeroStandOnCastle { get; private set; }

    /// The unit id of the hero while it is on the field, else −1.
    public int currentHeroUid { get; private set; } = -1;

    public int HeroId => heroId;

    private bool IsLong => _battleSimulator.gameMode == GameplayMode.LongCastle;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        // The side's deck must already hold a hero when the castle is initialised.
        heroId = simulator.deckData[TeamId].heroData!.cardId;
        if (!IsLong)
            return;
        // The castle has a card row of its own, see GameEntityFactory.
        var card = EntityStat.configData;
        // base.Init has already built the shapes, so these writes reach later readers of the card
        // but not the bands made in InitPickTargetModule.
        card.Collisionradius = GetOwnValue(SkillValueType.NewGamePlayCastleCollisionRadius);
        card.Buildablerange = card.Attackrange = card.Viewrange = GetOwnValue(SkillValueType.NewGamePlayCastleBuildableRadius);
    }

    /// The long castle spans the field: bands in place of circles.
    public override void InitPickTargetModule()
    {
        var card = EntityStat.configData;
        if (IsLong)
        {
            // Reads the skill value directly, because Init copies it into the card only after this
            // method has run.
            colliderShape = new RectShape(BattleConfigs.OFFSET_X, GetOwnValue(SkillValueType.NewGamePlayCastleCollisionRadius));
            attackAreaShape = new RectShape(BattleConfigs.OFFSET_X, card.Attackrange);
            _pickTargetModule = new CastlePickTargetModule(_battleSimulator);
        }
        else
        {
            colliderShape = new RectShape(card.Collisionradius, card.Collisionradius);
            attackAreaShape = new ElipseShape(card.Attackrange);
            _pickTargetModule = _battleSimulator.PickTargetModule;
        }
        stretchingAtkAreaShape = attackAreaShape;
    }

    public override void CreateStateMachine() => _fsmController = new CastleFSMController(this, _battleSimulator);

    public override void CreateAttackBehaviour() => attackModule = new RangerAttackModule(this, _battleSimulator);

    public override void OnDeployComplete()
    {
        // Until deployment ends the hero counts as absent, so the castle neither shoots nor
        // follows hero events.
        _battleSimulator.eventBus.Subscribe<HeroBackToCastleEvent>(OnHeroBackToCastle);
        _battleSimulator.eventBus.Subscribe<HeroDeployToBattleField>(OnHeroDeployToBattleField);
        isHeroStandOnCastle = true;
    }

    public override void OnDead()
    {
        base.OnDead();
        _battleSimulator.eventBus.Unsubscribe<HeroBackToCastleEvent>(OnHeroBackToCastle);
        _battleSimulator.eventBus.Unsubscribe<HeroDeployToBattleField>(OnHeroDeployToBattleField);
    }

    public virtual void OnHeroDeployToBattleField(HeroDeployToBattleField e)
    {
        if (e.teamId != TeamId)
            return;
        currentHeroUid = e.heroUId;
        isHeroStandOnCastle = false;
    }

    public virtual void OnHeroBackToCastle(HeroBackToCastleEvent e)
    {
        // A return while the hero already stands here is ignored, so a repeated event cannot stun
        // the castle again.
        if (e.teamId != TeamId || isHeroStandOnCastle)
            return;
        currentHeroUid = -1;
        isHeroStandOnCastle = true;
        if (e.isDead)
            TakeEffect(new StunEffect(this, GetStunDuration()));
    }

    public float GetStunDuration() => Config.GetPunishmentTime();

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!isHeroStandOnCastle)
            return;
        // Must follow base.Update, which may have set bit 0 for a mana payment: 1 then becomes 3,
        // and without a payment 0 becomes 2. The type widens to match.
        var flags = GetCustomValue();
        SimulatorTools.SetBit(ref flags, HeroStandsHere, true);
        SetCustomValue(flags, EntityCustomValueType.valueSmallerThan_16);
    }

    public override void CustomAttackBehavior()
    {
        if (isHeroStandOnCastle)
            base.CustomAttackBehavior();
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        // Checked again when damage is dealt, since the hero may have left after the shot was
        // released; that shot then does nothing.
        if (isHeroStandOnCastle)
            base.OnDealdam(elapsedTimeFromStartOfFrame, targetUid);
    }

    /// Splash around a target is round, however long the castle is.
    public override PickTargetModule PickTargetModuleForDealDamage => _battleSimulator.PickTargetModule;

    public override Vector2 ActivePosition(Vector2 refPos) => Opposite(refPos, Position);

    public override Vector2 ActivePositionInCirSystem(Vector2 refPosInCirSystem) => Opposite(refPosInCirSystem, PositionInCirSystem);

    protected override int GetOriginalManaOutput() => Config.GetHeroDefaultManaOutput();

    /// <summary>
    /// Vector2.Zero means no reference and gives the castle's own position. For a long castle at
    /// (0, -10), a reference of (5, 2) gives (5, -10), the point straight across.
    /// </summary>
    private Vector2 Opposite(Vector2 reference, Vector2 self) =>
        IsLong && reference != Vector2.Zero ? new Vector2(reference.X, self.Y) : self;

    /// <summary>
    /// Read at the castle's level, so cardLevel has to be set before Init.
    /// </summary>
    private float GetOwnValue(SkillValueType type) => Config.GetSkillSpellValue(BattleSimulator.castleId, type, cardLevel);
}
