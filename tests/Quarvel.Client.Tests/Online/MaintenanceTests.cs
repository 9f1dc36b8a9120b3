/*
 * Checks what the player sees and what is sent when the server announces maintenance. Each test
 * loads the lobby, puts an OwnLine with the needed connectors in the server's place and tells the
 * event through it. Lost connections are reported directly to TCPServer's listener, and after some
 * game time the popups or the recorded requests are examined.
 */
using Quarvel.Engine;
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

        // The search popup was opened, yet the one request sent is the cancellation; a FindMatch
        // before it would fail the comparison.
        Assert.Equal([OperationsCode.CancelFindMatch], line.Asked.Select(wish => wish.Operation));
        Assert.False(Activity.Now.IsMatching);
    }

    [Fact]
    public void Who_has_asked_again_when_the_server_comes_back_is_not_told_that_it_is_away()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new LoginConnector(server));
        line.Tell(EventCode.Maintenance, new() { [ParameterCode.TimeMaintenance] = 0, [ParameterCode.DurationMaintenance] = "10 min" });
        // Pressed before the disconnect is reported, so the player is already trying again when it
        // comes. The six seconds leave time for a late notice to show up.
        run.Play("press \"Try again\"");

        ((IPeerListener)TCPServer.Instance).OnStatusChanged(StatusCode.DisconnectByServer);
        run.Seconds(6);

        Assert.False(GameLoop.Find<CommonMessagePopup>() is { IsOpen: true });
    }

    [Fact]
    public void Nothing_covers_the_notice_though_the_line_ends_with_it()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new LoginConnector(server));
        GameInternetConnection.HasServerInside = false;
        line.Tell(EventCode.Maintenance, new() { [ParameterCode.TimeMaintenance] = 0, [ParameterCode.DurationMaintenance] = "10 min" });
        ((IPeerListener)TCPServer.Instance).OnStatusChanged(StatusCode.Disconnect);
        run.Seconds(3);
        Assert.True(GameLoop.Find<CommonMessagePopup>() is { IsOpen: true });
        // The disconnect would otherwise call for the reconnect popup, which must not take the
        // place of the notice.
        Assert.False(LifetimeElement.Instance.reconnectPopup.Owner.ActiveSelf);
    }
}
