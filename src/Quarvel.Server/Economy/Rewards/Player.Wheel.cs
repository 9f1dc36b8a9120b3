namespace Quarvel.Server;

internal partial class Player
{
    public const int VideosForWheel = 3;

    /// New rewards on the wheel.
    public void FillWheel() => Record.Wheel.Fields = Data.Rules.Wheel.GenerateRewardPool(Record.Battles.Arena);

    public void TellWheel(List<SpinReward>? won = null)
    {
        var wheel = Record.Wheel;
        Answer(OperationsCode.DailySpin, new()
        {
            [ParameterCode.FreeSpinCount] = Now >= wheel.NextFreeSpin ? 1 : 0,
            [ParameterCode.Param_1] = VideosForWheel - wheel.VideoSpins.On(Now),
            [ParameterCode.Param_2] = VideosForWheel - wheel.VideoRefreshes.On(Now),
            [ParameterCode.SpinRewardPool] = RecordJson.Write(wheel.Fields),
            [ParameterCode.SpinReward] = won is null ? null : RecordJson.Write(won),
            [ParameterCode.DateTime] = DateTime.SpecifyKind(wheel.NextFreeSpin, DateTimeKind.Utc).ToBinary(),
        });
    }
}
