/*
 * Takes a steady share of both castles' original hp in each frame once the battle time has reached
 * the configured start. Speed and start are read once, at construction.
 */
namespace Quarvel.Simulation;

/// Wears both castles down late in a battle, so that it ends.
public class BurnDownSystem(BattleSimulator battleSimulator) : ISubSystem
{
    private readonly float hpBurndownSpeed = battleSimulator.ConfigManager.GetHpBurnValue();
    private readonly float timeStartBurnDown = battleSimulator.ConfigManager.GetBurndownTime();
    private bool isBuring;

    public void Update(float dt)
    {
        if (!isBuring)
        {
            // The frame that reaches the start only sets the flag; the loss begins with the next
            // one.
            isBuring = battleSimulator.GetBattleTimeElapsedInSecond() >= timeStartBurnDown;
            return;
        }
        for (var team = 0; team < 2; team++)
        {
            var castle = battleSimulator.GetCastle(team);
            // With speed 0.01, dt 0.1 and 2000 original hp, a castle loses 2 hp, however much it
            // has left.
            castle.AddHp(-hpBurndownSpeed * dt * castle.EntityStat.hp.originalValue);
        }
    }
}
