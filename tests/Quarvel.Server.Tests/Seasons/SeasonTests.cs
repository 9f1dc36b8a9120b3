/*
 * Checks what the end of a season does to trophies, rewards and the leaderboard, for players who
 * are present, away or only looked at. Tests with a server move its clock with Pass and sign
 * clients in again. The others set the time of a TestAccount and call EnterSeason, or reckon with
 * the townsfolk alone. Board and Read unpack the JSON that the answers carry as text.
 */
namespace Quarvel.Tests.Seasons;

public class SeasonTests
{
    [Fact]
    public async Task A_season_ends_while_players_are_there_and_while_they_are_away()
    {
        await using var server = await TestServer.Start();
        using TestPlayer here = new(server), away = new(server);
        foreach (var player in (TestPlayer[])[here, away])
        {
            player.Login();
            player.Ask(new(OperationsCode.Leaderboard));
            // One lesson won gives the 30 trophies that the reward shows below. Waiting for Trophy
            // makes sure they are counted before a player leaves.
            player.Send(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
            player.Hear(EventCode.Trophy);
        }
        away.Dispose();
        var old = Season.At(server.Now);
        // This lands one hour into the next season: with five days left, the clock moves by five
        // days and one hour.
        server.Pass(Season.Start(old + 1) - server.Now + TimeSpan.FromHours(1));

        here.Connect();
        // He was there before the change, so he is told of the end with 3 and then of the new
        // season with 1, in this order.
        Assert.Equal(3, here.Hear(EventCode.SeasonReset).Int(ParameterCode.SeasonStatus));
        Assert.Equal(1, here.Hear(EventCode.SeasonReset).Int(ParameterCode.SeasonStatus));
        using var back = new TestPlayer(server, away.UserId);
        foreach (var player in (TestPlayer[])[here, back])
        {
            player.Login();
            Assert.Equal(old + 1, Read(player.Hear(OperationsCode.SeasonData)).Id);
            var reward = player.Ask(new(OperationsCode.SeasonRewardData));
            Assert.Equal((30, true), (reward.Int(ParameterCode.Trophy), reward.Bool(ParameterCode.SeasonRewardStatus)));
        }

        var past = Read(here.Ask(new(OperationsCode.SeasonData) { [ParameterCode.SeasonsId] = old }));
        Assert.Equal(100, RecordJson.Read<LeaderBoardDataItem[]>(past.cacheData)!.Length);
        // A season that hasn't begun is answered with the id -1 and not with an error.
        Assert.Equal(-1, Read(here.Ask(new(OperationsCode.SeasonData) { [ParameterCode.SeasonsId] = old + 2 })).Id);
    }

    /// Whatever his game heard at his last visit: in a season's last minute nobody begins a ranked battle, and after it everybody may.
    [Fact]
    public async Task Who_signs_in_hears_whether_the_season_is_ending()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        Assert.Equal(1, Status());
        // Fifty seconds before the end lies within the last minute, so the status is 2. The minute
        // that passes next leads ten seconds into the new season, where it is 1 again.
        server.Pass(Season.Start(Season.At(server.Now) + 1) - server.Now - TimeSpan.FromSeconds(50));
        player.Login();
        Assert.Equal(2, Status());
        server.Pass(TimeSpan.FromMinutes(1));
        player.Login();
        Assert.Equal(1, Status());

        int Status() => player.Hear(EventCode.SeasonReset).Int(ParameterCode.SeasonStatus);
    }

