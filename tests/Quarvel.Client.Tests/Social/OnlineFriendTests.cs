using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class OnlineFriendTests
{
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

        const string ToTheList = "press CasualButton\nwait 0.5\npress FriendlyBattleMode/PlayButton\nwait for PlayWithFriendPopup\n";
        run.Play("wait 1\n" + ToTheList + "check \"At home: 2\"\ncheck no \"Cleo\"\npress \"Dan\"\nwait 0.3\npress \"Bob\"\nwait for no PlayWithFriendPopup\nwait for no CasualModePopup");
        Assert.Equal("Bob", Assert.Single(asked).data.opponentUserID);

        run.Play(ToTheList);
        ChallengeBattleLocalData.Now.AddItemIntoQueue(new("Bob", "Bob"));
        run.Play("wait for no PlayWithFriendPopup\nwait for no CasualModePopup\nwait for PendingRequestBattlePopup");
        Assert.Empty(run.Errors);

        static LeaderBoardDataItem Friend(string name, int status) => new() { Name = name, UserId = name, Status = status };
    }
}
