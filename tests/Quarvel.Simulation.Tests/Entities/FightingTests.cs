/*
 * Checks combat timing, targeting and the reach of hits between placed units. Melee tests start
 * from Duel, which sets up a pair that survives a long fight, and use TickUntilAttack to stop on
 * the tick where a swing begins. Other tests skip the swing and call the damage, targeting or
 * projectile methods directly. Lost health is the usual measure of who was hit.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class FightingTests
{
    private readonly TestBattle battle = new();

    [Fact]
    public void Attacks_keep_their_pace_on_average()
    {
        var (attacker, _) = Duel();
        // 1.1 seconds are 5.5 ticks, which no single gap can match. Gaps of 5 and 6 must take
        // turns, so that the average stays near 5.5 instead of drifting to 6.
        attacker.EntityStat.delayAttackDuration.SetValue(1.1f);
        var starts = new List<int>();
        for (var i = 0; i < 60; i++)
        {
            battle.Tick();
            if (attacker.StartAttackFrame == battle.Simulator.FrameCount)
                starts.Add(battle.Simulator.FrameCount);
        }
        var gaps = starts.Zip(starts.Skip(1), (a, b) => b - a).ToList();
        Assert.All(gaps, gap => Assert.InRange(gap, 5, 6));
        Assert.InRange(gaps.Average(), 5.4, 5.6);
    }

    [Fact]
    public void A_blow_lands_after_its_swing_and_is_lost_under_a_stun()
    {
        var (attacker, victim) = Duel();
        TickUntilAttack(attacker);
        var hp = victim.EntityStat.hp.workValue;
        // Four ticks are enough for one blow to land and too few for a second, so the loss equals
        // the damage exactly.
        battle.Tick(4);
        Assert.Equal(attacker.EntityStat.damage.GetCurrentValue(), hp - victim.EntityStat.hp.workValue);

        TickUntilAttack(attacker);
        hp = victim.EntityStat.hp.workValue;
        // The swing has begun but its blow has not landed, and the stun has to cancel it.
        attacker.TakeEffect(new StunEffect(attacker, 1));
        battle.Tick(4);
        Assert.Equal(hp, victim.EntityStat.hp.workValue);
    }

    [Fact]
    public void A_missile_lands_even_when_its_archer_is_gone()
    {
        var archer = battle.Place(1001, 0, 0.5f, -0.8f);
        var victim = battle.Place(1005, 1, 0.5f, 0.8f);
        // Holds the archer in place, so the missile's way keeps its length.
        archer.EntityStat.moveData.freezeCount = 1;
        victim.EntityStat.hp.SetValue(1000);
        archer.EntityStat.configData = Cloner.DeepClone(archer.EntityStat.configData)!;
        // The low speed keeps the missile in the air until after the archer has been removed.
        archer.EntityStat.configData.Projectilespeed = 1;
        victim.EntityStat.canAttackCharateristic = 0;
        battle.Tick(2);
        TickUntilAttack(archer);
        battle.Tick(3);
        archer.SetHp(0);
        battle.Tick(2);
        Assert.Null(battle.Simulator.GetEntity(archer.EntityId));
        // Read only once the archer is gone, so the missile is the one hit that can still come.
        // The victim is a tower that also wears down by itself, which is why the check allows a
        // greater loss.
        var before = victim.EntityStat.hp.workValue;
        battle.Tick(8);
        Assert.True(before - victim.EntityStat.hp.workValue >= archer.EntityStat.damage.GetCurrentValue());
    }

    [Fact]
    public void Splash_reaches_the_neighbours_and_the_target_once()
    {
        var archer = (TroopEntity)battle.Place(2001, 0, 0, -1);
        var target = battle.Place(1000, 1, 0, 0.3f);
        var neighbour = battle.Place(1000, 1, 0.2f, 0.3f);
        var far = battle.Place(1000, 1, 2.5f, 0.3f);
        battle.Tick();
        // Splash needs the place of the target, so it is tracked before the blow is dealt by hand.
        archer.TrackTargetPosition(target.EntityId);
        archer.OnDealdam(0, target.EntityId);
        var damage = archer.EntityStat.damage.GetCurrentValue();
        // The target is hit directly and also lies within the splash, yet loses the damage once;
        // the unit 2.5 to the side loses nothing.
        Assert.Equal([damage, damage, 0], new[] { target, neighbour, far }.Select(Lost));
    }

    [Fact]
    public void A_unit_turns_on_its_attacker_unless_it_has_a_target()
    {
        var victim = battle.Place(1000, 0, 0, 0);
        var near = battle.Place(1000, 1, 0.3f, 0);
        var other = battle.Place(1000, 1, -0.3f, 0);
        battle.Tick();
        // Clears any target found during the tick, so that the first attacker is free to become
        // the new one.
        victim.EnemyTargetuid = 0;
        victim.OnTakenDamage(new DamageData(near.EntityId, 1, 0));
        // The victim already has a target by now, so the second attacker must not draw it away.
        victim.OnTakenDamage(new DamageData(other.EntityId, 1, 0));
        Assert.Equal((near.EntityId, CharacterState.Attack), (victim.EnemyTargetuid, victim.State));
    }

    [Fact]
    public void Of_two_equally_near_enemies_the_older_one_is_taken()
    {
        var unit = battle.Place(1001, 0, 0, 0);
        var older = battle.Place(1000, 1, 0.5f, 0);
        battle.Place(1000, 1, -0.5f, 0);
        foreach (var enemy in battle.Simulator.EntityDataList)
            enemy._fsmController.SetState(CharacterState.Enagage);
        // The midpoint between the two enemies makes the distances equal. The last entry of the
        // list is the one placed last, so the tie has to go to the earlier one.
        unit.Position = (older.Position + battle.Simulator.EntityDataList[^1].Position) / 2;
        Assert.Same(older, unit.PickNearestEnemyInRange(unit.PositionInCirSystem, 2, false));
    }

    [Fact]
    public void A_bullet_hits_one_and_a_bolt_hits_all()
    {
        var shooter = (TroopEntity)battle.Place(1001, 0, 0, -2);
        var enemies = new[] { 0.2f, 0.6f, 1 }.Select(y => battle.Place(1000, 1, 0, y)).ToArray();
        battle.Tick();
        foreach (var enemy in enemies)
        {
            // The enemies need enough health to outlive both shots and must stand still in the
            // line of fire.
            enemy.EntityStat.hp.SetValue(1000);
            enemy.EntityStat.moveData.freezeCount = 1;
        }
        battle.Simulator.SpawnProjectile(shooter, new Vector2(0, -0.5f), false, new Vector2(0, 1), 1, 4, 0.05f);
        battle.Tick(1);
        var damage = shooter.EntityStat.damage.GetCurrentValue();
        Assert.Equal([true, false, false], enemies.Select(enemy => Lost(enemy) >= damage));
        // The third argument now lets the shot pass through. The first enemy was already hit by
        // the bullet, so the other two are the ones that prove it.
        battle.Simulator.SpawnProjectile(shooter, new Vector2(0, -0.5f), true, new Vector2(0, 1), 1, 4, 0.05f);
        battle.Tick(3);
        Assert.Equal([true, true, true], enemies.Select(enemy => Lost(enemy) >= damage));
    }

    private static float Lost(BaseGameEntity unit) => unit.EntityStat.hp.originalValue - unit.EntityStat.hp.workValue;

    /// Two tough fighters who stand within reach of each other; the second one does not hit back.
    private (BaseGameEntity attacker, BaseGameEntity victim) Duel()
    {
        var attacker = battle.Place(1000, 0, 0, 0);
        var victim = battle.Place(1000, 1, 0.3f, 0);
        victim.EntityStat.canAttackCharateristic = 0;
        // Keeps the victim from walking, so the pair stays within reach.
        victim.EntityStat.moveData.freezeCount = 1;
        battle.Tick(3);
        foreach (var unit in new[] { attacker, victim })
        {
            unit.EntityStat.hp.SetValue(100000);
            // One divided by 100000, kept in step with the health set above.
            unit.EntityStat.reverseMaxHp = 0.00001f;
        }
        return (attacker, victim);
    }

    /// <summary>
    /// Returns on the very tick in which a swing starts, so callers can count ticks from there. A
    /// swing already under way is not reported, and after 40 ticks without a new one the test
    /// fails.
    /// </summary>
    private void TickUntilAttack(BaseGameEntity attacker)
    {
        for (var i = 0; i < 40; i++)
        {
            battle.Tick();
            if (attacker.StartAttackFrame == battle.Simulator.FrameCount)
                return;
        }
        Assert.Fail("It never attacked.");
    }
}
