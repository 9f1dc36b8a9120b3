/*
 * Plays whole battles through test clients against a server that each test starts for itself, and
 * judges them by the messages the clients receive. The usual path is a login, a search, either by
 * hand with FindMatch or inside Fight, a wait with Hear for Matching, Snapshot or GameOver, and a
 * Surrender to bring the end about. Hear and Fight block their caller until the message is there,
 * so two players who need each other go through Both. Heard keeps what a client has received, and
 * the checks on order or absence read it only after a later message has come in.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Matches;

/// <summary>
/// The trait lets a test run pick or leave out this class by Time=Real, because its tests wait on
/// the real clock.
/// </summary>
[Trait("Time", "Real")]
public class BattleTests
{
    [Fact]
    public async Task A_bot_comes_when_nobody_else_does()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        var match = player.Fight();
        Assert.True(match.Bool(ParameterCode.IsBot));
        Assert.Equal(0, match.Int(ParameterCode.TeamId));
        player.Hear(EventCode.StartBattle);
        var first = player.Hear(EventCode.Snapshot).Ints(ParameterCode.SnapShot);
        var second = player.Hear(EventCode.Snapshot).Ints(ParameterCode.SnapShot);
        // Frame ids must rise strictly, so a battle that stands still and repeats its snapshot
        // fails here.
        Assert.True(DataPacker.DecodeBattleSnapshot(first, 0)!.FrameId < DataPacker.DecodeBattleSnapshot(second, 0)!.FrameId);

        // Others may neither play for him nor end his battle.
        player.Surrender(1);
        // He is team 0, as checked above. Had the surrender for team 1 counted, the other side
        // would have lost, and the end below would not read SnapZeroLose.
        player.Surrender(0);
        var end = player.Hear(EventCode.GameOver);
        Assert.Equal(DataType.SnapZeroLose, DataPacker.GetTypeOfData(end.Ints(ParameterCode.SnapShot)[0]));
        // TrophyWin reads 30 though he has lost, so it can't be taken for what he gained. A defeat
        // at zero trophies costs 0.
        Assert.Equal((30, 0), (end.Int(ParameterCode.TrophyWin), end.Int(ParameterCode.TrophyLose)));
        // The table may outlive GameOver for a while, so the condition itself asks to be ready
        // each time it is checked, until the latest message is the refusal. Checking it therefore
        // has a side effect.
        player.Until(() =>
        {
            player.Send(new(OperationsCode.ReadyBattle));
            return player.Heard[^1] is { Operation: OperationsCode.Error, ReturnCode: (short)ErrorCode.TableCancel };
        }, "the end of the table");
    }

    [Fact]
    public async Task A_search_goes_on_when_the_account_moves()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = GameplayMode.BridgeOfDeath, [ParameterCode.MatchMakingTime] = 2f, [ParameterCode.Param_2] = 0 });
        // The search was already answered when the accounts move, so Matching below can come only
        // if the search outlives the move.
        await server.MoveAccounts();
        player.Hear(EventCode.Matching);
    }

    [Fact]
    public async Task Two_players_fight_each_other_and_the_winner_is_rewarded()
    {
        await using var server = await TestServer.Start();
        using var a = new TestPlayer(server);
        using var b = new TestPlayer(server);
        a.Login();
        b.Login();
        b.Ask(new(OperationsCode.Quest));
        var (matchOfA, matchOfB) = await Both(() => a.Fight(12), () => b.Fight(12));
        Assert.Equal(matchOfA.Text(ParameterCode.TableId), matchOfB.Text(ParameterCode.TableId));
        // The teams are 0 and 1 in either order. Twice team 0 would add up to 0 and twice team 1
        // to 2, so the sum of 1 proves they are opponents.
        Assert.Equal(1, matchOfA.Int(ParameterCode.TeamId) + matchOfB.Int(ParameterCode.TeamId));
        a.Hear(EventCode.Snapshot);
        b.Hear(EventCode.Snapshot);

        // He chats under his opponent's team on purpose. What b hears must bear a's real team, so
        // the server may not pass on the number it was sent.
        a.Send(new(OperationsCode.ChatInGame) { [ParameterCode.IdChat] = 3, [ParameterCode.TeamId] = matchOfB.Int(ParameterCode.TeamId) });
        Assert.Equal(matchOfA.Int(ParameterCode.TeamId), b.Hear(OperationsCode.ChatInGame).Int(ParameterCode.TeamId));

        a.Surrender(matchOfA.Int(ParameterCode.TeamId));
        var start = b.Heard.Count;
        // UserBalance is the last of the six expected events, so once it is heard the others
        // already stand in Heard. Snapshots are left out below because they may fall anywhere
        // between them.
        b.Hear(EventCode.UserBalance);
        Assert.Equal(
            [EventCode.AnalyticData, EventCode.Trophy, EventCode.WinReward, EventCode.GameOver, EventCode.UserBalanceTransation, EventCode.UserBalance],
            b.Heard.Skip(start).Where(message => message.Kind == MessageKind.Event && message.Event != EventCode.Snapshot).Select(message => message.Event));
        // Those that ask for battles or victories, if he has any.
        int[] counting = [35, 36, 53, 58, 70];
        // Assert.All also passes on an empty list, so this says something only if he was dealt one
        // of these quests. One battle, which he won, must have moved such a quest by exactly 1.
        Assert.All(RecordJson.Read<QuestDataModel[]>(b.Ask(new(OperationsCode.Quest)).Text(ParameterCode.Quest))!.Where(quest => counting.Contains(quest.Id)), quest => Assert.Equal(1, quest.progress));
        // The answer to a new login shows what the account holds now, and not only what the battle
        // announced.
        Assert.Equal(30, b.Login().Int(ParameterCode.Trophy));
        Assert.Equal(0, a.Login().Int(ParameterCode.Trophy));
    }

    [Fact]
    public async Task Who_never_comes_to_his_battle_keeps_nobody_else_from_fighting()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        a.Login();
        b.Login();
        // This only enters the search. Whether a player then comes to his battle depends on
        // GetReady, which a is never made to call.
        void Search(TestPlayer player) => player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = GameplayMode.Classic, [ParameterCode.MatchMakingTime] = 4f, [ParameterCode.Param_2] = 0 });
        Search(a);
        Search(b);
        a.Hear(EventCode.Matching);
        // No bot here means that a and b were matched with each other, which the rest of the test
        // relies on.
        Assert.False(b.GetReady(watches: false).Bool(ParameterCode.IsBot));
        // The two hear different things: he who stayed away is told that the table is gone, and he
        // who came that the battle was called off for lack of the other.
        a.Hear(EventCode.TableDestroy);
        b.Hear(EventCode.CancelBattleAfterLackReady);

        Search(a);
        Search(b);
        // Both search at the same time once more, yet b must get a bot. Being matched with a again
        // could leave him waiting a second time.
        Assert.True(b.Hear(EventCode.Matching).Bool(ParameterCode.IsBot));
    }

    [Fact]
    public async Task In_the_fog_everybody_may_play_the_seasons_card_and_all_are_equally_strong()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        // The sheet's rows repeat after 13 seasons, so season 27 takes the row of season 1 and
        // season 26 that of season 0. Single throws unless exactly one row fits.
        var promised = new GameSheets().Get<SeasonConfig>().dataArray.Single(row => row.Season == Season.At(server.Now) % 13).Modechallengecards[1];
        var cards = RecordJson.Read<CardData[]>(player.Fight(mode: GameplayMode.FogOfWar, isRanked: false).Text(ParameterCode.Desks))!;
        // The season's card comes last, as the seventh, and a newcomer gets it without having done
        // anything for it.
        Assert.Equal((7, promised), (cards.Length, cards[^1].cardId));
        Assert.All(cards, card => Assert.Equal(BattleConfigs.FullLevel, card.cardLevel));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Only_developers_choose_the_fog(bool isForDevelopers)
    {
        await using var server = await TestServer.Start(isForDevelopers);
        using var player = new TestPlayer(server);
        player.Login();
        player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = GameplayMode.BridgeOfDeath, [ParameterCode.FOW] = true, [ParameterCode.MatchMakingTime] = 2f, [ParameterCode.Param_2] = 0 });
        // Matching comes in both cases, so a wish for fog that isn't granted is dropped and
        // doesn't stop the search. Only this flag tells the two apart.
        Assert.Equal(isForDevelopers, player.Hear(EventCode.Matching).Bool(ParameterCode.FOW));
    }

    /// A refused login leaves him who he was.
    [Fact]
    public async Task Nobody_gives_up_for_his_opponent()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        a.Login();
        b.Login();
        var (match, _) = await Both(() => a.Fight(12), () => b.Fight(12));
        a.Hear(EventCode.Snapshot);

        Assert.Equal(ErrorCode.InvalidParameters, b.Refused(new(OperationsCode.Login) { [ParameterCode.UserId] = a.UserId }));
        // The first surrender names a's team and must do nothing, the second names b's own: 1 - 0
        // = 1 or 1 - 1 = 0. If the first had counted, a would have lost and would have 0 trophies
        // below instead of 30.
        b.Surrender(match.Int(ParameterCode.TeamId));
        b.Surrender(1 - match.Int(ParameterCode.TeamId));
        a.Hear(EventCode.GameOver);
        Assert.Equal(30, a.Login().Int(ParameterCode.Trophy));
    }

    [Fact]
    public async Task Who_loses_his_links_or_starts_anew_finds_his_battle_again()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        var match = player.Fight();
        player.Hear(EventCode.Snapshot);
        // The test calls no Login after this. A new link and Watch must be enough for the
        // snapshots to go on.
        player.Connect();
        player.Watch();
        player.Hear(EventCode.Snapshot);

        player.Dispose();
        // The server has to notice the lost link first. Otherwise the battle might be there merely
        // because he still counts as present.
        player.Until(() => !server.HasPlayers, "the end of the link");
        Assert.True(server.HasBattles);
        using var again = new TestPlayer(server, player.UserId);
        again.Login();
        // The same table id proves that he is back in his old battle and was not given a new one.
        Assert.Equal(match.Text(ParameterCode.TableId), again.GetReady().Text(ParameterCode.TableId));
        again.Hear(EventCode.Snapshot);
        // This is a new client, so its Heard holds nothing from before. A battle that is already
        // running must not be announced to it as starting.
        Assert.DoesNotContain(again.Heard, message => message.Kind == MessageKind.Event && message.Event == EventCode.StartBattle);
        // Else his game would lead him home first.
        Assert.Equal(EventCode.Matching, again.Heard.First(message => message.Kind == MessageKind.Event).Event);

        again.Surrender(match.Int(ParameterCode.TeamId));
        again.Until(() => !server.HasBattles, "the end of the battle");
    }

    [Fact]
    public async Task Who_was_away_when_his_battle_ended_hears_of_it_when_he_is_back()
    {
        await using var server = await TestServer.Start();
        using TestPlayer a = new(server), b = new(server);
        a.Login();
        b.Login();
        var (match, _) = await Both(() => a.Fight(12), () => b.Fight(12));
        b.Dispose();
        // A broken link is overlooked for ten seconds.
        await Task.Delay(TimeSpan.FromSeconds(12));

        a.Surrender(match.Int(ParameterCode.TeamId));
        a.Hear(EventCode.GameOver);
        // The twelve seconds are longer than the ten, so b counted as away when the battle ended.
        // The result must have been kept for him and reach him on the new link.
        b.Connect();
        Assert.Equal(30, b.Hear(EventCode.GameOver).Int(ParameterCode.TrophyWin));
    }

    /// On a slow line the game asks twice, and is answered when the player has long gone on.
    [Fact]
    public async Task A_second_sign_in_does_not_end_a_search()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = 0, [ParameterCode.MatchMakingTime] = 2f, [ParameterCode.Param_2] = 0 });
        // Here the same client signs in twice and keeps its search. A new client of the same
        // account ends it, as the next test shows.
        player.Login();
        player.Hear(EventCode.Matching);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_cancels_his_search_or_starts_the_game_anew_is_called_to_no_battle(bool startsAnew)
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = 0, [ParameterCode.MatchMakingTime] = 2f, [ParameterCode.Param_2] = 0 });
        // When he only cancels, both names hold the same client. It is then disposed twice at the
        // end, which Dispose has to bear.
        using var later = startsAnew ? new TestPlayer(server, player.UserId) : player;
        if (startsAnew)
            later.Login();
        else
            player.Ask(new(OperationsCode.CancelFindMatch));
        await Task.Delay(1500);
        // The question and its answer give whatever was sent earlier time to arrive, so that the
        // missing Matching below means something.
        later.Ask(new(OperationsCode.Quest));
        Assert.DoesNotContain(later.Heard, message => message.Kind == MessageKind.Event && message.Event == EventCode.Matching);
    }

    [Fact]
    public async Task Who_only_watches_is_beaten_by_the_bot()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        player.Fight();
        // The speed is raised only once Fight has returned, so finding the match and getting ready
        // run at the usual pace.
        server.Speed = 40;
        Assert.Equal(DataType.SnapZeroLose, DataPacker.GetTypeOfData(player.Hear(EventCode.GameOver).Ints(ParameterCode.SnapShot)[0]));
    }

    [Fact]
    public async Task A_battle_counts_for_nobody_when_somebody_never_comes_or_the_server_dies()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login();
        // He searches but never gets ready, so the table must be given up. The higher speed below
        // shortens that wait, and is lowered again before the real battle.
        player.Ask(new(OperationsCode.FindMatch) { [ParameterCode.GameMode] = 0, [ParameterCode.MatchMakingTime] = 2f, [ParameterCode.Param_2] = 0 });
        player.Hear(EventCode.Matching);
        server.Speed = 40;
        player.Hear(EventCode.TableDestroy);
        server.Speed = 4;
        player.Fight();

        // The server goes down in the middle of the battle that Fight has just begun.
        await server.Restart();
        using var again = new TestPlayer(server, player.UserId);
        // A defeat at zero trophies would leave 0 as well, so it is the count of defeats that
        // shows the battle was dropped.
        Assert.Equal((0, 0), (again.Login().Int(ParameterCode.Trophy), again.Login().Int(ParameterCode.BattleLoseCount)));
        // He must be free to fight again, and not be held by the battle that died.
        again.Fight();
    }

    /// <summary>
    /// Runs two blocking calls at the same time on the thread pool and returns their messages in
    /// the order of the arguments, whichever ends first. Called one after the other, the first
    /// Fight would find nobody and end up with a bot.
    /// </summary>
    private static async Task<(Message, Message)> Both(Func<Message> a, Func<Message> b)
    {
        var other = Task.Run(b);
        var mine = await Task.Run(a);
        return (mine, await other);
    }
}
