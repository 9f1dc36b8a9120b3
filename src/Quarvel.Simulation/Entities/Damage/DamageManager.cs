namespace Quarvel.Simulation;

/// Lets a unit's shields and the like change a hit before it lands.
public class DamageManager(BattleSimulator battleSimulator)
{
    private List<BaseDamageModifier>? _damageModifiers;

    public void Trigger(TriggerCondition condition, ref DamageData damageData)
    {
        if (_damageModifiers is null)
            return;
        for (var i = _damageModifiers.Count - 1; i >= 0; i--)
            if (_damageModifiers[i].triggerCondition == condition)
                _damageModifiers[i].ProcessDamage(ref damageData);
    }

    /// A second modifier of a kind is handed to the first one.
    public void AddModifier(BaseDamageModifier modifier)
    {
        modifier.Init(battleSimulator);
        _damageModifiers ??= [];
        var active = _damageModifiers.Find(other => other.id == modifier.id);
        if (active is null)
            _damageModifiers.Add(modifier);
        else
            active.OnStack(modifier);
    }

    public void RemoveModifier(BaseDamageModifier modifier) => _damageModifiers?.RemoveAll(other => other.id == modifier.id);

    public void SetActive(ModifierId modifierId, bool active)
    {
        if (_damageModifiers is null)
            return;
        foreach (var modifier in _damageModifiers)
            if (modifier.id == modifierId)
                modifier.IsActivated = active;
    }
}
