using Orleans.Placement;

namespace Quarvel.Server;

/// The battle itself runs outside of the grain: its clock must not wait for requests.
[Immovable, RandomPlacement]
internal sealed class Table(BattleHall hall) : Grain, ITable
{
    private Battle? battle;

    public async Task Open(string kind, Message[] fighters)
    {
        var id = this.GetPrimaryKeyString();
        var keys = await Task.WhenAll(fighters.Select(fighter => GrainFactory.GetGrain<IAccount>(fighter.Text(ParameterCode.UserId)).Join(id, kind)));
        // Who has changed his mind meanwhile is replaced by a bot, except among friends.
        var match = MatchKind.Parse(kind);
        var present = fighters.Where((_, i) => keys[i] != "").ToArray();
        if (present.Length == fighters.Length || (present.Length > 0 && !match.IsFriendly))
            battle = hall.Open(id, match, present, [.. keys.Where(key => key != "")]);
        else
            foreach (var fighter in present)
            {
                var account = GrainFactory.GetGrain<IAccount>(fighter.Text(ParameterCode.UserId));
                await account.Leave(id);
                await account.Push([new(EventCode.TableDestroy)]);
            }
    }

    public Task<bool> Knows(string userId) => Task.FromResult(battle?.Knows(userId) ?? false);

    public Task<bool> Ready(string userId) => Task.FromResult(battle?.Ready(userId) ?? false);

    public Task Play(string userId, int[] input)
    {
        battle?.Play(userId, input);
        return Task.CompletedTask;
    }

    public Task Chat(string userId, int emoji)
    {
        battle?.Chat(userId, emoji);
        return Task.CompletedTask;
    }

    public Task<Message[]> Return(string userId, string streamKey) => Task.FromResult(battle?.Return(userId, streamKey) ?? []);
}
