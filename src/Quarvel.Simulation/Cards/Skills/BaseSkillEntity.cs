namespace Quarvel.Simulation;

/// A hero's skill or a spell: nobody can see or hit it, it acts once and goes when its time is over.
public abstract class BaseSkillEntity : TroopEntity
{
    public virtual int GetSkillLevel() => 1;

    /// Seconds from its act to its end.
    public abstract float GetSelfDestructionDelay();

    protected float OwnValue(SkillValueType type) => SkillValue(type, GetSkillLevel());

    public override void CreateStateMachine() => _fsmController = new SkillFSMController(this, _battleSimulator);

    public override void Update(float dt)
    {
        if (IsAlive())
            _fsmController.Process(dt);
        else
            OnDead();
    }

    public override void LateCustomAttackBehavior() => _battleSimulator.AddCallback(this, GetSelfDestructionDelay(), _ => OnSelfDestruction());

    private void OnSelfDestruction() => removeAtFrame = _battleSimulator.FrameCount + 1;

    public override bool IsInvisible() => true;

    public override bool IsTargetable(bool trueSight) => false;

    public override bool IsAlive() => State != CharacterState.Dead;

    public override float GetViewRange() => 0;

    /// The visible enemies within the range, from the oldest to the newest.
    protected IEnumerable<BaseGameEntity> VisibleEnemiesInRange(float range)
    {
        var enemies = PickEnemyTargetsInRange(range, true);
        for (var i = enemies.Count - 1; i >= 0; i--)
            if (enemies[i].IsTargetable(false))
                yield return enemies[i];
    }

    /// The level of the hero whose skill this is.
    protected int GetHeroLevel() => _battleSimulator.deckData[TeamId].heroData?.cardLevel ?? 1;
}
