namespace Quarvel.Server;

/// A player during one operation: his record, the game's data, and all that he will be told at the end of it, in order.
/// What operations have in common lies in parts of this class beside them: `Pay` and `Earn`, keys, trophies.
internal sealed partial class Player(string id, AccountRecord record, GameData data, DateTime now, string reason = "")
{
    private readonly List<Message> told = [];

    public string Id { get; } = id;
    public AccountRecord Record { get; } = record;
    public GameData Data { get; } = data;

    /// Universal time.
    public DateTime Now { get; } = now;

    /// Other accounts, searches and tables.
    public IGrainFactory Others { get; init; } = null!;

    public bool IsOnline { get; init; }

    /// May try things out that would be cheating elsewhere.
    public bool IsDeveloper { get; init; }

    public void RefuseUnlessDeveloper() => Refusal.If(!IsDeveloper, ErrorCode.InvalidRequest, "Only for developers");

    /// Sends a letter to another account, where the operation of that name receives it; throws the refusal of that account.
    public async Task<Message> Write(string userId, Message letter)
    {
        Refusal.If(!UserIds.IsPossible(userId), ErrorCode.UserNotFound, "Nobody is called so");
        var reply = await Ask(userId, letter);
        return reply.Operation == OperationsCode.Error ? throw new Refusal((ErrorCode)reply.ReturnCode, reply.DebugMessage) : reply;
    }

    /// The same, with a refusal for an answer.
    public Task<Message> Ask(string userId, Message letter) =>
        Townsfolk.Find(userId) is { } neighbour ? Task.FromResult(neighbour.Answer(letter, Data, Now)) : Others.GetGrain<IAccount>(userId).Receive(Id, letter);

    public void Tell(Message message) => told.Add(message);

    public void Answer(OperationsCode operation, Parameters? values = null) => Tell(new Message(operation, values));

    /// Everything the player hears, what changed for him along the way last.
    public Message[] Conclude()
    {
        TellChangedKeys();
        TellTransactions();
        TellDoneQuests();
        return [.. told];
    }
}
