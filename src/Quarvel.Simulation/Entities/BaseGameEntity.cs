using System.Numerics;

namespace Quarvel.Simulation;

/// Any unit of a battle. Card classes override the virtual operations; the simulator calls `Update` once a frame.
/// Decoded snapshots use it as a bare record.
public partial class BaseGameEntity : IGameEntity
{
    private Vector2 position;

    public TroopType TroopType { get; set; }
    public int CardId { get; set; }
    /// The place of the card's row in the card sheet: snapshots name a card by it.
    public int CardIndex { get; set; }
    public int TeamId { get; set; }
    public int EntityId { get; set; }
    public int cardLevel { get; set; }

    public int startDeployFrame { get; set; }
    public int finishSpawnFrame { get; set; }
    public float TimeRemain { get; set; }

    /// Seconds until the next attack may start.
    public float DelayAttack { get; set; }
    public int StartAttackFrame { get; set; }
    /// 0 for none.
    public int EnemyTargetuid { get; set; }
    public bool isLockingTarget { get; set; }

    public bool isInvisible { get; set; }
    /// Spawned by another unit: it needs no time to deploy and returns no mana.
    public bool isSummoned { get; set; }

    /// The state in a decoded snapshot; in a battle, ask `State`.
    public CharacterState CurrentState { get; set; }
    public int FrameIdFlag { get; set; }

    public int customValue { get; private set; }
    public EntityCustomValueType customValueType { get; private set; }
    public int ccFlags { get; set; }

    /// The frame in which the simulator takes the unit away; 0 while it stays.
    public int removeAtFrame { get; set; }
    protected bool LeavesNow => removeAtFrame == _battleSimulator.FrameCount;
    /// The latest moment of this frame at which the unit was hit.
    public float delayUpdateHpFromStartFrame { get; set; }
    public int entityIdLastHit { get; set; }
    /// Retreat orders that came while the unit could not obey.
    public Stack<UserInputType> inputStack => field ??= new();

    public EntityStat EntityStat
    {
        get => field ??= new();
        set;
    }

    // Everything below is there from Init on.
    public BattleSimulator _battleSimulator { get; private set; } = null!;
    public CommonTroopFSMController _fsmController { get; protected set; } = null!;
    public EffectController _effectControler { get; private set; } = null!;
    public DamageManager damageManager { get; private set; } = null!;
    public AttackModule? attackModule { get; protected set; }
    public PickTargetModule _pickTargetModule { get; protected set; } = null!;
    public Shape attackAreaShape { get; protected set; } = null!;
    /// Once an attack is under way the target may step back this far.
    public Shape stretchingAtkAreaShape { get; protected set; } = null!;
    public Shape colliderShape { get; protected set; } = null!;

    public BaseGameEntity()
    {
    }

    public BaseGameEntity(BaseGameEntity source)
    {
        TroopType = source.TroopType;
        CardId = source.CardId;
        CardIndex = source.CardIndex;
        TeamId = source.TeamId;
        cardLevel = source.cardLevel;
        EntityStat = new EntityStat(source.EntityStat);
    }

    public Vector2 Position
    {
        get => position;
        set
        {
            position = value;
            PositionInCirSystem = value.Vector2InCirSystem();
        }
    }

    /// Ranges are circles in this system and flattened on the field.
    public Vector2 PositionInCirSystem { get; private set; }

    public CharacterState State => _fsmController?.GetCurrentState() ?? CurrentState;

    protected BaseServerConfigManager Config => _battleSimulator.ConfigManager;

    /// Heavier units push lighter ones aside; from `BattleConfigs.maxWeight` on nothing moves them.
    public int Weight
    {
        get
        {
            if (EntityStat.moveData.freezeCount > 0)
                return TroopType == TroopType.Troop ? BattleConfigs.maxWeight - 1 : BattleConfigs.maxWeight;
            return EntityStat.configData.Weight + (State == CharacterState.Attack ? BattleConfigs.attackBonusWeight : 0);
        }
    }

    public virtual void Init(BattleSimulator simulator)
    {
        _battleSimulator = simulator;
        InitPickTargetModule();
        _effectControler = new EffectController(this);
        damageManager = new DamageManager(simulator);
        CreateStateMachine();
        _fsmController!.SetState(CharacterState.Deploy);
        CreateAttackBehaviour();
        entityIdLastHit = 0;
    }

    public virtual void InitPickTargetModule()
    {
        var card = EntityStat.configData;
        colliderShape = new ElipseShape(card.Collisionradius);
        attackAreaShape = new ElipseShape(card.Attackrange);
        stretchingAtkAreaShape = card.TROOPTYPE == TroopType.Troop && !card.Isranger
            ? new ElipseShape(card.Attackrange * 2)
            : attackAreaShape;
        _pickTargetModule = _battleSimulator.PickTargetModule;
    }

    public virtual void CreateStateMachine() => _fsmController = new CommonTroopFSMController(this, _battleSimulator);

    public virtual void CreateAttackBehaviour()
    {
    }

    public virtual void Update(float dt)
    {
        if (!IsAlive())
        {
            OnDead();
            return;
        }
        if (DelayAttack > 0)
            DelayAttack -= dt;
        _fsmController.Process(dt);
        _effectControler.Update(dt);
    }

    public virtual void OnDeploy()
    {
    }

    public virtual void OnDeployComplete()
    {
    }

    public virtual float GetTotalDeployTime() => 0.2f;

    /// Called in each of the one or two frames in which the unit is not alive: what must come once asks `LeavesNow`.
    public virtual void OnDead()
    {
        if (!LeavesNow)
            return;
        _fsmController.OnDead();
        if (entityIdLastHit > 0)
            _battleSimulator.eventBus.Publish(new DestroyTroopEvent(TeamId, CardId));
    }

    public virtual void OnRetreat()
    {
    }

    public virtual void OnCancelRetreat()
    {
    }

    public virtual void OnRetreatComplete()
    {
    }

    public virtual float GetRetreatMana() => 0;

    /// A negative value is damage that no shield stops.
    public virtual void AddHp(float value)
    {
        var hp = EntityStat.hp;
        hp.workValue = Math.Max(0, Math.Min(hp.originalValue, hp.workValue + value));
    }

    public void SetHp(float value) => EntityStat.hp.workValue = value;

    public virtual void ApplyMoveSpeedValue(float value, bool baseWorkStat)
    {
    }

    public virtual bool IsAlive() => EntityStat.HpPercent() >= BattleConfigs.minHpPercent;

    public virtual bool IsInvisible() => isInvisible;

    public virtual bool IsTargetable(bool trueSight) =>
        IsAlive() && State != CharacterState.Deploy && (trueSight || !isInvisible);

    public virtual void SetCC(EVisualEffect effect, bool hasCC)
    {
        var flags = ccFlags;
        SimulatorTools.SetBit(ref flags, (int)effect % 32, hasCC);
        ccFlags = flags;
    }

    public bool HasCC(EVisualEffect effect) => SimulatorTools.IsBitOn(ccFlags, (int)effect % 32);

    public virtual bool IsUnderHardCc() => _effectControler.HasHardCcActive();

    public void TakeEffect(BaseControlEffect effect) => _effectControler.TakeEffect(effect);

    public void OnTakeEffect(BaseControlEffect effect) => _effectControler?.TakeEffect(effect);

    /// Shown to the players in the next snapshot only: set it in every frame in which they must see it.
    public void SetCustomValue(int value, EntityCustomValueType type)
    {
        customValue = value;
        customValueType = type;
    }

    public int GetCustomValue() => customValue;

    public void Log(string text) => _battleSimulator.Log.LogDebug(text);
}
