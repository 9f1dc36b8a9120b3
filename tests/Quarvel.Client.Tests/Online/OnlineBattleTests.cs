/*
 * Drives whole games against a real server: finding a battle, surrendering, losing the line,
 * crashing and coming back. Search brings a run to the lobby and asks for a match, IsPlaying tells
 * when the battle runs, and Surrender ends it quickly so that the result can be checked. Static
 * state such as TCPServer.Instance or BattleSetup.Now belongs to the run that acted last, so the
 * order of Until, Enter and Search decides whose state the next line reads. FightAndCrash leaves a
 * battle behind on the server and returns an action that makes a later run the same player.
 */
using System.Collections;
using System.Net;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Server.Lab;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// <summary>
/// Lets a test filter pick these tests or leave them out; several of them sleep or wait in real
/// time.
/// </summary>
[Trait("Time", "Real")]
public class OnlineBattleTests
{
    [Fact]
    public async Task A_new_player_signs_in_gets_his_sheets_and_cards_and_fights_a_bot()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var ann = GameRun.SignedIn(server.Address);
        Assert.True(ServerLine.Now.HasCurrentSheets);
        Assert.Equal(7, ann.Game.CardManager.GetAllCardData().Count);

        // With no patience the search ends against a bot, so a single player is enough.
        Search(ann, 0);
        ann.Until(() => IsPlaying() && GameLoop.Find<GameIntroducePopup>() is null);
        Assert.True(BattleSetup.Now.IsAgainstBot);
        Surrender();
        // On a line that hung the game has asked what became of it: that answer comes right behind the end.
        ann.Until(() => !TCPServer.Instance.Connector<MatchingConnector>()!.GetMatchFound());
        ((IPeerListener)TCPServer.Instance).OnOperationResponse(Message.Refusal(Protocol.ErrorCode.TableCancel, "There is no battle"));
        // The refusal above arrives after the match was closed and must not take the result away:
        // the battle still counts as lost.
        ann.Until(() => Contexts.sharedInstance.game.gameState.value == GameState.Lose);

