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

    /// Some of the fifty whom the lab sends (`customers`).
    [Fact]
    public async Task Who_buys_in_haste_over_a_line_that_hangs_owns_what_his_game_shows() => Assert.Empty(await Customer.Visit(5));
}
