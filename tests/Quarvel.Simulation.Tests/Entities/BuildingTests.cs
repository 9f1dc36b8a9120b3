/*
 * Covers what stands on the field rather than walks: mana springs, mana drops, towers, castles,
 * and the statistics that record damage and losses. The tests place units or apply damage
 * directly, tick the battle, and compare mana, health or the entity list. Five ticks make one
 * second here, which explains the tick counts derived from durations. In damage made by hand, the
 * parity of the attacker's id decides the side.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class BuildingTests
{
    [Fact]
    public void Springs_pay_the_side_whose_building_stands_near()
    {
        var battle = new TestBattle(GameplayMode.Classic, 1);
        var spring = battle.Simulator.EntityDataList.OfType<ManaSpringEntity>().First();
        var tower = battle.Place(1005, 1, spring.Position.X, spring.Position.Y + 1);
        // The config object is shared with other battles, so it is cloned before its range is
        // changed. A range of 2 reaches the spring, which is 1 away.
        tower.EntityStat.configData = Cloner.DeepClone(tower.EntityStat.configData)!;
        tower.EntityStat.configData.Buildablerange = 2;
        battle.Tick();
        Assert.Equal((true, 0), (spring.IsTransforming(1), spring.GetTerritoryCount(0)));

        var lead = 0f;
        for (var i = 0; i < 200; i++)
        {
            // A tower loses health over its lifetime and would be gone before 200 ticks are over,
            // so it is restored before each tick.
            tower.SetHp(tower.EntityStat.hp.originalValue);
            var mana = battle.Simulator.GetPlayerResourceses();
            // Both sides start each tick from zero, so the income they share cancels out, the mana
            // cap is not reached, and the difference is what the spring pays.
            mana[0].Mana = mana[1].Mana = 0;
            battle.Tick();
            lead += mana[1].Mana - mana[0].Mana;
        }
        Assert.False(spring.IsTransforming(1));
        var delay = battle.Simulator.curManaOutputProfile.manaOutputDelay;
        Assert.InRange(lead, 12 / delay, 24 / delay);

        // The territory must go with the building, or the spring would go on paying for a dead
        // tower.
        tower.SetHp(0);
        battle.Tick(3);
        Assert.Equal(0, spring.GetTerritoryCount(1));
    }

    [Fact]
    public void A_drop_pays_the_side_of_the_last_hit()
    {
        var battle = new TestBattle(GameplayMode.LongCastle, 1000);
        BaseGameEntity? drop = null;
        // Drops appear by themselves in this mode; the limit of 600 ticks keeps the loop from
        // running forever.
        for (var i = 0; i < 600 && drop is null; i++)
            drop = battle.Tick().Simulator.EntityDataList.Find(unit => unit is ManaDropEntity);
        battle.Tick(10);
        battle.Simulator.GetPlayerResourceses()[0].Mana = battle.Simulator.GetPlayerResourceses()[1].Mana = 0;
        drop!.OnTakenDamage(new DamageData(4, 1, 0));
        // Id 4 belongs to team 0 and id 5 to team 1. Team 0 hits first, but team 1 lands the fatal
        // blow and so gets all 3 mana.
        drop.OnTakenDamage(new DamageData(5, 99999, 0));
        battle.Tick(2);
        Assert.Null(battle.Simulator.GetEntity(drop.EntityId));
        Assert.InRange(battle.Simulator.GetPlayerResourceses()[1].Mana - battle.Simulator.GetPlayerResourceses()[0].Mana, 3, 3);
    }

    [Theory]
    [InlineData(1009)]
    [InlineData(1037)]
    public void A_long_hall_is_hit_as_hard_at_its_end_as_in_its_middle(int card)
    {
        // Builds a fresh battle with the same seed for each call, so the only difference between
        // two results is the attacker's x.
        float DamageFrom(float x)
        {
            var battle = new TestBattle(GameplayMode.LongCastle, 1000, config: TestBattle.GameConfig);
            var hall = battle.Simulator.GetCastle(1);
            var unit = battle.Tick(3).Place(card, 0, x, hall.Position.Y - 1.2f);
            for (var i = 0; i < 60; i++)
            {
                // Keeps the attacker alive through all 60 ticks, so that its own death cannot
                // shorten the count.
                unit.SetHp(unit.EntityStat.hp.originalValue);
                battle.Tick();
            }
            return hall.EntityStat.hp.originalValue - hall.EntityStat.hp.workValue;
        }

        // Two attackers that never hit would also be equal, so the damage must first be shown to
        // be more than nothing.
        Assert.NotEqual(0, DamageFrom(0));
        Assert.Equal(DamageFrom(0), DamageFrom(2.9f));
    }

    /// <summary>
    /// The ray rises from 1 below the hall to 1 above it, so it meets the hall's row halfway. From
    /// -1.5 to 2 that is x = 0.25, inside the hall; from 2.9 to 5.5 it is x = 4.2, beyond its end.
    /// </summary>
    [Theory]
    [InlineData(-1.5f, 2, true)]
    [InlineData(2.9f, 5.5f, false)]
    public void A_slanting_ray_hits_the_long_hall_that_it_crosses_on_the_field(float startX, float endX, bool isHit)
    {
        var battle = new TestBattle(GameplayMode.LongCastle, 1000);
        var hall = battle.Simulator.GetCastle(1);
        var start = new Vector2(startX, hall.Position.Y - 1);
        var hit = battle.Simulator.PickTargetModule.GetListEntities(start, new Vector2(endX, hall.Position.Y + 1), 1, 0);
        Assert.Equal(isHit, hit.Contains(hall));
    }

    [Fact]
    public void A_tower_wears_down_over_its_lifetime()
    {
        var battle = new TestBattle();
        var tower = battle.Place(1005, 0, 1.2f, -2);
        var lifeTime = TestBattle.PlainConfig.GetSkillSpellValue(1005, SkillValueType.LifeTime, 9);
        // Half a lifetime in ticks: a lifetime of 30 seconds would give 75 ticks, or 15 seconds,
        // and leave about half the health.
        battle.Tick((int)(lifeTime * 2.5f));
        Assert.InRange(tower.EntityStat.HpPercent(), 0.45f, 0.55f);
        battle.Tick((int)(lifeTime * 2.5f) + 3);
        Assert.Null(battle.Simulator.GetEntity(tower.EntityId));
        // A dead tower must also free its place on the movement grid, or units would walk around
        // nothing.
        Assert.False(battle.Simulator.gameMovement.HasObstacle(tower.Position));
    }

    [Fact]
    public void The_healers_castle_hides_behind_a_shield()
    {
        var battle = new TestBattle(hero: 2);
        // The hero in the deck decides the castle's class, and the shield of this one takes the
        // whole hit.
        var castle = Assert.IsType<CastleWithHeroId2>(battle.Simulator.GetCastle(0));
        castle.OnTakenDamage(new DamageData(5, 10, 0));
        Assert.Equal(1, castle.EntityStat.HpPercent());
    }

    [Fact]
    public void The_long_castle_is_reached_from_anywhere_in_its_row()
    {
        var battle = new TestBattle(GameplayMode.LongCastle, 1000);
        // The unit stands far to the side of the castle's centre. It must be taken in where it
        // meets the row, within 25 ticks.
        var unit = battle.Place(1000, 0, 2.5f, -2);
        battle.Tick();
        battle.OnReciveData([(int)UserInputType.Retreat]);
        battle.Tick(25);
        Assert.Null(battle.Simulator.GetEntity(unit.EntityId));
    }

    [Fact]
    public void Quests_learn_who_did_what()
    {
        var battle = new TestBattle();
        // The module has to exist before the units are placed, since it counts what happens from
        // then on.
        var statistics = new GamePlayStatisticModule(battle.Simulator, battle);
        battle.Place(1000, 0, 0, 0);
        battle.Place(1000, 0, 0, 0);
        var victim = battle.Place(1001, 1, 0.5f, 0.5f);
        battle.Tick();
        // Id 4 is the first unit placed, so the damage counts for team 0.
        victim.OnTakenDamage(new DamageData(4, 2.7f, 0));
        victim.OnTakenDamage(new DamageData(4, 9999.7f, 0));
        battle.Tick(3);
        Assert.Equal(2, statistics.GetNumberTroopSpawnedByTroopIds(0, [1000, 1001]));
        Assert.Equal(1, statistics.GetNumberTroopDestroyedByTroopIds(0, [1001]));
        // The hits add up to 10002.4, or to 10001 if each is cut to a whole number; the bound
        // accepts both.
        Assert.True(statistics.GetTotalDamage(0) >= 10001);
    }

    [Fact]
    public void Lanterns_that_fall_are_no_cards_for_quests()
    {
        var battle = new TestBattle(GameplayMode.LongCastle, 1000);
        var statistics = new GamePlayStatisticModule(battle.Simulator, battle);
        battle.Tick(200);
        // Makes sure that drops really came, since without them the zero below would prove
        // nothing.
        Assert.Contains(battle.Simulator.EntityDataList, unit => unit is ManaDropEntity);
        Assert.Equal(0, statistics.GetNumberTroopSpawnedByRarity(0, Rarity.Common) + statistics.GetNumberTroopSpawnedByRarity(1, Rarity.Common));
    }

    [Fact]
    public void The_hardest_hitters_are_troops_of_the_deck_by_their_damage()
    {
        var battle = new TestBattle(GameplayMode.Classic, 1000, 1007);
        var statistics = new GamePlayStatisticModule(battle.Simulator, battle);
        var (broom, baker, stranger, victim) = (battle.Place(1000, 0, 0, 0), battle.Place(1007, 0, 0, 0), battle.Place(1014, 0, 0, 0), battle.Place(1001, 1, 2, 2));
        battle.Tick();
        // The broom's two hits add up to 4 and beat the baker's 3, though no single one does. The
        // stranger deals 9, but its card is not in the deck, so it is left out.
        foreach (var (hitter, damage) in new[] { (broom, 2), (baker, 3), (stranger, 9), (broom, 2) }) victim.OnTakenDamage(new DamageData(hitter.EntityId, damage, 0));
        Assert.Equal([1000, 1007], statistics.GetHardestHitters(0));
    }
}
