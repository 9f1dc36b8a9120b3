using System.Text.Json;

namespace Quarvel.Tests;

/// An account without a server: runs operations on its record and shows what the player hears.
internal sealed class TestAccount
{
    /// Prices and rewards change: tests take them from here.
    public static readonly GameData Data = new();

    public TestAccount()
    {
        Record.Keys.Count = Data.Constants.Maxkey;
        Do(player => player.PickHero(0));
    }

    public AccountRecord Record { get; } = new();
    public bool IsDeveloper { get; set; }
    public DateTime Now { get; set; } = new(2026, 12, 1, 12, 0, 0, DateTimeKind.Utc);

    /// The answers and events, those of the purse at the end. A refusal must leave the account as it was.
    public Message[] Ask(Message request)
    {
        var before = JsonSerializer.Serialize(Record);
        try
        {
            return [.. Do(player => Operations.Run(player, request).GetAwaiter().GetResult(), request.Operation.ToString()).OrderBy(message => message is { Kind: MessageKind.Event, Event: EventCode.UserBalance or EventCode.UserBalanceTransation })];
        }
        catch (Exception e) when (e is Refusal or ParameterException or JsonException)
        {
            Assert.Equal(before, JsonSerializer.Serialize(Record));
            return [Message.Refusal((e as Refusal)?.Error ?? ErrorCode.InvalidParameters, e.Message)];
        }
    }

    public ErrorCode Refused(Message request)
    {
        var answer = Assert.Single(Ask(request));
        Assert.Equal(OperationsCode.Error, answer.Operation);
        return (ErrorCode)answer.ReturnCode;
    }

    public Message[] Do(Action<Player> deed, string reason = "")
    {
        var player = new Player("player-1", Record, Data, Now, reason) { IsDeveloper = IsDeveloper };
        deed(player);
        return player.Conclude();
    }
}
