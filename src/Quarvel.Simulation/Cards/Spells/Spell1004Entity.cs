/*
 * Lands one hit with the full damage after the flight from the castle: 10 units at speed 20 take
 * 0.5 seconds, while 4 units would take 0.2 and are raised to 0.3. The callback is OnDealdam, so
 * nobody is pushed.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// A volley from the own castle.
public class Spell1004Entity : Spell2002Entity
{
    private const float ShortestFlight = 0.3f;

    public override int GetTotalHit() => 1;

    private float GetSpeed() => EntityStat.configData.Projectilespeed;

    public override void CustomAttackBehavior()
    {
        var flight = Vector2.Distance(_battleSimulator.GetCastlePosition(TeamId), Position) / GetSpeed();
        _battleSimulator.AddCallback(this, Math.Max(ShortestFlight, flight), elapsed => OnDealdam(elapsed, 0));
    }
}
