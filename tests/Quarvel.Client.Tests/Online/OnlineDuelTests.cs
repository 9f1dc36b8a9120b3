/*
 * Lets friends challenge each other to a duel through the real popups and a real server, and
 * checks how a request ends: accepted, withdrawn, denied, overtaken by another battle or left
 * behind by a player who vanished. Pair signs in two players, makes them friends and can bring
 * them to the point where Ann waits and Bob is asked. Popups, requests and listeners belong to the
 * game that acted last, so the tests enter a run before they read or listen. The other runs are
 * handed to Play and Until so that they take part in the exchange.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

[Trait("Time", "Real")]
public class OnlineDuelTests
{
    private static ChallengeBattleLocalData Requests => ChallengeBattleLocalData.Now;
    /// <summary>
    /// The lobby alone is not enough: while a battlefield is being prepared the player is already
    /// on the way out.
    /// </summary>
    private static bool IsAtHome => GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true } && GameLoop.Find<PrepareBattlefieldPopup>() is null;

    [Fact]
    public async Task Friends_fight_when_both_want_it()
    {
        await using var server = await ServerForGames.Start();
        using var pair = new Pair(server);
        var (ann, bob) = (pair.Ann, pair.Bob);

        ann.Enter();
        LeaderBoardItemUi.RequestProfile(pair.BobsId);
        ann.Until(() => GameLoop.Find<PlayerProfilePopup>() is not null, bob);
        ann.Play("press DuelButton", bob);
        ann.Until(Is<WaitingBattleRequestPopup>, bob);
        bob.Until(Is<PendingBattleRequestPopup>, ann);
        // Bob's game acted last, so this is the request he received, and it must name Ann.
        Assert.Equal(pair.AnnsId, Requests.GetRequestData()!.opponentUserID);

        bob.Play("press AcceptButton", ann);
        bob.Until(IsPlaying, ann);
        ann.Until(IsPlaying, bob);
        Assert.True(GameplayModeLocalData.Now.IsPlayWithFriend());
        Assert.Equal(pair.BobsId, BattleSetup.Now.Opponent.userId);

        // Entered before listening, so that the list collects what arrives at Ann's game.
        ann.Enter();
        var emojis = GameRun.Listen<PlayerChatMessageReceive>();
        bob.Play("press ChatButton\npress Emoji0", ann);
        ann.Until(() => emojis.Count > 0, bob);
        pair.CheckErrors();

        // It is still a duel when he comes back with a new game.
        bob.Enter();
        // Must be taken before the run is disposed. The combined action below runs its parts in
        // order, first the account and then the skipped tutorial.
        var hisAccount = GameRun.ThisPlayer();
        bob.Dispose();
        using var back = GameRun.SignedIn(server.Address, hisAccount + (() => TutorialViewController.skipTut = true));
        back.Until(IsPlaying, ann);
        Assert.Equal((GameMode.PlayWithFriend, GameplayScoreMode.Playground), (BattleSetup.Now.GameMode, BattleSetup.Now.ScoreMode));
    }

    [Fact]
    public async Task Friends_who_ask_each_other_at_the_same_moment_fight()
    {
        await using var server = await ServerForGames.Start();
        using var pair = new Pair(server);
        pair.Ann.Enter();
        // Nothing waits between the two requests, so they cross on the way and neither player
        // answers the other's.
        Duel.Ask("Bob", pair.BobsId);
        pair.Bob.Enter();
        Duel.Ask("Ann", pair.AnnsId);
        pair.Bob.Until(IsPlaying, pair.Ann);
        pair.Ann.Until(IsPlaying, pair.Bob);
        Assert.True(Isnt<WaitingBattleRequestPopup>() && Isnt<PendingBattleRequestPopup>());
        pair.CheckErrors();
    }

    /// Others who wait are not disturbed.
    [Fact]
    public async Task Each_answer_ends_what_it_belongs_to()
    {
        await using var server = await ServerForGames.Start();
        using var pair = new Pair(server);
        var (ann, bob) = (pair.Ann, pair.Bob);
        bob.Enter();
        // A third request that does not come from Ann. When hers is withdrawn, the queue must fall
        // from two to one, with Cleo's left.
        Requests.AddItemIntoQueue(new("Cleo", "cleo"));
        // Bob's game is current, so these are his toasts; his own refusal must not bring him one.
        var toasts = GameRun.Listen<ToastPopupData>();

        pair.Challenge();
        ann.Play("press WaitingBattleRequestPopup/CloseButton", bob);
        ann.Until(Isnt<WaitingBattleRequestPopup>, bob);
        bob.Until(() => Requests.GetRequestCountOnQueue() == 1, ann);
        bob.Play("check \"Cleo\"");

        // Cleo has served her purpose. With her gone, the denial below must leave Bob no pending
        // popup.
        Requests.ClearRequestsQueue();
        pair.Challenge();
        bob.Play("press DenyButton", ann);
        bob.Until(Isnt<PendingBattleRequestPopup>, ann);
        Assert.Empty(toasts);
        ann.Until(Isnt<WaitingBattleRequestPopup>, bob);

        pair.Challenge();
        // He presses neither answer but goes into another battle, which must release Ann from
        // waiting as well.
        bob.Play("press BattleButton", ann);
        bob.Until(IsPlaying, ann);
        ann.Until(Isnt<WaitingBattleRequestPopup>, bob);
        pair.CheckErrors();
    }

    /// Like a game whose machine loses power, at three moments.
    [Fact]
    public async Task Whoever_vanishes_leaves_nobody_waiting_for_ever()
    {
        await using var server = await ServerForGames.Start();
        using Pair asking = new(server), waiting = new(server), accepted = new(server);
        foreach (var pair in new[] { asking, waiting, accepted }) pair.Challenge();

        // The one who asked vanishes, then the one who was asked, and in the third pair the asker
        // goes just before Bob accepts.
        asking.Ann.Dispose();
        waiting.Bob.Dispose();
        accepted.Ann.Dispose();
        accepted.Bob.Play("press AcceptButton");

        // Her friend can no longer answer, so she must be able to close the request herself.
        waiting.Ann.Play("press WaitingBattleRequestPopup/CloseButton", accepted.Bob, asking.Bob);
        waiting.Ann.Until(Isnt<WaitingBattleRequestPopup>, accepted.Bob, asking.Bob);
        asking.Bob.Until(Isnt<PendingBattleRequestPopup>, accepted.Bob);
        // An accepted duel without an opponent has to end in the lobby, and from there a new
        // battle must still be possible.
        accepted.Bob.Until(() => Isnt<PendingBattleRequestPopup>() && IsAtHome);
        // After a quarrel with a friend one is among friends.
        accepted.Bob.Play("press Home\npress BattleButton");
        accepted.Bob.Until(IsPlaying);
    }

    /// <summary>
    /// Looks in the current game; handed to Until, it is asked of the run that waits.
    /// </summary>
    private static bool Is<T>() where T : class => GameLoop.Find<T>() is not null;
    private static bool Isnt<T>() where T : class => GameLoop.Find<T>() is null;

    private static bool IsPlaying() => Contexts.sharedInstance.game is { hasGameState: true } game && game.gameState.value == GameState.Playing;

    /// Two friends at home.
    private sealed class Pair : IDisposable
    {
        public Pair(ServerForGames server)
        {
            (Ann, AnnsId) = Enter(server);
            (Bob, BobsId) = Enter(server);
            // The acceptance may not overtake the request, so Ask waits for the answer before the
            // next one is sent.
            Ask(Ann, new(OperationsCode.AddFriend) { [ParameterCode.UserId] = BobsId, [ParameterCode.FriendType] = 1 });
            Ask(Bob, new(OperationsCode.AcceptFriend) { [ParameterCode.UserId] = AnnsId });
            // A challenge needs a friend who is seen as online, and that news reaches Ann later
            // than the acceptance.
            Ann.Until(() => Ann.Game.FriendManager.GetFriendOnlineStatus(BobsId) == Presence.Online, Bob);
        }

        public GameRun Ann { get; }
        public GameRun Bob { get; }
        public string AnnsId { get; }
        public string BobsId { get; }

        /// <summary>
        /// Returns with Bob's game current, so a check that follows directly reads his state.
        /// </summary>
        public void Challenge()
        {
            Ann.Enter();
            Duel.Ask("Bob", BobsId);
            Ann.Until(Is<WaitingBattleRequestPopup>, Bob);
            Bob.Until(Is<PendingBattleRequestPopup>, Ann);
        }

        public void CheckErrors()
        {
            Assert.Empty(Ann.Errors);
            Assert.Empty(Bob.Errors);
        }

        /// <summary>
        /// Some tests have disposed one of the two before, so a run must bear being disposed twice.
        /// </summary>
        public void Dispose()
        {
            Ann.Dispose();
            Bob.Dispose();
        }

        private static (GameRun, string) Enter(ServerForGames server)
        {
            var run = GameRun.SignedIn(server.Address, () => TutorialViewController.skipTut = true);
            run.Load(SceneName.LobbyScene);
            run.Seconds(1.5f);
            // The id is read while this run is still current; after the next sign-in the same
            // expression gives the other player's.
            return (run, Player.Account.UserId);
        }

        /// Until the server has answered.
        private static void Ask(GameRun run, Message request)
        {
            // Comes first because TCPServer.Instance is that of the entered run. The listener is
            // made before the request is sent, so a quick answer is not missed.
            run.Enter();
            var answers = new Answers(TCPServer.Instance);
            TCPServer.Instance.peer!.Send(request);
            run.Until(() => answers.Heard.Contains(request.Operation));
        }

        private sealed class Answers(TCPServer server) : ServerConnector(server)
        {
            public List<OperationsCode> Heard { get; } = [];

            /// <summary>
            /// Notes the operation whatever the response says, so Ask learns that an answer came
            /// and not whether it was a yes.
            /// </summary>
            public override void OnOperationResponse(Message response) => Heard.Add(response.Operation);
        }
    }
}
