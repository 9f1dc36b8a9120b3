using System.Net;
using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

public sealed record ServerOptions
{
    /// Where the accounts are kept; it is created when it doesn't exist.
    public required string Folder { get; init; }

    /// A PostgreSQL database in place of a file, for servers that share their accounts and battles.
    public string? Database { get; init; }

    /// Where the other servers reach this one. No stranger may: they don't ask for a password.
    public IPEndPoint Cluster { get; init; } = new(IPAddress.Loopback, 11111);

    /// 0 takes any free port.
    public int TcpPort { get; init; } = Link.LobbyPort;
    public int UdpPort { get; init; } = Link.BattlePort;

    /// The address on which players reach this machine.
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// A PEM file with the operator's own certificate and its key; without it the server makes one.
    public string? Certificate { get; init; }

    /// Battles and accounts go by it, connections by the real one.
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// Everybody may give himself cards, gems and packs, and give up a battle.
    public bool IsForDevelopers { get; init; }

    /// The server starts after it. Its door is open before, and players wait there.
    public Task After { get; init; } = Task.CompletedTask;

    public Action<ILoggingBuilder>? Log { get; init; }

    /// Nobody from outside can reach it.
    public bool IsLocal => IPAddress.IsLoopback(Address);

    /// For measuring: it never jumps.
    internal long Milliseconds => Clock.GetTimestamp() / (Clock.TimestampFrequency / 1000);

    /// Behind a router the players' address is not this machine's own.
    internal IPAddress Door => IsLocal ? Address : IPAddress.Any;
}
