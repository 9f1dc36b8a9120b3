/*
 * Counts down in Update and, at zero, adds mana to the building's side and marks the payment in
 * the custom value. Subclasses supply the base output and may replace the delay or the whole of
 * UpdateMana.
 */
namespace Quarvel.Simulation;

/// A building that pays mana to its side every few seconds.
public abstract class GenerateManaEntity : TroopEntity
{
    private float manaCoutdown;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        manaCoutdown = GetGainManaDelay();
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        UpdateMana(dt);
    }

    public virtual void UpdateMana(float dt)
    {
        manaCoutdown -= dt;
        if (manaCoutdown > 0)
            return;
        // Read afresh at each payment, so a changed mana profile takes effect with the next
        // countdown.
        manaCoutdown = GetGainManaDelay();
        _battleSimulator.AddMana(TeamId, GetManaOutput());
        SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
    }

    public virtual float GetGainManaDelay() => _battleSimulator.curManaOutputProfile.manaOutputDelay;

    protected abstract int GetOriginalManaOutput();

    public virtual int GetManaOutput() => GetOriginalManaOutput() * _battleSimulator.curManaOutputProfile.manaMultiplier;
}
