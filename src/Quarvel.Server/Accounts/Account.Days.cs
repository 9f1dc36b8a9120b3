namespace Quarvel.Server;

internal partial class Account
{
    private DateTime dayTold;

    /// Whoever plays at midnight hears that the nest is open again, gets the new day's quests, and may watch videos again.
    private async Task FollowDay()
    {
        var (last, today) = (dayTold, Now.Date);
        dayTold = today;
        if (last == today || last == default)
            return;
        await Push(await Change(nameof(FollowDay), player =>
        {
            player.TellDailyNest();
            player.TellQuests();
            player.TellKeys();
            player.TellSpins();
            return Task.CompletedTask;
        }));
    }
}
