/*
 * Plays the social side of the lobby with scripted presses, while the test itself takes the
 * server's part by calling FriendManager or publishing messages. GameRun.Listen collects what the
 * game sends out, and the scripts check what the player sees. Each test starts its own GameRun
 * with the policy accepted and the tutorial over, and loads the lobby before it opens a popup.
 */
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class OnlineFriendTests
{
    /// <summary>
    /// Online and InBattle both count as being at home, which is why the list below says 2 for
    /// three friends, but a press on a friend in battle sends no request.
    /// </summary>
    private const int Offline = 1, Online = 2, InBattle = 3;

    [Fact]
    public void Friends_at_home_are_asked_from_the_garden_which_makes_room_for_who_asks_the_player()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        (Player.Account, Player.Me) = (new("me"), new("Ann", 40));
        Player.Me.arenaData!.Init(3);
        run.Load(SceneName.LobbyScene);
        run.Game.FriendManager.OnGetFriendListFromServer([Friend("Bob", Online), Friend("Cleo", Offline), Friend("Dan", InBattle)]);
        var asked = GameRun.Listen<SendRequest_StartFriendlyBattle>();

        // Shared by both halves of the test, since the way to the list is walked again after the
        // first request has closed its popups.
        const string ToTheList = "press CasualButton\nwait 0.5\npress FriendlyBattleMode/PlayButton\nwait for PlayWithFriendPopup\n";
        run.Play("wait 1\n" + ToTheList + "check \"At home: 2\"\ncheck no \"Cleo\"\npress \"Dan\"\nwait 0.3\npress \"Bob\"\nwait for no PlayWithFriendPopup\nwait for no CasualModePopup");
        // Dan was pressed first, so a single request for Bob shows that the press on Dan had no
        // effect.
        Assert.Equal("Bob", Assert.Single(asked).data.opponentUserID);

        run.Play(ToTheList);
        // The request arrives while the friend list is open. Both popups must go by themselves
        // before the pending one appears, as the script presses nothing more.
        ChallengeBattleLocalData.Now.AddItemIntoQueue(new("Bob", "Bob"));
        run.Play("wait for no PlayWithFriendPopup\nwait for no CasualModePopup\nwait for PendingRequestBattlePopup");
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Each_who_knocks_gets_the_answer_that_was_meant_for_him()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        var (friends, answers) = (run.Game.FriendManager, GameRun.Listen<RequestFriendOperation>());
        // Like a server that answers at once.
        MessageBus.Subscribe<RequestFriendOperation>(answer => friends.OnGetFriendRequestListFromServer([.. friends.FriendData.friendRequestList.Where(player => player.UserId != answer.userId)]));
        // Four are needed: two get answers at once, and the others are there to move up under the
        // repeated taps.
        friends.OnGetFriendRequestListFromServer([Friend("Bob", Online), Friend("Cleo", Online), Friend("Dan", Online), Friend("Eve", Online)]);
        PopupManager.Instance.ShowFriendPopup(0);

        // Whoever steps up where the last tap was has to wait for the next.
        run.Play("wait 0.5\npress AcceptButton\npress DenyButton#2 4 times");
        // Five taps make two answers. The first accepts Bob, and the four quick ones count once,
        // for Cleo, without touching Dan or Eve.
        Assert.Equal([(OperationsCode.AcceptFriend, "Bob"), (OperationsCode.DenyFriend, "Cleo")], answers.Select(answer => (answer.code, answer.userId)));
        // After half a second taps count again. Bob and Cleo are off the list by then, so the
        // first AcceptButton belongs to Dan.
        run.Play("wait 0.5\npress AcceptButton\npress CloseButton\nwait for no FriendPopup");
        Assert.Equal("Dan", answers[^1].userId);
    }

    [Fact]
    public void An_open_book_keeps_up_with_the_friendship()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        var friends = run.Game.FriendManager;
        friends.OnGetFriendListFromServer([Friend("Bob", Online)]);
        PopupManager.Instance.ShowPlayerProfilePopup(new() { userId = "Bob", name = "Bob" });
        run.Play("wait 0.5\ncheck DuelButton");
        // The profile stays open while Bob drops off the list, so its buttons must change without
        // being opened anew.
        friends.OnGetFriendListFromServer([]);
        run.Play("check no DuelButton\ncheck AddFriendButton");
        // The list that follows still lacks Bob, as he hasn't agreed yet. The button must stay
        // away all the same, or a second request could be sent.
        MessageBus.Publish(new FriendEvent_OnGetResponse((byte)OperationsCode.AddFriend));
        friends.OnGetFriendListFromServer([]);
        run.Play("check no AddFriendButton");
    }

    [Fact]
    public void A_new_friend_is_told_of_once_the_player_has_time()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        var toasts = GameRun.Listen<ToastPopupData>();
        run.Play("wait 2");
        PopupManager.Instance.ShowPopup(PopupType.SettingPopup);
        // Both answers come while the settings are open. They must be held back and then told in
        // one toast, in the order they came.
        foreach (var friend in new[] { "Bob", "Cleo" }) run.Game.FriendManager.HearYes(friend);
        run.Play("wait 1");
        Assert.Empty(toasts);
        run.Play("press CloseButton\nwait for \"You are friends with Bob, Cleo now!\"");
    }

    /// The line hangs: the player has pressed twice, and no answer comes to his closing.
    [Fact]
    public void Whoever_waits_for_a_friend_can_always_stop()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        // A second popup beneath the first would still be found after one press on CloseButton,
        // and the script would run out of its one second.
        for (var i = 0; i < 2; i++) MessageBus.Publish(new FriendlyBattleRequested(new("Bob", "Bob")));
        run.Play("wait 0.5\npress WaitingBattleRequestPopup/CloseButton\nwait for no WaitingBattleRequestPopup within 1");
    }

    /// <summary>
    /// Name and UserId are the same, so the tests can compare ids in requests with the names they
    /// press.
    /// </summary>
    private static LeaderBoardDataItem Friend(string name, int status) => new() { Name = name, UserId = name, Status = status };
}
