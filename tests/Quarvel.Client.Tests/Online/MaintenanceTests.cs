using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class MaintenanceTests
{
    [Fact]
    public void Nobody_looks_for_an_opponent_shortly_before_the_server_goes()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new LoginConnector(server), server => new MatchingConnector(server));
        line.Tell(EventCode.Maintenance, new() { [ParameterCode.TimeMaintenance] = 4, [ParameterCode.DurationMaintenance] = "10 min" });

        PopupManager.Instance.ShowPopup(PopupType.SearchOpponentPopup);
        run.Seconds(1.5f);

        Assert.Equal([OperationsCode.CancelFindMatch], line.Asked.Select(wish => wish.Operation));
        Assert.False(Activity.Now.IsMatching);
    }
}
