namespace Quarvel.Server;

internal partial class Player
{
    /// What the player holds in the season that runs, though he hasn't been here since it began.
    public int Trophies => IsSeasonOver ? Data.Rules.Seasons.GetTrophiesInNewSeason(Record.Battles.Trophies) : Record.Battles.Trophies;

    public bool IsSeasonOver => Record.Season.Number >= 0 && Record.Season.Number < Season.At(Now);

    /// Ends the player's last season when he logs in, once however many went by: he keeps a part of his trophies and gets a pack.
    public void EnterSeason()
    {
        var (history, battles) = (Record.Season, Record.Battles);
        if (IsSeasonOver && battles.MaxTrophies > 0)
        {
            // The pack that still waits may be the larger one.
            if (!history.IsRewardWaiting || battles.Trophies >= history.LastTrophies)
                (history.LastTrophies, history.RewardOf, history.IsRewardWaiting) = (battles.Trophies, history.Number, true);
            battles.Trophies = Trophies;
        }
        history.Number = Math.Max(history.Number, Season.At(Now));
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
