/*
 * Plays single cards in a TestBattle and checks what they do to units around them. xUnit makes a
 * new instance of the class for each test, so each starts with a fresh field. The usual course is
 * to place a card of team 0 and enemies that stand still, tick some frames, and then look at
 * health, position or effects. Where a number belongs to a card's skill, it is often read from the
 * same config the battle uses, so that the test follows a change of balance.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class CardTests
{
    private const int Dummy = 1011;

    // An open field, on which the castles are ready.
    private readonly TestBattle battle = new TestBattle(mapId: 0, config: TestBattle.GameConfig).Tick(5);

    /// <summary>
    /// Ids from 10000 up are left out, such as 10282, which the cheese 1028 leaves behind.
    /// </summary>
    public static TheoryData<int> AllCards => [.. TestBattle.GameConfig.GetCardConfigDatas().Where(card => card.Id < 10000).Select(card => card.Id)];

    [Theory]
    [MemberData(nameof(AllCards))]
    public void Every_card_gets_through_a_fight_on_both_sides_and_finds_its_numbers(int cardId)
    {
        // A config of its own for each card, so that Missing tells of this fight alone.
        var config = new WatchedConfig();
        var battle = new TestBattle(mapId: 0, config: config).Tick(5);
        for (var team = 0; team < 2; team++)
        {
            // Mirrors the setting for team 1: team 0's card stands at Y -0.3 with its enemies at
            // 0.3, 0.8 and 1.5, and team 1's at 0.3 with the signs turned. Both groups are placed
            // before the first frame, so they fight at the same time.
            var side = team == 0 ? 1 : -1;
            battle.Place(cardId, team, 0.5f, -0.3f * side);
            battle.Place(1000, 1 - team, 0.6f, 0.3f * side);
            battle.Place(1001, 1 - team, -0.4f, 1.5f * side);
            battle.Place(3000, 1 - team, 0, 0.8f * side);
        }
        for (var frame = 0; frame < 150; frame++)
        {
            battle.Tick();
            // The field reaches 3 to either side and 4.7 up and down, with 0.01 for rounding. A
            // coordinate that is not a number fails here too.
            Assert.All(battle.Simulator.EntityDataList, unit =>
                Assert.True(float.IsFinite(unit.Position.X) && Math.Abs(unit.Position.X) <= 3.01f && Math.Abs(unit.Position.Y) <= 4.71f, $"{unit.CardId} stands at {unit.Position}"));
        }
        Assert.Empty(config.Missing);
    }

    /// <summary>
    /// Notes which values a fight asks for that the sheets don't have, a skill without any values
    /// included. It still returns the base's answer, so the fight goes on and all gaps of a card
    /// are found in one run.
    /// </summary>
    private sealed class WatchedConfig() : SheetConfigManager(sheets)
    {
        /// <summary>
        /// Static because it is passed to the base constructor, where no field of the instance can
        /// be used. It also lets all cards share one set of sheets.
        /// </summary>
        private static readonly GameSheets sheets = new();

        public readonly HashSet<string> Missing = [];

        public override float GetSkillSpellValue(int skillId, SkillValueType valueType, int level)
        {
            // Most who call others let them come without a formation.
            if (valueType != SkillValueType.FormationID && SkillValues.GetSkillSpellValues(skillId)?.ContainsKey(valueType) != true)
                Missing.Add($"SkillSpellValueConfig.json has no {valueType} for {skillId}");
            return base.GetSkillSpellValue(skillId, valueType, level);
        }
    }

    [Fact]
    public void The_jack_in_the_box_lets_others_out_at_its_first_blow()
    {
        var jack = battle.Place(1015, 0, 0, 0);
        Enemy(0, 0.4f);
        WaitUntil(() => !jack.IsAlive());
        // Those inside get two frames to appear after the box has died.
        battle.Tick(2);
        var count = (int)Value(1015, SkillValueType.Count);
        Assert.Equal(count, Friends().Count(unit => unit.CardId == (int)Value(1015, SkillValueType.CardID)));
    }

    [Fact]
    public void The_mill_sends_its_groups_in_time_and_a_last_one_when_it_breaks()
    {
        var mill = battle.Place(1018, 0, 0, -2);
        var child = (int)Value(1018, SkillValueType.CardID);
        battle.Tick(2);
        // One frame more than the cooldown: a value of 4 would give 4 * 5 + 1 = 21. That is long
        // enough for one group and too short for a second.
        battle.Tick((int)(Value(1018, SkillValueType.CooldownTime) * 5) + 1);
        Assert.Equal((int)Value(1018, SkillValueType.Count), Friends().Count(unit => unit.CardId == child));

        // Counted before the mill breaks, because the children of the earlier group are still
        // there.
        var before = Friends().Count(unit => unit.CardId == child);
        mill.SetHp(0);
        battle.Tick(3);
        Assert.Equal(before + 3, Friends().Count(unit => unit.CardId == child));
    }

    [Fact]
    public void The_lighthouse_burns_hotter_while_it_stays_on_one_target()
    {
        battle.Place(1023, 0, 0, 0);
        var target = Enemy(0, 1);
        var losses = new List<float>();
        for (var frame = 0; frame < 40; frame++)
        {
            var hp = target.EntityStat.hp.workValue;
            battle.Tick();
            // The target is put back after every frame, so it cannot drift out of reach and make
            // the lighthouse start anew.
            target.Position = new Vector2(0, 1);
            if (target.EntityStat.hp.workValue < hp)
                losses.Add(hp - target.EntityStat.hp.workValue);
        }
        Assert.True(losses.Count > 5);
        // The last loss is compared with the first, so the damage has to grow during the hold and
        // not just vary.
        Assert.True(losses[^1] > 3 * losses[0]);
    }

    [Fact]
    public void The_hedge_thief_cannot_be_seen_until_he_strikes()
    {
        var thief = battle.Place(1024, 0, 0, 0);
        var victim = Enemy(0, 0.9f);
        battle.Tick(2);
        Assert.False(thief.IsTargetable(false));
        WaitUntil(() => victim.EntityStat.HpPercent() < 1);
        Assert.True(thief.IsTargetable(false));
    }

    [Fact]
    public void One_blow_takes_only_one_of_the_trio()
    {
        var trio = battle.Place(1039, 0, 0, 0);
        battle.Tick(2);
        var whole = trio.EntityStat.hp.originalValue;
        // Ten times the whole health would kill all three, but what goes beyond one member is
        // lost. Of 900, about 594 are left at once, and after the next frame the maximum is 600.
        trio.OnTakenDamage(new DamageData(0, 10 * whole, 0));
        Assert.Equal(0.66f * whole, trio.EntityStat.hp.workValue, 1f);
        battle.Tick();
        Assert.Equal(whole * 2 / 3, trio.EntityStat.hp.originalValue, 1f);
    }

    [Theory]
    [InlineData(1020, 0.7f)]
    [InlineData(1034, 1.5f)]
    [InlineData(2002, 1)]
    public void Whoever_stands_far_from_a_blast_is_pushed_too(int card, float distance)
    {
        battle.Place(card, 0, 0, 0);
        var victim = Enemy(0, distance);
        // The victim doesn't walk, so once an effect has taken hold, the way it makes in Y is the
        // push.
        WaitUntil(() => victim.ccFlags != 0);
        battle.Tick();
        Assert.InRange(victim.Position.Y - distance, 0.05f, 0.3f);
    }

    [Fact]
    public void The_magician_sends_whom_he_hits_away()
    {
        battle.Place(1033, 0, 0, -1);
        var victim = Enemy(0, 0);
        // The victim vanishes on the way and has to be seen again before its place is checked. It
        // started at Y 0.
        WaitUntil(() => victim.isInvisible);
        WaitUntil(() => !victim.isInvisible);
        Assert.True(victim.Position.Y > 0.5f);
    }

    [Fact]
    public void The_glassblowers_ball_bursts_where_it_was_thrown_though_he_turns_to_somebody_else()
    {
        var glassblower = battle.Place(1030, 0, 0, -1);
        var victim = Enemy(0, 0.5f);
        var beside = Enemy(0.4f, 0.5f);
        // The ball is in the air.
        battle.Tick((int)(Value(1030, SkillValueType.Duration) * BattleConfigs.SERVER_FPS) + 3);
        // Full health shows that the ball hasn't landed, so the change of target below falls into
        // its flight.
        Assert.Equal(1, victim.EntityStat.HpPercent());
        var other = Enemy(-1, -1);
        // The target is changed by hand. If the ball followed it, the one at (-1, -1) would be
        // hurt and the first two spared.
        glassblower.EnemyTargetuid = other.EntityId;
        battle.Tick(6);
        Assert.Equal((true, true, 1f), (victim.EntityStat.HpPercent() < 1, beside.EntityStat.HpPercent() < 1, other.EntityStat.HpPercent()));
    }

    [Fact]
    public void The_bell_founder_stuns_everybody_where_she_arrives()
    {
        var near = Enemy(0.5f, 0);
        // About 4 away from the place where she arrives, against 0.5 for the near one.
        var far = Enemy(2.8f, 2.8f);
        battle.Tick(2);
        battle.Place(0, 0, 0, 0);
        battle.Tick(3);
        Assert.True(near.HasCC(EVisualEffect.Stun));
        Assert.False(far.HasCC(EVisualEffect.Stun));
    }

    [Theory]
    [InlineData(500), InlineData(1004), InlineData(1020), InlineData(1025), InlineData(1042), InlineData(2002)]
    public void A_spell_hurts_whom_it_covers_and_goes(int cardId)
    {
        var near = Enemy(0, 0.1f);
        var far = Enemy(2.9f, 4);
        battle.Tick(2);
        var spell = battle.Place(cardId, 0, 0, 0);
        for (var frame = 0; frame < 40; frame++)
        {
            battle.Tick();
            // Held in its place, so that a spell which moves its victims still covers it in later
            // frames.
            near.Position = new Vector2(0, 0.1f);
        }
        Assert.True(near.EntityStat.HpPercent() < 1);
        Assert.Equal(1, far.EntityStat.HpPercent());
        // A spell is an entity too, and it has to be gone from the simulator after the 40 frames.
        Assert.Null(battle.Simulator.GetEntity(spell.EntityId));
    }

    [Fact]
    public void Lightning_strikes_the_strongest_first_and_nobody_twice()
    {
        var units = new[] { 500, 800, 300 }.Select((hp, i) =>
        {
            var unit = Enemy(i * 0.3f - 0.3f, 0);
            unit.EntityStat.hp.SetValue(hp);
            // The reciprocal belongs to the new health, for example 1 / 500 = 0.002, and is set
            // along with it.
            unit.EntityStat.reverseMaxHp = 1f / hp;
            return unit;
        }).ToArray();
        battle.Tick(2);
        battle.Place(1025, 0, 0, 0);
        var struck = new List<int>();
        for (var frame = 0; frame < 25; frame++)
        {
            battle.Tick();
            // A unit is known by its full health, which works because the three values differ.
            // Units hit in the same frame would be added in the order of the array, 500 before
            // 800, so the expected list also shows that the strongest was hit in an earlier frame.
            struck.AddRange(units.Where(unit => unit.EntityStat.HpPercent() < 1 && !struck.Contains((int)unit.EntityStat.hp.originalValue)).Select(unit => (int)unit.EntityStat.hp.originalValue));
        }
        Assert.Equal([800, 500, 300], struck);
    }

    [Fact]
    public void Lightning_strikes_a_building_site_once_and_nobody_who_has_gone_home()
    {
        var (runaway, last) = (Enemy(0.5f, 1), Enemy(-0.5f, 1));
        battle.Tick(2);
        battle.Simulator.SpawnTroop(1, 1002, 101, new Vector2(0, 1), battle.Simulator.FrameCount, false, false, false, new CardData(1002, 9));
        var site = battle.Simulator.GetEntity(101)!;
        // With 9000 the site is the strongest and comes first. The last one gets 1000 so that a
        // loss can be told from a round number.
        site.SetHp(9000);
        last.SetHp(1000);
        var blows = 0;
        battle.Simulator.eventBus.Subscribe<TroopDealDamageEvent>(_ => blows++);
        battle.Place(1025, 0, 0, 1);
        for (var frame = 0; frame < 20; frame++)
        {
            // He leaves as soon as the first one is marked.
            if (site._effectControler.ContainCC(EVisualEffect.Fx1025) && runaway.removeAtFrame == 0)
            {
                Assert.Equal(CharacterState.Deploy, site.State);
                runaway.OnRetreatComplete();
            }
            battle.Tick();
        }
        // One blow for the site and one for the last. A third would mean that the site was struck
        // again or that the runaway was still hit.
        Assert.Equal((2, true), (blows, last.EntityStat.hp.workValue < 1000));
    }

    [Fact]
    public void The_cheese_rolls_ahead_and_leaves_a_wedge()
    {
        var inTheWay = Enemy(0.1f, 0.5f);
        var aside = Enemy(2, 0.5f);
        battle.Tick(2);
        battle.Place(1028, 0, 0, -1);
        // The wedge appears at the end of the way, so by then the cheese has passed whoever stood
        // in it.
        WaitUntil(() => Friends().Any(unit => unit.CardId == 10282));
        Assert.True(inTheWay.EntityStat.HpPercent() < 1);
        Assert.Equal(1, aside.EntityStat.HpPercent());
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void A_crystal_fires_for_whoever_stands_there_alone(int side)
    {
        // The open field of the other tests is not used here, since the crystal comes with the map
        // of this mode.
        var bridge = new TestBattle(GameplayMode.BridgeOfDeath, 2000, config: TestBattle.GameConfig);
        // Made before the first frame, so that it can count the damage from the start.
        var statistics = new GamePlayStatisticModule(bridge.Simulator, bridge);
        var crystal = bridge.Simulator.EntityDataList.OfType<CrystalArcaneEntity>().First();
        var guard = bridge.Place(1011, side, crystal.Position.X, crystal.Position.Y);
        // The guard must not walk off, because the crystal belongs to him only while he stands
        // there.
        guard.EntityStat.moveData.freezeCount = 1;
        bridge.Tick(3);
        Assert.True(crystal.IsOwnedBy(side));
        bridge.Tick(60);
        Assert.True(bridge.Simulator.GetCastle(1 - side).EntityStat.HpPercent() < 1);
        // The crystal's shots at the castle have to be credited to the side that holds it, and
        // nothing to the other.
        Assert.True(statistics.GetTotalDamage(side) > 0);
        Assert.Equal(0, statistics.GetTotalDamage(1 - side));

        bridge.Place(1011, 1 - side, crystal.Position.X, crystal.Position.Y);
        bridge.Tick();
        Assert.False(crystal.IsOwnedBy(0) || crystal.IsOwnedBy(1));
        // He is still alive, so the crystal was lost because an enemy stands there too and not
        // because its holder died.
        Assert.True(guard.IsAlive());
    }

    /// Stands and bears a lot.
    private BaseGameEntity Enemy(float x, float y)
    {
        var enemy = battle.Place(Dummy, 1, x, y);
        enemy.EntityStat.moveData.freezeCount = 100;
        return enemy;
    }

    /// <summary>
    /// Looks at the simulator anew whenever it is enumerated. The card under test is among them
    /// while it lives.
    /// </summary>
    private IEnumerable<BaseGameEntity> Friends() => battle.Simulator.EntityDataList.Where(unit => unit.TeamId == 0 && unit.IsAlive());

    /// <summary>
    /// Reads the values for level 1.
    /// </summary>
    private static float Value(int cardId, SkillValueType type) => TestBattle.GameConfig.GetSkillSpellValue(cardId, type, 1);

    /// <summary>
    /// Gives up after 100 frames. The condition is asked before each frame, so one that already
    /// holds costs none, and it is asked once more at the end, so it must not change anything
    /// itself.
    /// </summary>
    private void WaitUntil(Func<bool> condition)
    {
        for (var frame = 0; frame < 100 && !condition(); frame++)
            battle.Tick();
        Assert.True(condition());
    }
}
