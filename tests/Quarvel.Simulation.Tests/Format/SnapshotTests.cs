/*
 * Holds the battle snapshot format to one agreed array, in both directions, and then tests it with
 * random, out-of-range and damaged data. Unit and Deck build the state, Write packs it through
 * DataPacker, and Describe reduces a unit to the fields that must survive exactly. Positions are
 * compared apart from those, with a tolerance, because they lose precision when packed. Decoding
 * depends on the viewing team, which is the second argument of DecodeBattleSnapshot.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class SnapshotTests
{
    /// <summary>
    /// The writing test must produce this array and the reading test starts from it, so a change of
    /// layout on one side alone fails one of them.
    /// </summary>
    private static readonly int[] Golden =
    [
        661313, 1710065, 5555072, 16804, -2143295490, -1084261007, 1065418508, -2145435644, -2147450958, 1892356, 13977857,
        -1616954052, -2143322115, -66244, -2143322114, -82628, -2143322114, 19, 809498898,
    ];

    [Fact]
    public void A_battle_is_written_as_agreed()
    {
        var units = new List<BaseGameEntity>
        {
            Unit(2, 6, 9, CharacterState.Enagage, 0, -3.8f, 255, 2, 4),
            Unit(4, 10, 3, CharacterState.Attack, -3, 4.7f, 127, 1, 1),
            Unit(5, 127, 15, CharacterState.Retreat, 3, 0, 255, 200, 8),
            Unit(231, 0, 1, CharacterState.Deploy, 1, -2, 1),
            Unit(6, 11, 1, CharacterState.ApproachingEnemy, 0, 0, 255, 255, 8),
            Unit(8, 11, 1, CharacterState.Enagage, 0, 0, 255, 129, 8),
            Unit(10, 11, 1, CharacterState.Enagage, 0, 0, 255, 77, 8),
        };
        // The units carry these fields only in some states: unit 4 is attacking and brings its
        // target and start frame back, while unit 6 is merely approaching and its start frame is
        // read as -1.
        units[1].EnemyTargetuid = 5;
        units[1].StartAttackFrame = 38;
        units[1].ccFlags = 1;
        units[1].delayUpdateHpFromStartFrame = 0.16f;
        units[2].ccFlags = 9;
        units[4].EnemyTargetuid = 3;

        Assert.Equal(Golden, Write(units, 40, 5.9f, 10, Deck(true, 3, 4, 2, -5), Deck(false, 10, 9, 8, 7), retreating: true));
    }

    [Fact]
    public void A_battle_is_read_as_agreed()
    {
        var snapshot = DataPacker.DecodeBattleSnapshot(Golden, 0)!;

        Assert.Equal(DataType.SnapIngame, DataPacker.GetTypeOfData(Golden[0]));
        // Mana travels as a whole number, rounded down: 5.9 was written and 5 is read.
        Assert.Equal((40, 5f, 10f), (snapshot.FrameId, snapshot.PlayerResources[0].Mana, snapshot.PlayerResources[1].Mana));
        Assert.Equal([true, false], snapshot.isRetreating);
        // The hand was written as 3, 4, 2, -5; a negative index comes back as -1.
        Assert.Equal([3, 4, 2, -1], snapshot.cardIndexesInHand_team0);
        Assert.Equal([10, 9, 8, 7], snapshot.cardIndexesInHand_team1);
        // Deck 0 was never updated, so its first cooldown still stands at 7; deck 1 was run until
        // nothing was left.
        Assert.Equal([7, 0, 0, 0], snapshot.cooldownData);
        Assert.Equal([true, false, false, false], snapshot.initCooldownData);
        Assert.Equal([2, 4, 5, 231, 6, 8, 10], snapshot.Entities.Select(unit => unit.EntityId));
        Assert.Equal([2, 1, 200, 0, 255, 129, 77], snapshot.Entities.Select(unit => unit.customValue));
        Assert.Equal([6, 10, 127, 0, 11, 11, 11], snapshot.Entities.Select(unit => unit.CardIndex));

        var attacker = snapshot.DicUIdToEntity[4];
        // The delay is stored coarsely: 0.16 was written and 0.18 is read.
        Assert.Equal((CharacterState.Attack, 5, 38, 1, 0.18f), (
            attacker.CurrentState, attacker.EnemyTargetuid, attacker.StartAttackFrame, attacker.ccFlags, attacker.delayUpdateHpFromStartFrame));
        Assert.Equal(-1, snapshot.DicUIdToEntity[6].StartAttackFrame);
        AssertNear(new Vector2(1, -1.3f), snapshot.DicUIdToEntity[231].Position);
        // Team 1 sees the board turned round: (1, -2) becomes (-1, 2), and the view's shift of 0.7
        // makes it (-1, 2.7).
        AssertNear(new Vector2(-1, 2.7f), DataPacker.DecodeBattleSnapshot(Golden, 1)!.DicUIdToEntity[231].Position);
    }

    [Theory]
    [InlineData(41)]
    [InlineData(2799)]
    public void Whoever_is_unhurt_looks_unhurt(int hp)
    {
        var hall = Unit(2, 0, 1, CharacterState.Enagage, 0, 0, 0);
        // Health times a rounded reciprocal can fall just short of 1, as 41 * (1f / 41) does in
        // single precision. Cutting that down to a whole code would show a full hall as slightly
        // hurt.
        hall.EntityStat.reverseMaxHp = 1f / hp;
        hall.SetHp(hp);
        var seen = DataPacker.DecodeBattleSnapshot(Write([hall], 1, 0, 0, Deck(true, 3, 4, 2, -5), Deck(false, 10, 9, 8, 7)), 0)!;
        Assert.Equal(1, seen.DicUIdToEntity[2].EntityStat.HpPercent());
    }

    [Fact]
    public void Any_mix_of_units_comes_back_as_it_was()
    {
        var random = new Random(7);
        int[] widths = [0, 1, 4, 8];
        for (var round = 0; round < 300; round++)
        {
            // At most 230 units are made, so ids run from 2 to 231. ToList is needed because the
            // query draws random numbers: enumerating it again would build different units.
            var units = Enumerable.Range(2, random.Next(231)).Select(uid =>
            {
                var bits = widths[random.Next(4)];
                // The custom value has to fit its width: 0 bits leave only 0, and 8 bits allow 0
                // to 255.
                return Unit(uid, random.Next(128), random.Next(1, 16), (CharacterState)random.Next(8),
                    random.NextSingle() * 6 - 3, random.NextSingle() * 9.4f - 4.7f, random.Next(256), random.Next(1 << bits), bits);
            }).ToList();
            // Expectations are taken before Write, so a change that packing made to the units
            // themselves would show up too.
            var expected = units.ConvertAll(Describe);
            var places = units.ConvertAll(unit => unit.Position);

            var decoded = DataPacker.DecodeBattleSnapshot(Write(units, round, 3, 4, Deck(true, 3, 4, 5, 6), Deck(true, 3, 4, 5, 6)), 0)!;

            Assert.Equal(expected, decoded.Entities.ConvertAll(Describe));
            // A decoded position has the view's centre added, so the same offset is added to the
            // place that was written.
            for (var i = 0; i < places.Count; i++)
                AssertNear(places[i] + BattleConfigs.LocalCenter, decoded.Entities[i].Position);
        }
    }

    [Fact]
    public void A_wild_number_spoils_no_other_field()
    {
        Action<BaseGameEntity>[] wild =
        [
            unit => unit.Position = new Vector2(-3.25f, 0), unit => unit.Position = new Vector2(float.NaN, 99),
            unit => unit.cardLevel = -1, unit => unit.cardLevel = 40, unit => unit.CardIndex = 300, unit => unit.EnemyTargetuid = -5,
            unit => unit.SetHp(7), unit => unit.SetCustomValue(900, EntityCustomValueType.valueSmallerThan_256),
            unit => (unit.CurrentState, unit.Position) = (CharacterState.Retreat, new Vector2(-3.01f, 0)),
            unit => (unit.CurrentState, unit.Position) = (CharacterState.None, new Vector2(-3, -4.7f)),
        ];
        // Each round spoils only the middle unit. If an oversized value spilled into the
        // neighbouring bits, the units before and after it would decode differently.
        foreach (var spoil in wild)
        {
            List<BaseGameEntity> units = [.. Enumerable.Range(4, 3).Select(uid => Unit(uid, 9, 5, CharacterState.Enagage, 1, 1, 200, 3, 8))];
            var neighbours = new[] { Describe(units[0]), Describe(units[2]) };
            spoil(units[1]);

            var decoded = DataPacker.DecodeBattleSnapshot(Write(units, 9999, 16, -3, Deck(true, 3, 4, 5, 6), Deck(true, 3, 4, 5, 6)), 0)!;

            Assert.Equal([4, 5, 6], decoded.Entities.ConvertAll(unit => unit.EntityId));
            Assert.Equal(neighbours, new[] { Describe(decoded.Entities[0]), Describe(decoded.Entities[2]) });
            // Even NaN must end up inside the field, whose edges lie at 3 and -3; the extra 0.001
            // allows for rounding.
            Assert.InRange(decoded.Entities[1].Position.X, -3.001f, 3.001f);
            // Mana is held between 0 and 15: 16 was written for one player and -3 for the other.
            Assert.Equal((15f, 0f), (decoded.PlayerResources[0].Mana, decoded.PlayerResources[1].Mana));
        }
    }

    [Fact]
    public void Hostile_arrays_do_no_harm()
    {
        // The results in both loops are ignored, since an exception is what would fail the test.
        // The fixed seed repeats the same arrays on each run.
        var random = new Random(3);
        for (var length = 0; length < Golden.Length; length++)
            DataPacker.DecodeBattleSnapshot(Golden[..length], 0);
        for (var round = 0; round < 20000; round++)
        {
            var data = new int[random.Next(40)];
            // About one value in eight is int.MinValue, which has no positive counterpart and
            // which uniform draws would hardly ever hit.
            for (var i = 0; i < data.Length; i++)
                data[i] = random.Next(8) == 0 ? int.MinValue : random.Next(int.MinValue, int.MaxValue);
            DataPacker.DecodeBattleSnapshot(data, round & 1);
            DataPacker.DecocdeInputData(data);
        }
        // One missing integer at the end is enough to have the whole snapshot refused, rather than
        // read in part.
        Assert.Null(DataPacker.DecodeBattleSnapshot(Golden[..^1], 0));
        Assert.Null(DataPacker.DecodeBattleSnapshot([], 0));
    }

    private static int[] Write(
        List<BaseGameEntity> units, int frame, float mana0, float mana1, DeckData deck0, DeckData deck1, bool retreating = false) =>
        DataPacker.CreateBattleSnapshot(
            units, [new() { Mana = mana0 }, new() { Mana = mana1 }], [new() { isRetreating = retreating }, new()], [deck0, deck1],
            frame, DataType.SnapIngame);

    /// <summary>
    /// Health is given as the code from 0 to 255 that should be sent, and bits is the width of the
    /// custom value: 0, 1, 4 or 8.
    /// </summary>
    private static BaseGameEntity Unit(
        int uid, int index, int level, CharacterState state, float x, float y, int hpCode, int custom = 0, int bits = 0)
    {
        var unit = new BaseGameEntity
        {
            EntityId = uid, CardIndex = index, cardLevel = level, CurrentState = state, Position = new Vector2(x, y),
        };
        unit.EntityStat.reverseMaxHp = 1 / 255f;
        // The extra half keeps health away from the border between two codes: 200.5 / 255 is still
        // code 200 after a small rounding error.
        unit.SetHp(hpCode + 0.5f);
        // The position in this list is the enum value, so widths 0, 1, 4 and 8 become types 0, 1,
        // 2 and 3.
        unit.SetCustomValue(custom, (EntityCustomValueType)Array.IndexOf([0, 1, 4, 8], bits));
        return unit;
    }

    /// <summary>
    /// The factor is slightly above 255 so that a share of exactly 200 / 255 gives 200.008 and is
    /// cut to 200, where float rounding could otherwise leave 199.
    /// </summary>
    private static (int, int, int, CharacterState, int, int, EntityCustomValueType) Describe(BaseGameEntity unit) => (
        unit.EntityId, unit.CardIndex, unit.cardLevel, unit.CurrentState, (int)(unit.EntityStat.HpPercent() * 255.01f),
        unit.customValue, unit.customValueType);

    private static DeckData Deck(bool heroWaits, params int[] hand)
    {
        var deck = TestBattle.Deck();
        deck.Init(TestBattle.PlainConfig, new CustomRandomService(1));
        // Long past its first cooldown.
        for (var frame = 0; !heroWaits && frame < 1000; frame++)
            deck.OnUpdate(frame, 0.2f);
        // The hand is set last, so that it replaces whatever Init and the updates dealt.
        deck.DeckDataGenerator.SetListCardsInHand([.. hand]);
        return deck;
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.InRange(Vector2.Distance(expected, actual), 0, 0.04f);
}
