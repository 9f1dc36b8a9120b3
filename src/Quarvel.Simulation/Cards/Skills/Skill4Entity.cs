namespace Quarvel.Simulation;

/// A living brazier that stands and shoots like a building.
public class Skill4Entity : Troop1005Entity
{
    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        if (simulator.Log.IsDebugOn)
            Log($"Skill 4 Debug Info: {CardId} {CardIndex} {cardLevel} {EntityStat.hp.originalValue} {EntityStat.damage.originalValue}");
    }
}
