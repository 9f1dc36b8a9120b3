namespace Quarvel.Simulation;

/// Needs a moment to find his feet before each fight.
public class Troop2032Entity : Troop1000Entity
{
    private const float Halt = 0.6f;

    public override void OnTriggerEngage()
    {
        base.OnTriggerEngage();
        EntityStat.moveData.freezeCount++;
        _battleSimulator.AddCallback(this, Halt, _ => EntityStat.moveData.freezeCount--);
    }
}
