namespace Quarvel.Server;

internal partial class Account
{
    /// Whoever plays at midnight hears that the nest is open again, gets the new day's quests, and may watch videos again.
    private async Task FollowDay()
    {
        // It lies in the account, which leaves the memory while its player's device sleeps.
        if (Now.Date == state.State.LastVisit.Date || Now.Date == state.State.DayTold)
            return;
        await Push(await Change(nameof(FollowDay), player =>
        {
            player.Record.DayTold = player.Now.Date;
            player.TellDailyNest();
            player.TellQuests();
            player.TellKeys();
            player.TellSpins();
            return Task.CompletedTask;
        }));
    }
}
