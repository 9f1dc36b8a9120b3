using Quarvel.Server.Lab;

namespace Quarvel.Client.Tests;

[Trait("Time", "Real")]
public class StormTests
{
    /// Half a minute out of the hour that the server's lab plays (`breaks`).
    [Fact]
    public async Task Whatever_breaks_players_come_back_and_have_what_they_paid_for()
    {
        var storm = await Storm.Play(seed: 3, gameSeconds: 30);
        Assert.Equal("", storm.Fault);
        Assert.NotEqual(0, storm.Breaks);
    }
}
