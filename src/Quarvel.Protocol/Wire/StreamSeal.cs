using System.Buffers.Binary;
using System.Diagnostics;
using System.Security.Cryptography;

namespace Quarvel.Protocol;

/// Proves that a datagram belongs to one seat of one battle, and that it is not an old one sent again.
/// After each datagram stand the key's id, a number that only grows, and an HMAC over all of it. Each direction has a secret of its own.
public sealed class StreamSeal
{
    public const int Length = IdLength + NumberLength + ProofLength;

    private const int IdLength = 8, NumberLength = 8, ProofLength = 16, SecretLength = 32, Window = 64;

    private readonly Lock door = new();
    private readonly byte[] sending, receiving;
    // A game that opens another stream to the same battle goes on with higher numbers.
    private long sent = Stopwatch.GetTimestamp();
    private long newest;
    private ulong seen;

    public StreamSeal(string key, bool isServer)
    {
        var bytes = Convert.FromBase64String(key);
        Id = BinaryPrimitives.ReadInt64LittleEndian(bytes);
        var (up, down) = (bytes[IdLength..(IdLength + SecretLength)], bytes[(IdLength + SecretLength)..]);
        (sending, receiving) = isServer ? (down, up) : (up, down);
    }

    public long Id { get; }

    public static string NewKey() => Convert.ToBase64String(RandomNumberGenerator.GetBytes(IdLength + 2 * SecretLength));

    /// Whose key a datagram names; 0 when it is too short for a seal.
    public static long IdOf(ReadOnlySpan<byte> datagram) =>
        datagram.Length > Length ? BinaryPrimitives.ReadInt64LittleEndian(datagram[^Length..]) : 0;

    /// Writes the seal into the last bytes.
    public void Close(Span<byte> datagram)
    {
        var seal = datagram[^Length..];
        BinaryPrimitives.WriteInt64LittleEndian(seal, Id);
        BinaryPrimitives.WriteInt64LittleEndian(seal[IdLength..], Interlocked.Increment(ref sent));
        Prove(sending, datagram[..^ProofLength], datagram[^ProofLength..]);
    }

    /// False for whatever the other side has not sealed, or what has come before.
    public bool Open(ReadOnlySpan<byte> datagram)
    {
        if (IdOf(datagram) != Id)
            return false;
        Span<byte> proof = stackalloc byte[ProofLength];
        Prove(receiving, datagram[..^ProofLength], proof);
        return CryptographicOperations.FixedTimeEquals(proof, datagram[^ProofLength..])
            && IsNew(BinaryPrimitives.ReadInt64LittleEndian(datagram[^(NumberLength + ProofLength)..]));
    }

    private static void Prove(byte[] secret, ReadOnlySpan<byte> datagram, Span<byte> proof)
    {
        Span<byte> hash = stackalloc byte[HMACSHA256.HashSizeInBytes];
        HMACSHA256.HashData(secret, datagram, hash);
        hash[..ProofLength].CopyTo(proof);
    }

    /// Datagrams may overtake each other, but not by far.
    private bool IsNew(long number)
    {
        lock (door)
        {
            if (number > newest)
            {
                var leap = number - newest;
                seen = leap < Window ? seen << (int)leap | 1 : 1;
                newest = number;
                return true;
            }
            var age = newest - number;
            if (age >= Window || (seen >> (int)age & 1) != 0)
                return false;
            seen |= 1UL << (int)age;
            return true;
        }
    }
}
