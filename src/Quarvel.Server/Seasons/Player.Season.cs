namespace Quarvel.Server;

internal partial class Player
{
    /// What the player holds in the season that runs, though he hasn't been here since it began.
    public int Trophies => IsSeasonOver ? Data.Rules.Seasons.GetTrophiesInNewSeason(Record.Battles.Trophies) : Record.Battles.Trophies;

    public bool IsSeasonOver => Record.Season.Number >= 0 && Record.Season.Number < Season.At(Now);

    /// Ends the player's last season when he logs in: he keeps a part of his trophies, once however many went by, and gets a pack for each, as far back as he can look.
    public void EnterSeason()
    {
        var (history, battles, now) = (Record.Season, Record.Battles, Season.At(Now));
        if (IsSeasonOver && battles.MaxTrophies > 0)
        {
            history.Expect(history.Number, battles.Trophies);
            battles.Trophies = Trophies;
            for (var missed = Math.Max(history.Number + 1, now - Season.Remembered); missed < now; missed++)
                history.Expect(missed, battles.Trophies);
        }
        history.Number = Math.Max(history.Number, now);
    }

    public void TellSeasonReward() => Answer(OperationsCode.SeasonRewardData, new()
    {
        [ParameterCode.Trophy] = Record.Season.LastTrophies,
        [ParameterCode.SeasonRewardStatus] = Record.Season.IsRewardWaiting,
    });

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
