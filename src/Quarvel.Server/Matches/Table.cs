using Orleans.Placement;

namespace Quarvel.Server;

/// The battle itself runs outside of the grain: its clock must not wait for requests.
[Immovable, RandomPlacement]
internal sealed class Table(BattleHall hall) : Grain, ITable
{
    private static readonly TimeSpan Look = TimeSpan.FromMinutes(1);

    private Battle? battle;

    /// Whoever has joined waits for the others.
    private bool isOpening;

    private bool wasOver;

    private string Id => this.GetPrimaryKeyString();

    public override Task OnActivateAsync(CancellationToken cancellationToken)
    {
        this.RegisterGrainTimer(LeaveWhenOver, Look, Look);
        return Task.CompletedTask;
    }

    public async Task Open(string kind, Message[] fighters)
    {
        isOpening = true;
        var come = await Task.WhenAll(fighters.Select(fighter => Call(fighter, kind)));
        isOpening = false;
        // Who has changed his mind meanwhile is replaced by a bot, except among friends.
        var match = MatchKind.Parse(kind);
        var present = fighters.Where((_, i) => come[i]).ToArray();
        if (present.Length == fighters.Length || (present.Length > 0 && !match.IsFriendly))
            battle = hall.Open(Id, match, present);
        else
            foreach (var fighter in present)
                Account(fighter).Leave(Id, new Message(EventCode.TableDestroy)).Ignore();
    }

    public Task<bool> Knows(string userId) => Task.FromResult(isOpening || (battle?.Knows(userId) ?? false));

    public Task<bool> Ready(string userId, IPlayerLink link) => Task.FromResult(battle?.Ready(userId, link) ?? false);

    public Task Hide(IPlayerLink link)
    {
        battle?.Hide(link);
        return Task.CompletedTask;
    }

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

    public Task<Message[]> Return(string userId) => Task.FromResult(battle?.Return(userId) ?? []);

    /// Otherwise those who fought here would bring it back for a quarter of an hour when they leave the lobby.
    /// Not at the first look: they still talk about their battle.
    private Task LeaveWhenOver()
    {
        var isOver = !isOpening && battle is not { IsSettled: false };
        if (isOver && wasOver)
            DeactivateOnIdle();
        wasOver = isOver;
        return Task.CompletedTask;
    }

    /// False when he doesn't come, as when his server has just died.
    private async Task<bool> Call(Message fighter, string kind)
    {
        try
        {
            return await Account(fighter).Join(Id, kind);
        }
        catch (Exception)
        {
            // He may still come, too late.
            Account(fighter).Leave(Id, new Message(EventCode.TableDestroy)).Ignore();
            return false;
        }
    }

    private IAccount Account(Message fighter) => GrainFactory.GetGrain<IAccount>(fighter.Text(ParameterCode.UserId));
}
