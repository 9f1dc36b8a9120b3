using System.Net;
using LiteNetLib.Layers;

namespace Quarvel.Protocol;

/// Seals the datagrams of a player's stream, and drops what the server has not sealed.
public sealed class SealedStream(string key) : PacketLayerBase(StreamSeal.Length)
{
    private readonly StreamSeal seal = new(key, isServer: false);

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length) =>
        length = seal.Open(data.AsSpan(0, length)) ? length - StreamSeal.Length : 0;

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        length += StreamSeal.Length;
        seal.Close(data.AsSpan(offset, length));
    }
}
