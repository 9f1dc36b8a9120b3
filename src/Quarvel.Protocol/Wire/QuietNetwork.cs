using LiteNetLib;

namespace Quarvel.Protocol;

/// Else every damaged datagram writes a line to the console.
public sealed class QuietNetwork : INetLogger
{
    private static readonly QuietNetwork Instance = new();

    public static void Use() => NetDebug.Logger = Instance;

    public void WriteNet(NetLogLevel level, string str, params object[] args)
    {
    }
}
