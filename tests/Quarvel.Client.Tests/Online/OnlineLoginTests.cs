using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class OnlineLoginTests
{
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
}
