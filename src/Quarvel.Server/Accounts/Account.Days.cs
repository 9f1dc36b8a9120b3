namespace Quarvel.Server;

internal partial class Account
{
    private DateTime dayTold;

    /// Whoever plays at midnight hears that the nest is open again.
    private Task FollowDay()
    {
        var (last, today) = (dayTold, Now.Date);
        dayTold = today;
        if (last == today || last == default)
            return Task.CompletedTask;
        var player = new Player(Id, state.State, data, Now);
        player.TellDailyNest();
        return Push(player.Conclude());
    }
}
