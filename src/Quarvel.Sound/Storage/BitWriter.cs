namespace Quarvel.Sound.Storage;

/// Numbers of any width, one after the other, highest bit first.
sealed class BitWriter
{
    readonly List<byte> bytes = [];
    ulong held;
    int count;

    /// At most 32 bits.
    public void Write(uint number, int bits)
    {
        held = held << bits | number;
        for (count += bits; count >= 8; count -= 8)
            bytes.Add((byte)(held >> count - 8));
    }

    public byte[] End()
    {
        Write(0, 7);
        return [.. bytes];
    }
}
