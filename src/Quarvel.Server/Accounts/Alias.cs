namespace Quarvel.Server;

internal sealed class Alias([PersistentState("alias")] IPersistentState<AliasRecord> state) : Grain, IAlias
{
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

    public Task<string> Find() => Task.FromResult(state.State.UserId);
}

internal sealed class AliasRecord
{
    public string UserId { get; set; } = "";
}
