/*
 * Does nothing in itself; the transition table has no way out of it.
 */
namespace Quarvel.Simulation;

public class TroopDeathState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity);
