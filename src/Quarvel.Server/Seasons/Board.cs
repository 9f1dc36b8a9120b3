/*
 * Holds the ranking of one season, whose number is the grain's key. Put keeps the stored players
 * sorted and saves them; Best and Rank first call Sort, which merges them with the townsfolk. That
 * result is kept until the day changes or Put clears rankedOn.
 */
namespace Quarvel.Server;

/// Players tell it their trophies; the townsfolk fill it up.
internal sealed class Board([PersistentState("board")] IPersistentState<BoardRecord> state, GameData data, ServerOptions options) : Grain, IBoard
{
    public const int Rows = 100;

    /// More than are shown: some fall behind again.
    private const int MostPlayers = 300;

    private List<LeaderBoardDataItem> ranking = [];
    private string[] best = [];
    private DateTime rankedOn;

    public async Task Put(string row)
    {
        var item = RecordJson.Read<LeaderBoardDataItem>(row)!;
        var players = state.State.Players;
        var known = players.FindIndex(player => player.UserId == item.UserId);
        // A newcomer to a full list must beat the last one; a tie is not enough.
        if (known < 0 && players.Count >= MostPlayers && players[^1].Trophy >= item.Trophy)
            return;
        if (known >= 0)
            players.RemoveAt(known);
        // Equals stay ahead of whoever comes later: 400 put into 500, 400, 300 lands at index 2.
        var place = players.FindIndex(player => player.Trophy < item.Trophy);
        players.Insert(place < 0 ? players.Count : place, item);
        if (players.Count > MostPlayers)
            players.RemoveAt(MostPlayers);
        rankedOn = default;
        try
        {
            await state.WriteStateAsync();
        }
        catch
        {
            // Memory now holds a row that storage may lack; the next activation reads the stored
            // state again.
            DeactivateOnIdle();
            throw;
        }
    }

    public Task<string[]> Best()
    {
        Sort();
        return Task.FromResult(best);
    }

    public Task<int> Rank(string userId, int trophies)
    {
        Sort();
        var place = ranking.FindIndex(row => row.UserId == userId);
        // Outside the ranking nobody gets better than 101: with 40 rows above him he is 101, with
        // 250 he is 251.
        return Task.FromResult(place >= 0 ? place + 1 : Math.Max(ranking.Count(row => row.Trophy > trophies), Rows) + 1);
    }

    /// The townsfolk move every day, until the season is over.
    private void Sort()
    {
        // The last tick before the next season. From then on the day stays the season's last one,
        // so the townsfolk stand still.
        var end = Season.Start((int)this.GetPrimaryKeyLong() + 1).AddTicks(-1);
        var now = options.Clock.GetUtcNow().UtcDateTime;
        var day = now < end ? now.Date : end.Date;
        if (rankedOn == day)
            return;
        rankedOn = day;
        // The sort is stable: on equal trophies players come before townsfolk, in their stored
        // order.
        ranking = [.. state.State.Players.Concat(Townsfolk.All.Select(person => person.Row(day, data))).OrderByDescending(row => row.Trophy)];
        for (var i = 0; i < ranking.Count; i++)
            ranking[i].Rank = ranking[i].index = i + 1;
        best = RecordJson.WritePieces(ranking.Take(Rows));
    }
}

internal sealed class BoardRecord
{
    /// The best first.
    public List<LeaderBoardDataItem> Players { get; set; } = [];
}
