/*
 * Checks rewards that are limited by day, by trophies or by count: the daily nest, the trophy
 * road, the wheel and the garden. The tests move `account.Now` to reach the next day and set
 * trophies or garden progress directly in the record. Most claims carry a uid, and repeating the
 * last claim shows its pack again instead of giving another.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Economy;

public class RewardTests
{
    private readonly TestAccount account = new() { Record = { Purse = { Gems = 1000 } } };

    [Fact]
    public void The_daily_nest_holds_one_pack_a_day()
    {
        var heard = account.Ask(Nest("a"));
        Assert.Equal(OperationsCode.OpenLootBox, heard[0].Operation);
        // The first day has number 0, and the status false says that nothing is left to take
        // today.
        Assert.Equal((EventCode.UserDailyRewardData, 0, false), (heard[1].Event, heard[1].Int(ParameterCode.DailyReward), heard[1].Bool(ParameterCode.Status)));
        // The same uid on the same day shows the pack again; the next line tries a new uid and is
        // refused.
        Assert.Single(account.Ask(Nest("a")));
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Nest("b")));
        // The calendar has 28 days and starts again: day 27 gives 27, day 28 gives 0 and day 29
        // gives 1.
        for (var day = 1; day < 30; day++)
        {
            account.Now = account.Now.AddDays(1);
            Assert.Equal(day % 28, account.Ask(Nest("day " + day))[1].Int(ParameterCode.DailyReward));
        }
    }

    [Fact]
    public void The_trophy_road_is_walked_step_by_step()
    {
        // Enough for steps 1 to 4, while step 5 stays out of reach.
        account.Record.Battles.MaxTrophies = 120;
        // Step 2 has its trophies but must wait for step 1.
        Assert.Equal(ErrorCode.RoadMap, account.Refused(Road(2)));
        Assert.Equal(1, account.Ask(Road(1))[0].Int(ParameterCode.Reward));
        Assert.Equal(1005, account.Ask(Road(2))[0].Int(ParameterCode.Reward));
        account.Ask(Road(3));
        Assert.Equal([OperationsCode.Roadmap, OperationsCode.OpenLootBox], account.Ask(Road(4)).Take(2).Select(answer => answer.Operation));
        // Only the step taken last may be repeated, and it brings just its pack; step 3 below is
        // refused.
        Assert.Single(account.Ask(Road(4)));
        Assert.Equal(ErrorCode.RoadMap, account.Refused(Road(3)));
        Assert.Equal(ErrorCode.RoadMap, account.Refused(Road(5)));
    }

    [Fact]
    public void The_wheel_turns_for_nothing_once_a_day_and_else_for_gems_or_videos()
    {
        var constants = TestAccount.Data.Constants;
        // This type turns nothing and only reports what is left: one free turn, three by video and
        // three refreshes by video.
        var before = account.Ask(Spin(DailySpinType.None, 0))[0];
        Assert.Equal((1, 3, 3), (before.Int(ParameterCode.FreeSpinCount), before.Int(ParameterCode.Param_1), before.Int(ParameterCode.Param_2)));

        var after = account.Ask(Spin(DailySpinType.FreeSpin, 1))[0];
        var won = Assert.Single(Rewards(after, ParameterCode.SpinReward));
        // The prize must be one of the fields that were shown before the turn.
        Assert.Contains(Rewards(before, ParameterCode.SpinRewardPool), field => (field.itemType, field.contentId, field.contentCapacity) == (won.itemType, won.contentId, won.contentCapacity));
        // The free turn is used up and the answer names the time of the next one.
        Assert.Equal((0, account.Now.AddMinutes(constants.Luckyspincooldown)), (after.Int(ParameterCode.FreeSpinCount), DateTime.FromBinary(after.Long(ParameterCode.DateTime))));
        Assert.Equal(ErrorCode.FreeSpinFailed, account.Refused(Spin(DailySpinType.FreeSpin, 1)));

        Assert.Equal(5, Rewards(account.Ask(Spin(DailySpinType.GemSpin, 5))[0], ParameterCode.SpinReward).Length);
        // Five turns cost the second price in the list, and the free turn before cost nothing.
        Assert.Equal(constants.Luckyspinpaidcost[1], account.Record.Purse.GemsSpent);
        // There is no price for 1000 turns, so the quantity itself is refused.
        Assert.Equal(ErrorCode.InvalidParameters, account.Refused(Spin(DailySpinType.GemSpin, 1000)));

        // Turns and refreshes have separate limits of three, and each pass uses one of both. The
        // refreshes left run 2, 1, 0.
        for (var video = 0; video < 3; video++)
        {
            account.Ask(Spin(DailySpinType.AdsSpin, 1));
            Assert.Equal(2 - video, account.Ask(new(OperationsCode.RefreshSpinReward) { [ParameterCode.Param_1] = 1 })[0].Int(ParameterCode.Param_2));
        }
        Assert.Equal(ErrorCode.FreeSpinFailed, account.Refused(Spin(DailySpinType.AdsSpin, 1)));
        Assert.Equal(ErrorCode.FreeSpinFailed, account.Refused(new(OperationsCode.RefreshSpinReward) { [ParameterCode.Param_1] = 1 }));
        // With 0 the refresh is paid in gems, which still works after the videos are used up.
        account.Ask(new(OperationsCode.RefreshSpinReward) { [ParameterCode.Param_1] = 0 });
        Assert.Equal(constants.Luckyspinpaidcost[1] + constants.Luckyspinrefreshcost, account.Record.Purse.GemsSpent);
        // A new day brings back both the free turn and the video turns; `Ask` has to succeed for
        // each.
        account.Now = account.Now.AddDays(1);
        account.Ask(Spin(DailySpinType.AdsSpin, 1));
        account.Ask(Spin(DailySpinType.FreeSpin, 1));
    }

    [Fact]
    public void A_harvested_garden_is_told_with_the_pack()
    {
        account.Record.GiantQuest = new() { StartTimeQuest = account.Now.Ticks, RewardProgress = 6 };
        var heard = account.Ask(new(OperationsCode.CasualModeClaimReward) { [ParameterCode.PackUID] = "ripe" });
        // The pack brings other messages too; `Single` demands that the garden is told exactly
        // once.
        var garden = heard.Single(answer => answer is { Kind: MessageKind.Operation, Operation: OperationsCode.CasualModeInformation });
        Assert.Equal(1, RecordJson.Read<UserCasualModeData>(garden.Text(ParameterCode.Data))!.RewardState);
    }

    private static Message Nest(string uid) => new(OperationsCode.ClaimDailyReward) { [ParameterCode.PackUID] = uid };

    /// <summary>
    /// All steps share one uid, so a repeat can only be recognised together with its step.
    /// </summary>
    private static Message Road(int step) => new(OperationsCode.Roadmap) { [ParameterCode.Roadmap] = step, [ParameterCode.PackUID] = "old" };

    private static Message Spin(DailySpinType type, int quantity) => new(OperationsCode.DailySpin) { [ParameterCode.SpinType] = type, [ParameterCode.Quantity] = quantity };

    private static SpinReward[] Rewards(Message answer, ParameterCode code) => RecordJson.Read<SpinReward[]>(answer.Text(code))!;
}
