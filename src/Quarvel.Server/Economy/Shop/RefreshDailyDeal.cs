namespace Quarvel.Server;

/// Other deals for today, for gems or a video.
internal sealed class RefreshDailyDeal : IOperation
{
    public void Run(Player player, Message request)
    {
        var (board, constants) = (player.Record.Deals, player.Data.Constants);
        // A new day brings them for nothing.
        if (player.Now < board.Until)
            if (request.Int(ParameterCode.Param_1) == 0)
            {
                Refusal.If(board.VideoRefreshes >= constants.MaxAdsRefreshDailyDeal, ErrorCode.DailyDeal, "No more videos today");
                board.VideoRefreshes++;
                player.RefreshDeals();
            }
            else
            {
                player.Pay(gems: player.Data.Rules.Prices.GetDealRefresh(board.GemRefreshes));
                board.GemRefreshes++;
                player.RefreshDeals();
            }
        player.TellDeals();
        player.Answer(OperationsCode.RefreshDailyDeal);
    }
}
