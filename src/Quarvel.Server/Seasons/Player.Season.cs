namespace Quarvel.Server;

internal partial class Player
{
    /// Ends the last season for this player, if it is over: he keeps a part of his trophies and gets a pack.
    public void EnterSeason()
    {
        var (history, battles) = (Record.Season, Record.Battles);
        var number = Season.At(Now);
        if (history.Number >= number)
            return;
        if (history.Number >= 0 && battles.MaxTrophies > 0)
        {
            (history.LastTrophies, history.RewardOf, history.IsRewardWaiting) = (battles.Trophies, history.Number, true);
            battles.Trophies = Data.Rules.Seasons.GetTrophiesInNewSeason(battles.Trophies);
        }
        history.Number = number;
    }

    /// The client's start-up waits for this.
    public void TellSeason() => TellSeason(Season.At(Now));

    /// `board` holds the final rows of a season that is over.
    public void TellSeason(int number, string board = "") => Answer(OperationsCode.SeasonData, new()
    {
        [ParameterCode.Seasons] = RecordJson.Write(new Protocol.SeasonData
        {
            Id = number,
            StartTime = Season.Start(number).Ticks,
            EndTime = Season.Start(number + 1).Ticks,
            cacheData = board,
            seasonPhase = (int)SeasonPhase.Running,
        }),
    });
}
