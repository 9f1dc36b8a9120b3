using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class OnlineLoginTests
{
    /// Where no datagrams come through, they are on the lobby's line before the player is.
    [Fact]
    public void Pictures_of_a_running_battle_stand_in_for_no_sign_in()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new LoginConnector(server));
        ((IPeerListener)TCPServer.Instance).OnStatusChanged(StatusCode.Connect);
        MessageBus.Publish(new OnSendUserLoginData());
        TCPServer.Instance.State = ConnectorStateEnum.Battle;
        run.Seconds(11);
        Assert.Equal(2, line.Asked.Count(request => request.Operation == OperationsCode.Login));
    }

    [Fact]
    public async Task After_a_restart_of_the_server_the_game_signs_in_once()
    {
        await using var server = await ServerForGames.Start();
        using var ann = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy, server.Address);
        int Logins() => ann.Log.Count(line => line.Contains("Log in as"));
        ann.Until(() => ServerLine.Now.IsLoggedIn);

        await server.Restart();
        ann.Until(() => Logins() == 2);
        var now = Time.UnscaledNow;
        ann.Until(() => Time.UnscaledNow > now + 8);

        Assert.Equal(2, Logins());
    }

    [Fact]
    public void A_sign_in_waits_for_the_line_and_does_not_pile_up()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new LoginConnector(server));
        MessageBus.Publish(new OnSendUserLoginData());
        run.Seconds(60);
        Assert.Single(line.Asked, request => request.Operation == OperationsCode.Login);
    }
}
