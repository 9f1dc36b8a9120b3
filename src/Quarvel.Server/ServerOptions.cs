using System.Net;
using System.Net.Sockets;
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

    /// Off, a taken UDP port doesn't matter: players see their battles over the lobby's line.
    public bool NeedsUdp { get; init; } = true;

    /// The address on which players reach this machine; 0.0.0.0 for whatever leads here.
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// A PEM file with the operator's own certificate and its key; without it the server makes one.
    public string? Certificate { get; init; }

    /// Battles and accounts go by it, connections by the real one.
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// Everybody may give himself cards, gems and packs, and give up a battle.
    public bool IsForDevelopers { get; init; }

    /// It starts when the first player knocks: until then his game needs the processor for itself.
    public bool WaitsForPlayers { get; init; }

    public Action<ILoggingBuilder>? Log { get; init; }

    /// Nobody from outside can reach it.
    public bool IsLocal => IPAddress.IsLoopback(Address);

    /// For measuring: it never jumps.
    internal long Milliseconds => Clock.GetTimestamp() / (Clock.TimestampFrequency / 1000);

    /// Players may use any address that leads here.
    public bool IsEverywhere => Address.Equals(IPAddress.Any) || Address.Equals(IPAddress.IPv6Any);

    /// One of several behind a common name must be found again by a name of its own. One that is alone needs none.
    internal string? OwnName => Database is null || IsEverywhere ? null : Address.ToString();

    /// Behind a router the players' address is not this machine's own.
    internal IPAddress Door => IsLocal ? Address : Socket.OSSupportsIPv6 ? IPAddress.IPv6Any : IPAddress.Any;

    /// Why players could never reach a server at this address, or null.
    public static string? Refuse(IPAddress address)
    {
        var isNobodys = address.AddressFamily == AddressFamily.InterNetwork
            ? address.GetAddressBytes()[0] is 0 or >= 224 && !address.Equals(IPAddress.Any)
            : address.IsIPv6Multicast || address.IsIPv6LinkLocal;
        if (isNobodys)
            return $"Players can't reach {address}: name this machine's address, or its router's, or 0.0.0.0 for all that lead here.";
        return address.AddressFamily == AddressFamily.InterNetworkV6 && !Socket.OSSupportsIPv6 ? $"This machine has no IPv6, so players can't reach {address}." : null;
    }
}
