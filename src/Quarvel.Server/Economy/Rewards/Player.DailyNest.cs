/*
 * Tells the nest's current step, counted from 0, whether it can be claimed, and when the next date
 * begins.
 */
namespace Quarvel.Server;

internal partial class Player
{
    public void TellDailyNest() => Tell(new Message(EventCode.UserDailyRewardData)
    {
        [ParameterCode.DailyReward] = Record.Nest.Today(Now, Data.DailyRewards.listData.Count),
        [ParameterCode.Status] = Record.Nest.IsOpen(Now),
        [ParameterCode.DateTime] = Now.Date.AddDays(1).Ticks,
    });
}
