using System.Text.Json;
using Microsoft.Extensions.Logging;
using Orleans.Concurrency;
using Orleans.Placement;

namespace Quarvel.Server;

/// Keeps one account. Others may call it while an operation waits: check and change without an `await` in between, then save.
/// Those whose players have gone leave the memory after three minutes.
[Reentrant, RandomPlacement, CollectionAgeLimit(Minutes = 3)]
internal sealed partial class Account(
    [PersistentState("account")] IPersistentState<AccountRecord> state, GameData data, Newcomers newcomers, ServerOptions options, ILogger<Account> log)
    : Grain, IAccount
{
    /// A gateway calls `Attach` every 20 seconds.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    /// Friends of somebody who is away tell him a lot.
    private const int MostMissed = 100;

    private IPlayerLink? link;
    private long attached;

    /// What was told while nobody was there to hear it.
    private readonly List<Message> missed = [];
    private Task? saving;
    private long changes, stored;
    private bool isSpoiled;

    private string Id => this.GetPrimaryKeyString();
    private DateTime Now => options.Clock.GetUtcNow().UtcDateTime;
    private bool IsOnline => link is not null && Environment.TickCount64 - attached < Patience.TotalMilliseconds;

    public async Task<Message[]> Ask(Message request, IPlayerLink link)
    {
        // It has moved since the last `Attach`: nobody could call the player to the battle that he may ask for.
        Message[] missed = IsOnline ? [] : await Attach(link);
        state.State.Battles.Unheard = null;
        return [.. missed, .. await Ask(request)];
    }

    private async Task<Message[]> Ask(Message request)
    {
        try
        {
            return await Change(request.Operation.ToString(), player => Operations.Run(player, request));
        }
        catch (Refusal refusal)
        {
            log.LogDebug("{Id} is refused {Operation}: {Why}", Id, request.Operation, refusal.Message);
            var answer = Message.Refusal(refusal.Error, refusal.Message, refusal.Truth);
            // It names the request, so that nobody waits for it any longer.
            (answer[ParameterCode.Reason], answer[ParameterCode.PackUID]) = (request.Operation, request[ParameterCode.PackUID] as string);
            return [answer];
        }
    }

    public async Task<Message> Receive(string sender, Message letter)
    {
        try
        {
            if (!state.RecordExists)
            {
                // Whoever tries out names must not fill the memory.
                DeactivateOnIdle();
                throw new Refusal(ErrorCode.UserNotFound, "Nobody is called " + Id);
            }
            Parameters? reply = null;
            var told = await Change(letter.Operation.ToString(), player =>
            {
                reply = Operations.Receive(player, sender, letter);
                return Task.CompletedTask;
            });
            await Push(told);
            return new Message(letter.Operation, reply);
        }
        catch (Refusal refusal)
        {
            return Message.Refusal(refusal.Error, refusal.Message);
        }
    }

    public Task Push(Message[] messages)
    {
        if (IsOnline && messages.Length > 0)
            link!.Push(messages);
        else
        {
            missed.AddRange(messages);
            missed.RemoveRange(0, Math.Max(missed.Count - MostMissed, 0));
        }
        return Task.CompletedTask;
    }

    public async Task<Message[]> Attach(IPlayerLink link, Message? search = null)
    {
        // From before somebody else logged in.
        if (IsOnline && !link.Equals(this.link))
            return [];
        var hasMoved = this.link is null;
        (this.link, attached) = (link, Environment.TickCount64);
        if (state.State.Battles.Table != "")
            WatchTable();
        ShowPresence();
        await FollowSeason();
        await FollowDay();
        await FollowNeighbours();
        // The player knows the answer.
        if (hasMoved && search is not null)
            await Ask(search);
        Message[] told = [.. missed];
        missed.Clear();
        return told;
    }

    public async Task Detach(IPlayerLink link)
    {
        if (!link.Equals(this.link))
            return;
        this.link = null;
        ShowPresence();
        await WithdrawChallenge();
    }

    /// Runs an operation on the record and returns what the player is told when all of it is stored.
    private async Task<Message[]> Change(string deed, Func<Player, Task> run)
    {
        var before = wish;
        var player = new Player(Id, state.State, data, Now, deed) { Others = GrainFactory, IsOnline = IsOnline, IsDeveloper = options.IsForDevelopers, Wish = wish };
        Message[] told;
        try
        {
            await run(player);
            told = player.Conclude();
        }
        catch (Exception e) when (e is ParameterException or JsonException)
        {
            throw new Refusal(ErrorCode.InvalidParameters, e.Message);
        }
        catch (Exception e) when (e is not Refusal)
        {
            // It may be half done: forget it, and read the account anew.
            isSpoiled = true;
            DeactivateOnIdle();
            if (!RecordStorage.HasFailed(e))
                log.LogError(e, "{Id} can't {Deed}", Id, deed);
            throw new InvalidOperationException(deed + " failed: " + e.Message);
        }
        await Save();
        ShowOnBoard(player);
        if (player.Wish != before)
            await Follow(player.Wish);
        if (player.FriendlyBattle is { } fighters)
            OpenFriendlyBattle(fighters);
        if (player.Invitation is { } invitation)
            Invite(invitation.Neighbour, invitation.HeroCooldown);
        return told;
    }

    /// Returns when everything that changed so far is stored. One write at a time: who comes meanwhile shares the next.
    private async Task Save()
    {
        for (var mine = ++changes; stored < mine;)
            await (saving ??= Write());
    }

    private async Task Write()
    {
        await Task.Yield();
        var now = changes;
        try
        {
            if (isSpoiled)
                throw new InvalidOperationException("The account is read anew");
            await state.WriteStateAsync();
        }
        catch
        {
            // Nothing more is written, or a change that was refused would slip in with the next one.
            isSpoiled = true;
            DeactivateOnIdle();
            throw;
        }
        stored = now;
        saving = null;
    }
}
