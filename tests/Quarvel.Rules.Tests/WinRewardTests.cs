/*
 * Checks what a victory brings: packs from a repeating cycle, gold up to a daily limit, the record
 * of recent results, and the wheel. The helpers keep no progress of the player themselves but take
 * it as ref arguments, so a test holds these counters in locals and passes them on from call to
 * call. The time is an argument too, which keeps the daily limit independent of the real clock.
 */
namespace Quarvel.Rules.Tests;

public class WinRewardTests
{
    private static readonly DateTime Now = new(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly SheetConfigManager config = new();

    [Fact]
    public void Packs_come_round_in_the_order_of_their_cycle()
    {
        var rewards = new WinRewardGenerator(config, 4);
        var cycle = config.GetChestCycleConfigDatas();
        // The count is passed by value, so the changes made through ref end with this call and
        // each question stands alone.
        int Pack(int packCount, TutorialCardPackConfigData? tutorial = null)
        {
            int threshold = 0, gold = 0;
            var day = "1/1/2026";
            return rewards.GenerateReward(ref packCount, ref threshold, ref gold, ref day, true, 1, tutorial, Now).packId;
        }

        // The cycle begins after the 4 packs given to the constructor: count 5 is row 5 - 4 = 1,
        // and a full cycle later it is row 0 again. Below 4 the tutorial row decides.
        Assert.Equal(cycle[1].Packid, Pack(5));
        Assert.Equal(cycle[0].Packid, Pack(4 + cycle.Length));
        Assert.Equal((int)CardPackType.HeroPack, Pack(3, new() { CARDPACKTYPE = CardPackType.HeroPack }));
    }

    [Fact]
    public void Gold_is_given_for_the_first_wins_of_a_day()
    {
        var rewards = new WinRewardGenerator(config, 0);
        var arena = config.GetArenaConfigDatas()[0];
        int packs = 0, threshold = 0, gold = arena.Maxnumofgoldreward;
        var day = "";

        var firstToday = rewards.GenerateReward(ref packs, ref threshold, ref gold, ref day, false, 1, null, Now);
        // The first call has moved day on to today, so this time a full counter holds and the win
        // brings no gold.
        gold = arena.Maxnumofgoldreward;
        var oneTooMany = rewards.GenerateReward(ref packs, ref threshold, ref gold, ref day, false, 1, null, Now);

        Assert.Equal((-1, arena.Goldrewardperwin), (firstToday.packId, firstToday.gold));
        Assert.Equal(0, oneTooMany.gold);
    }

    [Fact]
    public void A_silver_pack_can_be_skipped_twice_before_the_cycle_moves_on()
    {
        var rewards = new WinRewardGenerator(config, 0);
        var cycle = config.GetChestCycleConfigDatas();
        int Skips(CardPackType type)
        {
            // Starts at the first row of the cycle with this pack, which works because the
            // generator here has no packs before the cycle.
            int packCount = Array.FindIndex(cycle, row => row.Packid == (int)type), before = packCount, skipCount = 0, skips = 0;
            // skipCount lives on between the calls, as it is what lets a silver pack stay for two
            // skips and go at the third.
            for (; packCount == before; skips++)
                rewards.OnSkipCardPack(ref packCount, ref skipCount);
            return skips;
        }

        Assert.Equal(3, Skips(CardPackType.SilverPack));
        Assert.Equal(1, Skips(CardPackType.GoldenPack));
    }

    [Fact]
    public void The_last_five_results_are_remembered()
    {
        var scores = new CalculateUserScoreHelper(config);
        var state = 0;

        scores.UpdateWinLoseState(BattleResult.Lose, ref state, 200);
        // Five bits, the newest at 16, where a set bit is a defeat. A win then shifts 16 to 8 and
        // adds nothing: four wins of five, and a streak of 1 before the defeat.
        Assert.Equal((16, 0), (state, CalculateUserScoreHelper.GetWinStreak(state)));
        scores.UpdateWinLoseState(BattleResult.Win, ref state, 200);
        Assert.Equal((8, 4, 1), (state, CalculateUserScoreHelper.GetWinCountInLast5Battle(state), CalculateUserScoreHelper.GetWinStreak(state)));
        Assert.Equal(BattleResult.Win, CalculateUserScoreHelper.GetLastBattleResult(state));
        scores.UpdateWinLoseState(BattleResult.Win, ref state, 100);
        // At 100 even a win sets all five bits, 16 + 8 + 4 + 2 + 1, as if all five had been lost.
        Assert.Equal(31, state);
    }

    [Fact]
    public void The_wheel_always_has_something_on_every_field()
    {
        var wheel = new DailySpinGenerateHelper(config, new GameSheets().Get<LuckySpinCycleConfig>().dataArray);
        for (var arena = 1; arena <= 10; arena++)
        {
            var pool = wheel.GenerateRewardPool(arena);
            Assert.Equal(8, pool.Length);
            Assert.All(pool, field => Assert.True(field.contentCapacity > 0));
        }

        var cycle = 0;
        var slots = wheel.GetRewardIds(DailySpinType.GemSpin, ref cycle, 8);
        // Of eight gem spins the seventh lands on field 7, and the others on 2 or 6.
        Assert.Equal((7, 2), (slots[6], cycle));
        Assert.All(slots.Take(6).Append(slots[7]), slot => Assert.Contains(slot, new[] { 2, 6 }));
        Assert.NotEmpty(wheel.GetRewardIds(DailySpinType.AdsSpin, ref cycle, 7));
    }
}
