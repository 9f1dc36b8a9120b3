/*
 * Fills the lucky wheel and tells the player about it. Both answers go out as DailySpin and start
 * from CountSpins: TellSpins sends just the counts, while TellWheel adds the fields, the won
 * rewards and the time of the next free spin.
 */
namespace Quarvel.Server;

internal partial class Player
{
    public const int VideosForWheel = 3;

    /// New rewards on the wheel.
    public void FillWheel() => Record.Wheel.Fields = Data.Rules.Wheel.GenerateRewardPool(Record.Battles.Arena);

    public void TellWheel(List<SpinReward>? won = null)
    {
        var (wheel, answer) = (Record.Wheel, CountSpins());
        answer[ParameterCode.SpinRewardPool] = RecordJson.Write(wheel.Fields);
        answer[ParameterCode.SpinReward] = won is null ? null : RecordJson.Write(won);
        // ToBinary writes the kind of time into the number, so it is set to UTC first.
        answer[ParameterCode.DateTime] = DateTime.SpecifyKind(wheel.NextFreeSpin, DateTimeKind.Utc).ToBinary();
        Answer(OperationsCode.DailySpin, answer);
    }

    /// Leaves the rewards as they lie before the player.
    public void TellSpins() => Answer(OperationsCode.DailySpin, CountSpins());

    /// <summary>
    /// Videos are told as what is left today: 1 of 3 used gives 2.
    /// </summary>
    private Parameters CountSpins() => new()
    {
        [ParameterCode.FreeSpinCount] = Now >= Record.Wheel.NextFreeSpin ? 1 : 0,
        [ParameterCode.Param_1] = VideosForWheel - Record.Wheel.VideoSpins.On(Now),
        [ParameterCode.Param_2] = VideosForWheel - Record.Wheel.VideoRefreshes.On(Now),
    };
}