    [Fact]
    public async Task Who_looks_at_somebody_does_not_end_his_seasons()
    {
        await using var server = await TestServer.Start();
        using var away = new TestPlayer(server);
        away.Login();
        away.Send(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
        away.Hear(EventCode.Trophy);
        away.Dispose();
        await server.Restart();
        // The stored text is searched for the 30 trophies of the lesson, so these must have been
        // earned and saved before. 2600 is high enough to fall when a season ends.
        server.Remember(away.UserId, "Trophies\":30", "Trophies\":2600");

        using var friend = new TestPlayer(server);
        friend.Login();
        for (var season = 1; season <= 3; season++)
        {
            server.Pass(Season.Length);
            var profile = friend.Ask(new(OperationsCode.UserInfo) { [ParameterCode.UserId] = away.UserId });
            // What lies above 1000 is halved: 1000 + 1600 / 2 = 1800. If a look ended the season
            // for him, the second look would already show 1400.
            Assert.Equal(1800, profile.Int(ParameterCode.Trophy));
        }

        using var back = new TestPlayer(server, away.UserId);
        Assert.Equal(1800, back.Login().Int(ParameterCode.Trophy));
        // The reward goes by what he had when his season ended, before the fall.
        Assert.Equal(2600, back.Ask(new(OperationsCode.SeasonRewardData)).Int(ParameterCode.Trophy));
    }

    [Fact]
    public void High_trophies_fall_once_and_each_season_that_ended_is_paid()
    {
        var account = new TestAccount();
        // The first call puts the account into the present season, so that there is one to end
        // later.
        account.Do(player => player.EnterSeason());
        (account.Record.Battles.Trophies, account.Record.Battles.MaxTrophies) = (2000, 2100);
        // Two seasons end at once, yet the trophies fall only once, from 2000 to 1500. The second
        // call within the same season must change nothing.
        account.Now += Season.Length * 2;
        account.Do(player => player.EnterSeason());
        account.Do(player => player.EnterSeason());
        Assert.Equal(1500, account.Record.Battles.Trophies);
        // He doesn't open them, and another one ends.
        account.Now += Season.Length;
        account.Do(player => player.EnterSeason());
        Assert.Equal(1250, account.Record.Battles.Trophies);

        var claim = new Message(OperationsCode.ClaimSeasonReward) { [ParameterCode.UserId] = "somebody" };
        // Three rewards wait, oldest first: 2000 for the season he played, 1500 for the one he
        // missed after the fall, and 1500 for the third, which ended before the trophies fell to
        // 1250.
        foreach (var trophies in (int[])[2000, 1500, 1500])
        {
            var waiting = account.Ask(new(OperationsCode.SeasonRewardData))[0];
            Assert.Equal((trophies, true), (waiting.Int(ParameterCode.Trophy), waiting.Bool(ParameterCode.SeasonRewardStatus)));
            // A new id stands for a new claim. The repeated claim with the same id must return the
            // same pack and use up no further reward, or the next round would find the wrong one.
            claim[ParameterCode.PackUID] = Guid.NewGuid().ToString();
            // The game asks again when no answer comes.
            var packs = new[] { account.Ask(claim)[0], account.Ask(claim)[0] }.Select(answer => answer.Text(ParameterCode.ContentPack));
            Assert.Single(packs.Distinct());
        }
        // All three are claimed, so a fourth id finds nothing and is refused.
        claim[ParameterCode.PackUID] = "one too many";
        Assert.Equal(ErrorCode.SeasonReset, account.Refused(claim));
    }

    [Fact]
    public async Task The_leaderboard_always_has_a_hundred_rows_and_knows_ones_own_rank()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        var first = Board(player);
        // A newcomer ranks below the hundred rows that are shown, so his rank has to come
        // separately from them.
        Assert.InRange(first.Rank, 101, 200);
        server.Pass(TimeSpan.FromDays(1));
        var second = Board(player);
        // The player did nothing in between, so the change comes from the others on the board,
        // whose trophies move with the days.
        Assert.NotEqual(first.Rows.Select(row => row.Trophy), second.Rows.Select(row => row.Trophy));
        foreach (var rows in (LeaderBoardDataItem[][])[first.Rows, second.Rows])
        {
            Assert.Equal(100, rows.Length);
            // OrderByDescending is stable, so rows with equal trophies keep their places and can't
            // fail this check.
            Assert.Equal(rows.OrderByDescending(row => row.Trophy).Select(row => row.UserId), rows.Select(row => row.UserId));
        }
    }

    [Fact]
    public void Every_season_may_have_another_champion()
    {
        var rules = new GameData().Rules.Seasons;
        // One tick before a season starts is the last moment of the one before it, when its
        // champion is decided.
        var champions = Enumerable.Range(1, 13).Select(season => Townsfolk.All.MaxBy(person => person.TrophiesAt(Season.Start(season).AddTicks(-1), rules))!.Name).ToList();
        Assert.True(champions.Distinct().Count() >= 5, string.Join(' ', champions));
    }

    private static (int Rank, LeaderBoardDataItem[] Rows) Board(TestPlayer player)
    {
        var answer = player.Ask(new(OperationsCode.Leaderboard));
        return (answer.Int(ParameterCode.Rank), RecordJson.Read<LeaderBoardDataItem[]>(answer.Text(ParameterCode.Leaderboard))!);
    }

    private static Protocol.SeasonData Read(Message answer) => RecordJson.Read<Protocol.SeasonData>(answer.Text(ParameterCode.Seasons))!;
}
