/*
 * Applies control effects, shields, teleports and slows to one unit and checks when they end and
 * what they leave behind. The constructor places that unit for team 0 and ticks once, so it is on
 * the field before a test touches it. Durations are in seconds and are counted here in ticks of a
 * fifth of a second.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class EffectTests
{
    private readonly TestBattle battle = new();
    private readonly BaseGameEntity unit;

    public EffectTests()
    {
        unit = battle.Place(1000, 0, 0, -1);
        battle.Tick();
    }

    [Fact]
    public void Stuns_overlap_freezes_add_up_and_both_let_go()
    {
        // Two stuns of 1.3 seconds run side by side: 6.5 ticks, rounded up to 7. Two freezes of 1
        // second follow each other: 2 seconds, or 10 ticks.
        Assert.Equal((7, 10), (FramesHeld(() => new StunEffect(unit, 1.3f)), FramesHeld(() => new FreezeEffect(unit, 1))));

        int FramesHeld(Func<BaseControlEffect> effect)
        {
            unit.TakeEffect(effect());
            unit.TakeEffect(effect());
            var frames = 0;
            for (; unit.EntityStat.moveData.freezeCount > 0; frames++)
            {
                Assert.Equal(CharacterState.UnderControlled, unit.State);
                battle.Tick();
            }
            // The unit needs one more tick after the last effect ends to return to its normal
            // state.
            battle.Tick();
            Assert.Equal((0, CharacterState.Enagage), (unit.ccFlags, unit.State));
            return frames;
        }
    }

    [Fact]
    public void A_shield_swallows_the_hit_that_breaks_it()
    {
        var hp = unit.EntityStat.hp.workValue;
        unit.damageManager.AddModifier(new ShieldBlessModifier(unit, 50));
        unit.damageManager.AddModifier(new ShieldBlessModifier(unit, 500));
        Assert.Equal(1, unit.EntityStat.GetHpForSnapShotData());

        // The hit of 80 breaks the shield of 50 and the other 30 are lost. The next hit reaches
        // the health in full, so the second shield of 500 gives no further cover.
        unit.OnTakenDamage(new DamageData(3, 80, 0));
        Assert.Equal(hp, unit.EntityStat.hp.workValue);
        unit.OnTakenDamage(new DamageData(3, 10, 0));
        Assert.Equal(hp - 10, unit.EntityStat.hp.workValue);
    }

    [Fact]
    public void A_teleported_unit_is_gone_until_it_lands()
    {
        // Half a second is 2.5 ticks, so the unit is still away after one tick and has landed
        // after three.
        unit.TakeEffect(new TeleportEffect(unit, 0.5f, new Vector2(2, -3)));
        battle.Tick();
        Assert.False(unit.IsTargetable(false));
        battle.Tick(2);
        Assert.Equal(new Vector2(2, -3), unit.Position);
        Assert.True(unit.IsTargetable(false));
    }

    [Fact]
    public void Slowed_units_keep_a_fifth_of_their_speed_and_get_it_all_back()
    {
        var speed = unit.EntityStat.MoveSpeed;
        unit.TakeEffect(new MoveSpeedEffect(unit, 0.4f, -0.9f));
        // A slow of 90% would leave a tenth, but the speed stops at a fifth. After 0.4 seconds, or
        // two ticks, it is back.
        Assert.Equal(speed * 0.2f, unit.EntityStat.MoveSpeed);
        battle.Tick(2);
        Assert.Equal(speed, unit.EntityStat.MoveSpeed, 0.001f);
    }
}
