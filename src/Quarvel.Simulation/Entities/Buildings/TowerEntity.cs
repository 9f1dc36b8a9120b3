namespace Quarvel.Simulation;

/// A building that its owner deploys: it never moves, claims the mana springs around it and wears down over its lifetime.
public class TowerEntity : TroopEntity
{
    private float burnValue;
    private bool isBurnHp;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        isBurnHp = Config.IsBurnHpTower();
        burnValue = GetBurnDownHpValue();
    }

    public override void CreateStateMachine() => _fsmController = new TowerFSMController(this, _battleSimulator);

    public override void Update(float dt)
    {
        base.Update(dt);
        if (isBurnHp && State != CharacterState.Deploy)
            AddHp(-(burnValue * dt * EntityStat.hp.originalValue));
    }

    /// The share of its hit points that it loses each second; a tower without a lifetime loses none.
    public float GetBurnDownHpValue()
    {
        var lifeTime = Config.GetSkillSpellValue(CardId, SkillValueType.LifeTime, cardLevel);
        return lifeTime > 0 ? 1 / lifeTime : 0;
    }

    public override bool IsTargetable(bool trueSight) => State switch
    {
        CharacterState.Deploy => Config.IsTargetTowerWhenDeploy(),
        var state => state != CharacterState.Dead,
    };

    public override void SetCC(EVisualEffect effect, bool hasCC)
    {
        if (State != CharacterState.Deploy)
            base.SetCC(effect, hasCC);
    }
}
