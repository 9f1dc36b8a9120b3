namespace Quarvel.Server;

internal sealed class Alias([PersistentState("alias")] IPersistentState<AliasRecord> state) : Grain, IAlias
{
    /// Of the short names that players tell each other.
    public const int Length = 6;

    /// Nobody mistakes one of these for another.
    public const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public async Task<bool> Claim(string userId)
    {
        if (state.State.UserId != "")
            return state.State.UserId == userId;
        state.State.UserId = userId;
        try
        {
            await state.WriteStateAsync();
        }
        catch
        {
            DeactivateOnIdle();
            throw;
        }
        return true;
    }

    public Task<string> Find()
    {
        // Whoever tries out names must not fill the memory.
        if (state.State.UserId == "")
            DeactivateOnIdle();
        return Task.FromResult(state.State.UserId);
    }
}

internal sealed class AliasRecord
{
    public string UserId { get; set; } = "";
}