        Assert.False(TCPServer.Instance.Connector<MatchingConnector>()!.GetMatchFound());
        Assert.Empty(ann.Errors);
    }

    /// The lobby's server lives, and says that nobody knows the table.
    [Fact]
    public async Task Whose_battle_dies_with_another_server_hears_at_home_that_it_counts_for_nobody()
    {
        await using var server = await ServerForGames.Start();
        using var ann = GameRun.SignedIn(server.Address);
        Search(ann, 0);
        ann.Until(() => IsPlaying() && GameLoop.Find<GameIntroducePopup>() is null);
        // Listening begins once the battle runs, so the list holds what the refusal brings about.
        var toasts = GameRun.Listen<ToastPopupData>();

        ((IPeerListener)TCPServer.Instance).OnOperationResponse(Message.Refusal(Protocol.ErrorCode.TableCancel, "The battle is lost"));

        // The refusal must lead home with a notice, and not be told as an opponent who left.
        ann.Until(() => GameLoop.Find<NoticePopup>() is not null);
        Assert.Equal(SceneName.LobbyScene, GameSceneLoader.Instance.currentScene);
        Assert.DoesNotContain(toasts, toast => toast.notifyContent == Ui.Local("TITLE_BATTLE_OPPONENT_LEFT"));
    }

    [Fact]
    public async Task A_server_elsewhere_is_asked_for_its_address()
    {
        await using var server = await ServerForGames.Start();
        using var ann = new GameRun();
        // The run was made without an address. It has just this name, and FindServer must turn it
        // into a connection.
        ServerLine.Now.Name = server.Address;

        TCPServer.Instance.FindServer();

        // A method group binds the TCPServer of this moment, whereas a lambda would look up
        // Instance again at each poll.
        ann.Until(TCPServer.Instance.IsConnect);
    }

    [Fact]
    public async Task Two_players_see_the_same_battle_from_both_sides()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var ann = GameRun.SignedIn(server.Address);
        using var bob = GameRun.SignedIn(server.Address);

        // The patience of 10 gives the second search time to arrive; with 0, as in the tests
        // against a bot, the two would not meet.
        Search(ann, 10);
        Search(bob, 10);
        ann.Until(IsPlaying, bob);
        bob.Until(IsPlaying, ann);
        // bob.Until ran last, so these values are Bob's. ann.Enter() then switches, and the same
        // expressions speak for Ann.
        var (bobsName, bobsTeam) = (Player.Me.beautyId, BattleSetup.Now.Team);
        ann.Enter();
        Assert.False(BattleSetup.Now.IsAgainstBot);
        Assert.NotEqual(bobsTeam, BattleSetup.Now.Team);

        // Sent from Ann's game, which was entered above: she must see Lose and Bob must see Win.
        Surrender();
        ann.Until(() => Contexts.sharedInstance.game.gameState.value == GameState.Lose, bob);
        bob.Until(() => Contexts.sharedInstance.game.gameState.value == GameState.Win, ann);
        Assert.Empty(ann.Errors);
        Assert.Empty(bob.Errors);
    }

    [Fact]
    public async Task Who_signs_in_elsewhere_leaves_the_first_device_for_good()
    {
        await using var server = await ServerForGames.Start();
        using var first = GameRun.SignedIn(server.Address);
        var id = Player.Account.UserId;
        // ThisPlayer() is evaluated before the second run exists, so it takes the account of the
        // first.
        using var second = GameRun.SignedIn(server.Address, GameRun.ThisPlayer());
        Assert.Equal(id, Player.Account.UserId);

        first.Until(() => !TCPServer.Instance.IsConnect(), second);
        second.Seconds(1);
        // The first device gets 40 times half a second of game time, 20 seconds in which it could
        // try to come back, and the second gets 4. The sleeps add at least 0.8 seconds of real
        // time for the server to answer.
        for (var i = 0; i < 40; i++)
        {
            Thread.Sleep(20);
            first.Seconds(0.5f);
            second.Seconds(0.1f);
        }

        // The second run acted last in the loop, so this is its line; the first must be entered
        // before its own can be read.
        Assert.True(TCPServer.Instance.IsConnect());
        first.Enter();
        Assert.False(TCPServer.Instance.IsConnect());
    }

    [Fact]
    public async Task Whoever_has_an_id_without_its_key_is_told_and_may_begin_anew()
    {
        await using var server = await ServerForGames.Start();
        using var ann = GameRun.SignedIn(server.Address);
        var id = Player.Account.UserId;
        // Only the id is handed over, not the key that belongs to it, so the server cannot take
        // Bob for Ann.
        using var bob = new GameRun(() =>
        {
            PolicyLocalData.Now.SetUserAcceptPolicy();
            KnownServer.UserId = id;
        }, server.Address);
        bob.Until(() => GameLoop.Find<CommonMessagePopup>() is not null);
        Assert.False(ServerLine.Now.IsLoggedIn);
        // Confirming the message is what starts a new account, hence the different id below.
        GameLoop.Find<CommonMessagePopup>()!.OnConfirm();
        bob.Until(() => ServerLine.Now.IsLoggedIn);
        Assert.NotEqual(id, Player.Account.UserId);
    }

    [Fact]
    public async Task A_line_that_breaks_at_any_moment_mends_itself()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var line = new WeakLine(IPAddress.Parse(server.Address));
        using var ann = GameRun.SignedIn(line.Address);
        // A fixed seed gives the same delays on each run, though what the game is doing at those
        // moments can still differ.
        var chance = new Random(7);

        for (var battles = 1; battles <= 2; battles++)
        {
            Search(ann, 0);
            var breaks = 3;
            var next = chance.NextDouble() * 3;
            var since = Time.UnscaledNow;
            // The condition doubles as a timetable. The first break comes 0 to 3 after the search
            // and the later ones 0 to 6 after the one before. Until the third has happened it
            // returns false, so a battle that is already running does not end the wait early.
            ann.Until(() =>
            {
                if (breaks == 0) return IsPlaying();
                if (Time.UnscaledNow - since < next) return false;
                line.Break();
                (breaks, since, next) = (breaks - 1, Time.UnscaledNow, chance.NextDouble() * 6);
                return false;
            });
            Surrender();
            // Breaks right behind the surrender, so that the order or its answer may be lost on
            // the way and the result must still arrive.
            line.Break();
            ann.Until(() => Contexts.sharedInstance.game.gameState.value == GameState.Lose);
        }

        // None was lost, none counted twice.
        Assert.Equal(2, Player.Me.matchCount);
        Assert.Empty(ann.Errors);
    }

    [Fact]
    public async Task A_card_stays_away_until_the_server_has_heard_of_it()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var line = new WeakLine(IPAddress.Parse(server.Address));
        using var ann = GameRun.SignedIn(line.Address);
        Search(ann, 0);
        ann.Until(() => IsPlaying() && Slot() is not null);
        var slot = Slot()!;
        // Kept apart because the slot is used again: later it holds another card, and the
        // comparison needs the old one.
        var card = slot.cardConfigDataOnSlot!;

        // Holding the line makes the time between playing the card and the server's word long
        // enough to be observed.
        line.Hold(TimeSpan.FromSeconds(4));
        ann.Play($"drag Slot{slot.slotID}/Card to 0.4 0.42");
        // Checked at each poll: as long as the slot still has the old card, that card must be
        // pending. The wait ends when the button is active again, and by then a different card
        // must lie there.
        ann.Until(() =>
        {
            if (slot.cardConfigDataOnSlot == card) Assert.True(ExtrapolateViewSystem.Instance.IsPending(card.Id));
            return slot.buttonCardReference!.Owner.Active;
        });

        Assert.NotEqual(card, slot.cardConfigDataOnSlot);
        Assert.Empty(ann.Errors);

        // Gives the first slot with an active troop card that the mana suffices for, or null while
        // there is none, which keeps the wait above going.
        static GameplayCardDeckSlot? Slot() => GameplayUIRoot.Instance.GetGamePlayCardDeck().GetCardSlots()
            .Find(slot => slot is { cardConfigDataOnSlot: { TROOPTYPE: TroopType.Troop } card, buttonCardReference.Owner.Active: true } && GameResources.IsEnoughManaToDeployTroop(card.Id));
    }

    [Fact]
    public async Task A_game_that_is_started_again_finds_its_battle()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        var him = FightAndCrash(server);
        using var ann = GameRun.SignedIn(server.Address, him);
        GameSingleton.Instance.TutorialManager.TutorialOver = true;
        // Nobody searches here, so the battle must be found by signing in alone.
        ann.Until(IsPlaying);
        Surrender();
        ann.Until(() => Contexts.sharedInstance.game.gameState.value == GameState.Lose);
    }

    [Fact]
    public async Task Who_comes_back_while_his_battle_ends_sees_how()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        var him = FightAndCrash(server);
        using var ann = GameRun.SignedIn(server.Address, him);
        GameSingleton.Instance.TutorialManager.TutorialOver = true;
        // The scene's own preparation is replaced by one that stands still until isOpen is set.
        // This stretches the moment of entering so that the battle can end within it.
        var (entrance, isOpen) = (GameSceneLoader.Preparations[SceneName.Gameplay], false);
        GameSceneLoader.Preparations[SceneName.Gameplay] = Wait;
        try
        {
            ann.Until(() => GameSceneLoader.Instance.currentScene == SceneName.Gameplay);
            // Goes straight to the manager for user input, as the scene is still held at its
            // entrance.
            GameSingleton.Instance.ClientInOutManager.OnGetUserInput(Surrendering);
            // The end has been heard while the player is still at the door. Opening it earlier
            // would test an ordinary end of battle.
            ann.Until(() => !TCPServer.Instance.Connector<MatchingConnector>()!.GetMatchFound());
            isOpen = true;
            ann.Until(() => GameLoop.Find<EndGamePopup>() is not null);
        }
        finally
        {
            // Preparations is static, so a test that failed without this would leave the next
            // battles waiting at the door.
            GameSceneLoader.Preparations[SceneName.Gameplay] = entrance;
        }
        Assert.Equal(GameState.Lose, Contexts.sharedInstance.game.gameState.value);
        // The result must also stay: three seconds later the player may not have been sent home.
        ann.Seconds(3);
        Assert.Equal(SceneName.Gameplay, GameSceneLoader.Instance.currentScene);

        IEnumerator Wait()
        {
            while (!isOpen) yield return null;
        }
    }

    [Fact]
    public async Task Who_comes_home_after_his_battle_has_ended_is_told_once()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        var him = FightAndCrash(server, surrenders: true);
        // Real time for the server to finish the battle while its player is away.
        await Task.Delay(1000);
        // The block closes the first return before the second one signs in.
        using (var ann = Return())
        {
            ann.Until(() => IsTold() || LookAround());
            Assert.Equal(Ui.Local("TITLE_RESULT_Lose"), GameLoop.Find<NoticePopup>()!.title!.text);
            ann.Seconds(2);
        }
        using var again = Return();
        var since = Time.UnscaledNow;
        // LookAround returns false, so this wait ends by the clock after 8. It spares a notice
        // that does appear, and the check below would find it.
        again.Until(() => LookAround() || Time.UnscaledNow - since > 8);
        Assert.False(IsTold());

        bool IsTold() => GameLoop.Find<NoticePopup>() is not null;

        // News and offers come first.
        bool LookAround()
        {
            if (!IsTold()) GameLoop.Find<BasePopup>()?.ClosePopup();
            return false;
        }

        GameRun Return()
        {
            var run = GameRun.SignedIn(server.Address, him);
            GameSingleton.Instance.TutorialManager.TutorialOver = true;
            return run;
        }
    }

    [Fact]
    public async Task After_the_server_was_gone_the_player_is_signed_in_anew()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var ann = GameRun.SignedIn(server.Address);
        var name = Player.Account.UserId;

        // Cleared by hand, or the old value could satisfy the wait before the game has noticed the
        // loss.
        ServerLine.Now.IsLoggedIn = false;
        // Not awaited, so that the game keeps running through the outage; the wait below asks for
        // both the restart and the new sign-in.
        var restart = server.Restart();
        ann.Until(() => restart.IsCompleted && ServerLine.Now.IsLoggedIn);

        Assert.Equal(name, Player.Account.UserId);
        Search(ann, 0);
        ann.Until(IsPlaying);
    }

    [Fact]
    public async Task When_its_server_is_gone_the_game_finds_another_one_of_that_name()
    {
        await using var other = await ServerForGames.Start();
        // Has no using, because the test itself takes this server away while the other stays up.
        var server = await ServerForGames.Start();
        using var ann = GameRun.SignedIn(server.Address);
        ServerLine.Now.Name = other.Address;

        ServerLine.Now.IsLoggedIn = false;
        await server.DisposeAsync();
        ann.Until(() => ServerLine.Now.IsLoggedIn);

        Assert.Equal(other.Address, ServerLine.Now.Address);
    }

    [Fact]
    public async Task Who_never_heard_how_his_battle_ended_comes_home()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var ann = GameRun.SignedIn(server.Address);
        Search(ann, 0);
        ann.Until(IsPlaying);

        // Without this connector the matching code does not hear the end of the battle. It is put
        // back once the battle's own line is down, and the game must then find the way home by
        // itself.
        var deaf = TCPServer.Instance.Connector<MatchingConnector>()!;
        TCPServer.Instance.listConnector.Remove(deaf);
        Surrender();
        ann.Until(() => UDPServer.Instance.pState != ProtocolState.LoggedIn);
        TCPServer.Instance.listConnector.Add(deaf);

        ann.Until(() => GameSceneLoader.Instance.currentScene == SceneName.LobbyScene);
    }

    /// <summary>
    /// Built anew at each use with the team of the current run, so the right run must have been
    /// entered and its battle set up.
    /// </summary>
    private static InputFilterData Surrendering => new() { InputType = UserInputType.Surrender, teamId = BattleSetup.Now.Team };

    /// Makes another game that of the same player.
    private static Action FightAndCrash(ServerForGames server, bool surrenders = false)
    {
        using var crashed = GameRun.SignedIn(server.Address);
        // Taken while this run is current and still alive; the using disposes it on return.
        var him = GameRun.ThisPlayer();
        Search(crashed, 0);
        crashed.Until(IsPlaying);
        if (surrenders)
        {
            Surrender();
            // Two frames for the game to send the surrender and a moment for it to leave the
            // machine, since the run is torn down right after.
            crashed.Frames(2);
            Thread.Sleep(50);
        }
        return him;
    }

    private static void Search(GameRun run, float patience)
    {
        // Loading comes first: it also makes this run the current one, whose bus then gets the
        // event.
        run.Load(SceneName.LobbyScene);
        MessageBus.Publish(new FindMatchEvent(BattleSetup.UsualMode, GameplayScoreMode.Ranking, patience));
    }

    /// <summary>
    /// hasGameState is asked first because outside a battle there is no state to read; the answer
    /// is then simply false.
    /// </summary>
    private static bool IsPlaying() => Contexts.sharedInstance.game is { hasGameState: true } game && game.gameState.value == GameState.Playing;

    private static void Surrender() => MessageBus.Publish(Surrendering);
}
