/*
 * Lays new rewards on the lucky wheel, for gems when Param_1 is 0 and otherwise for one of the
 * day's videos.
 */
namespace Quarvel.Server;

/// Other rewards on the lucky wheel, for gems or a video.
internal sealed class RefreshSpinReward : IOperation
{
    public void Run(Player player, Message request)
    {
        var videos = player.Record.Wheel.VideoRefreshes;
        if (request.Int(ParameterCode.Param_1) == 0)
            player.Pay(gems: player.Data.Constants.Luckyspinrefreshcost);
        else
        {
            // Refreshes are counted apart from video spins, so 3 of each fit into a day.
            Refusal.If(videos.On(player.Now) >= Player.VideosForWheel, ErrorCode.FreeSpinFailed, "No more videos today");
            videos.Add(player.Now);
        }
        player.FillWheel();
        player.Answer(OperationsCode.RefreshSpinReward, new()
        {
            [ParameterCode.Param_2] = Player.VideosForWheel - videos.On(player.Now),
            [ParameterCode.SpinRewardPool] = RecordJson.Write(player.Record.Wheel.Fields),
        });
    }
}
