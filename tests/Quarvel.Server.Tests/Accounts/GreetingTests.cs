/*
 * Checks what a player is told on arrival and how the days go by for him. Most tests use a
 * TestAccount, whose clock is set by hand and whose Do returns the messages that an action causes.
 * The test at midnight needs a real server and connection, because there the news must come
 * without a new login. Requests that use something up, such as a spin or a chest, are made first
 * so that a later day has something to restore.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Accounts;

public class GreetingTests
{
    private readonly TestAccount account = new();

    [Fact]
    public void After_a_login_the_client_hears_all_it_waits_for()
    {
        account.Record.Battles.Arena = 1;
        // The order counts as well. A message prints as its kind and its name, and the second word
        // is the name.
        Assert.Equal(
            "SeasonData UserLevel UserBalance UserBalance_TotalGoldGemSpent AnalyticData UserDailyRewardData ChestSlot UserDailyDeal UserOfferDataChanged",
            string.Join(' ', Greet().Select(message => message.ToString().Split(' ')[1])));
    }

    [Fact]
    public void Deals_stay_for_a_day_and_the_first_is_a_gift_after_a_week_away()
    {
        account.Record.Created = account.Record.LastVisit = account.Now.AddDays(-60);
        var first = Deals();
        Assert.Contains("\"priceInGold\":0", first);
        // The same text again, so a second greeting on one day shows the stored deals instead of
        // drawing new ones.
        Assert.Equal(first, Deals());
        account.Now = account.Now.AddDays(1);
        Assert.DoesNotContain("\"slotId\":1,\"priceInGold\":0", Deals());
    }

    [Fact]
    public void The_daily_nest_waits_for_its_player()
    {
        account.Record.Nest.Claimed = 28;
        account.Record.Nest.LastClaim = account.Now;
        // 28 claimed days are reported as 27, counted from 0, and closed for today. Later a new
        // round opens at 0, and the days away do no harm.
        Assert.Equal((27, false), Nest());
        account.Now = account.Now.AddDays(5);
        Assert.Equal((0, true), Nest());
    }

    /// `sleeps`: His device does, so long that the server has forgotten his account.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_plays_at_midnight_hears_of_the_new_day_once(bool sleeps)
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        player.Hear(EventCode.UserDailyRewardData);
        player.Ask(new(OperationsCode.Quest));
        // One ad spin is used up here, so the 3 heard after midnight shows that the new day has
        // restored them.
        Assert.Equal(2, player.Ask(new(OperationsCode.DailySpin) { [ParameterCode.SpinType] = DailySpinType.AdsSpin, [ParameterCode.Quantity] = 1 }).Int(ParameterCode.Param_1));
        server.Pass(TimeSpan.FromDays(1));
        if (sleeps)
            await server.MoveAccounts();
        player.Connect();
        Assert.True(player.Hear(EventCode.UserDailyRewardData).Bool(ParameterCode.Status));
        Assert.Equal(3, player.Hear(OperationsCode.DailySpin).Int(ParameterCode.Param_1));

        if (sleeps)
            await server.MoveAccounts();
        player.Connect();
        // The answer to this comes after anything the new connection brings, so a repeated
        // greeting would be among the messages counted next.
        player.Ask(new(OperationsCode.Mail));
        // One from the login and one from midnight, and none from the second connection.
        Assert.Equal(2, player.Heard.Count(message => message is { Kind: MessageKind.Event, Event: EventCode.UserDailyRewardData }));
    }

    /// A year ahead he opened packs, spun, and took all that a day brings.
    [Fact]
    public void A_clock_that_was_ahead_once_keeps_nobody_waiting()
    {
        var (record, today) = (account.Record, account.Now);
        Login();
        record.Battles.MaxTrophies = record.Battles.Trophies = 2000;
        account.Now = today.AddYears(1);
        Login();
        // Marks the far day as already told, which must not silence the greetings once the clock
        // is right.
        record.DayTold = account.Now.Date;
        account.Do(player =>
        {
            player.AddChest(CardPackType.SilverPack, 1);
            // Takes all keys, so that their return is timed by the wrong clock.
            player.TakeKeys(player.Record.Keys.Count);
        });
        account.Ask(new(OperationsCode.OpenSlot) { [ParameterCode.IdSlot] = 0 });
        account.Ask(new(OperationsCode.DailySpin) { [ParameterCode.SpinType] = DailySpinType.FreeSpin, [ParameterCode.Quantity] = 1 });
        account.Ask(new(OperationsCode.Quest));
        record.Nest.Claim(account.Now);

        account.Now = today;
        Login();
        // A single ordinary day has to be enough to make everything available again.
        account.Now = today.AddDays(1);
        Login();
        Assert.Equal(TestAccount.Data.Constants.Maxkey, record.Keys.Count);
        Assert.True(record.Nest.IsOpen(account.Now) && record.Wheel.NextFreeSpin <= account.Now && record.Chests[0].Ready <= account.Now);
        // The season must be that of the right clock, and no reward may be left from the season
        // entered a year ahead.
        Assert.Equal((Season.At(today), false), (record.Season.Number, record.Season.IsRewardWaiting));
        account.Ask(new(OperationsCode.Quest));
        Assert.Equal(account.Now.Date, record.Quests.Day);
        // All times of the account, whoever added them.
        var latest = System.Text.RegularExpressions.Regex.Matches(System.Text.Json.JsonSerializer.Serialize(record), @"""(20\d\d-[^""]+)""").Max(time => DateTime.Parse(time.Groups[1].Value).ToUniversalTime());
        // Times a few days ahead are normal, but one from the year ahead would be far beyond ten
        // days. The message names it.
        Assert.True(latest < today.AddDays(10), latest.ToString());

        void Login() => account.Do(player =>
        {
            // Comes first, so that season and greeting are worked out from times that no longer
            // lie ahead.
            player.ForgetFuture();
            player.EnterSeason();
            player.Greet();
        });
    }

    private Message[] Greet() => account.Do(player => player.Greet());

    /// <summary>
    /// Single also makes sure that the deals are sent exactly once in a greeting.
    /// </summary>
    private string Deals() => Greet().Single(message => message is { Kind: MessageKind.Operation, Operation: OperationsCode.UserDailyDeal }).Text(ParameterCode.DailyDeal);

    private (int, bool) Nest()
    {
        var nest = Greet().Single(message => message is { Kind: MessageKind.Event, Event: EventCode.UserDailyRewardData });
        return (nest.Int(ParameterCode.DailyReward), nest.Bool(ParameterCode.Status));
    }
}
