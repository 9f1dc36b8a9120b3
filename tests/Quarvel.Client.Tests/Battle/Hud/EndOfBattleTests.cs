using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class EndOfBattleTests
{
    [Theory]
    [InlineData("stranger", true, true)]
    [InlineData("stranger", false, false)]
    [InlineData("friend", true, false)]
    [InlineData(null, true, false)]
    public void A_stranger_can_become_a_friend_until_the_server_has_asked_him(string? opponent, bool isTutorialOver, bool isOffered)
    {
        using var run = new GameRun();
        run.Game.FriendManager.OnGetFriendListFromServer([new() { Name = "Bob", UserId = "friend" }]);
        CacheTool.opponentData = new("Cleo", 40) { userId = opponent };
        PopupManager.Instance.ShowEndGamePopup(new() { state = GameState.Win, isTutorialOver = isTutorialOver, isTestData = true, myData = new("Ann", 40), opponentData = CacheTool.opponentData });
        run.Seconds(2);
        var button = GameLoop.Find<AddFriendButton>();
        Assert.Equal(isOffered, button is not null);
        if (button is null) return;
        MessageBus.Publish(new FriendEvent_OnGetResponse((byte)OperationsCode.AddFriend));
        Assert.False(button.Owner.Active);
    }
}
