/*
 * Lets a modifier rewrite a hit on its way to a unit. DamageManager calls Init before anything
 * else, then ProcessDamage for hits whose condition matches triggerCondition.
 */
namespace Quarvel.Simulation;

public enum TriggerCondition
{
    None = 0,
    DealDamage = 1,
    TakeDamage = 2,
}

public enum ModifierId
{
    MonkShield = 0,
    ShieldBless = 1,
}

public abstract class BaseDamageModifier(ModifierId id, TriggerCondition triggerCondition)
{
    protected BattleSimulator _battleSimulator = null!;

    public ModifierId id { get; } = id;
    public TriggerCondition triggerCondition { get; } = triggerCondition;

    public virtual bool IsActivated { get; set; }

    public virtual void Init(BattleSimulator battleSimulator)
    {
        _battleSimulator = battleSimulator;
        IsActivated = true;
    }

    public virtual void ProcessDamage(ref DamageData damageData)
    {
    }

    /// <summary>
    /// Called on the modifier already in the list; theNewOne has been through Init but is not kept.
    /// </summary>
    public virtual void OnStack(BaseDamageModifier theNewOne)
    {
    }
}
