using System.Buffers;
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using MessagePack;

namespace Quarvel.Protocol;

/// A message as bytes: the length of the rest in four bytes, then MessagePack. Datagrams go without the length.
public static class Frame
{
    public const int Head = 4;

    private const sbyte Ints = 1;

    [ThreadStatic] private static ArrayBufferWriter<byte>? scratch;

    public static byte[] Pack(Message message)
    {
        var buffer = scratch ??= new ArrayBufferWriter<byte>(1024);
        buffer.ResetWrittenCount();
        var writer = new MessagePackWriter(buffer);
        writer.WriteRaw([0, 0, 0, 0]);
        writer.Write((byte)message.Kind);
        writer.Write(message.Code);
        writer.Write(message.ReturnCode);
        writer.Write(message.DebugMessage);
        writer.WriteMapHeader(message.Count);
        foreach (var (code, value) in message)
        {
            writer.Write((byte)code);
            Write(ref writer, value);
        }
        writer.Flush();
        var frame = buffer.WrittenSpan.ToArray();
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length - Head);
        if (buffer.Capacity > 1 << 16)
            scratch = null;
        return frame;
    }

    /// Takes the first message off what has arrived; false when a part of it is still on its way.
    public static bool TryTake(ref ReadOnlySequence<byte> arrived, int longest, out Message? message)
    {
        message = null;
        if (arrived.Length < Head)
            return false;
        Span<byte> head = stackalloc byte[Head];
        arrived.Slice(0, Head).CopyTo(head);
        var length = BinaryPrimitives.ReadInt32LittleEndian(head);
        if (length <= 0 || length > longest)
            throw new InvalidDataException("A frame of " + length + " bytes");
        if (arrived.Length < Head + length)
            return false;
        message = Unpack(arrived.Slice(Head, length));
        arrived = arrived.Slice(Head + length);
        return true;
    }

    /// Throws InvalidDataException for whatever `Pack` would not have written.
    public static Message Unpack(ReadOnlySequence<byte> body)
    {
        try
        {
            var reader = new MessagePackReader(body);
            var message = new Message((MessageKind)reader.ReadByte(), reader.ReadByte())
            {
                ReturnCode = reader.ReadInt16(),
                DebugMessage = reader.ReadString() ?? "",
            };
            // The reader compares every length and count with what is there before anything is allocated.
            for (var left = reader.ReadMapHeader(); left > 0; left--)
                message[(ParameterCode)reader.ReadByte()] = Read(ref reader);
            return reader.End && message.Kind <= MessageKind.Bye ? message : throw new InvalidDataException("Not a message");
        }
        catch (Exception e) when (e is MessagePackSerializationException or EndOfStreamException or OverflowException or ArgumentException)
        {
            throw new InvalidDataException("Not a message", e);
        }
    }

    private static void Write(ref MessagePackWriter writer, object value)
    {
        switch (value)
        {
            case bool flag: writer.Write(flag); break;
            case float number: writer.Write(number); break;
            case double number: writer.Write(number); break;
            case string text: writer.Write(text); break;
            case string[] texts:
                writer.WriteArrayHeader(texts.Length);
                foreach (var text in texts)
                    writer.Write(text);
                break;
            // Most are packed bits: four bytes each are shorter than MessagePack's five.
            case int[] numbers:
                writer.WriteExtensionFormatHeader(new ExtensionHeader(Ints, numbers.Length * sizeof(int)));
                writer.WriteRaw(MemoryMarshal.AsBytes(numbers.AsSpan()));
                break;
            default: writer.Write(Convert.ToInt64(value)); break;
        }
    }

    private static object Read(ref MessagePackReader reader)
    {
        switch (reader.NextMessagePackType)
        {
            case MessagePackType.Boolean: return reader.ReadBoolean();
            case MessagePackType.String: return reader.ReadString() ?? "";
            case MessagePackType.Float when reader.NextCode == MessagePackCode.Float32: return reader.ReadSingle();
            case MessagePackType.Float: return reader.ReadDouble();
            case MessagePackType.Integer:
                var number = reader.ReadInt64();
                return number == (int)number ? (int)number : number;
            case MessagePackType.Array:
                var texts = new string[reader.ReadArrayHeader()];
                for (var i = 0; i < texts.Length; i++)
                    texts[i] = reader.ReadString() ?? "";
                return texts;
            case MessagePackType.Extension:
                var packed = reader.ReadExtensionFormat();
                if (packed.TypeCode != Ints || packed.Data.Length % sizeof(int) != 0)
                    break;
                var numbers = new int[packed.Data.Length / sizeof(int)];
                packed.Data.CopyTo(MemoryMarshal.AsBytes(numbers.AsSpan()));
                return numbers;
        }
        throw new InvalidDataException("A value of unknown type");
    }
}
