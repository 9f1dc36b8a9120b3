using System.Numerics;

namespace Quarvel.Sound.Storage;

/// Reads what a BitWriter wrote; past the end all is zero.
ref struct BitReader(ReadOnlySpan<byte> bytes)
{
    readonly ReadOnlySpan<byte> bytes = bytes;
    ulong held;
    int count, at;

    /// At most 32 bits.
    public uint Read(int bits)
    {
        Refill();
        var number = (uint)(held >> 32 >> 32 - bits);
        Skip(bits);
        return number;
    }

    /// How many ones come before the next zero, which is left out too; after the longest run there is none.
    public int ReadRun(int longest)
    {
        Refill();
        var run = Math.Min(BitOperations.LeadingZeroCount(~held), longest);
        Skip(run < longest ? run + 1 : run);
        return run;
    }

    void Skip(int bits)
    {
        held <<= bits;
        count -= bits;
    }

    void Refill()
    {
        for (; count <= 56; count += 8)
            held |= (ulong)(at < bytes.Length ? bytes[at++] : 0) << 56 - count;
    }
}
