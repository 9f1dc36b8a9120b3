using System.Buffers;
using Orleans.Serialization.Cloning;

namespace Quarvel.Server;

/// How a message travels between processes: as on the wire.
[GenerateSerializer, Immutable]
internal struct MessageCarrier
{
    [Id(0)] public byte[] Frame;
}

[RegisterConverter]
internal sealed class MessageConverter : IConverter<Message, MessageCarrier>
{
    public Message ConvertFromSurrogate(in MessageCarrier surrogate) =>
        Frame.Unpack(new ReadOnlySequence<byte>(surrogate.Frame).Slice(Frame.Head));

    public MessageCarrier ConvertToSurrogate(in Message value) => new() { Frame = Frame.Pack(value) };
}

/// Within a process it is handed over as it is: nobody changes a message that was sent.
[RegisterCopier]
internal sealed class MessageCopier : IDeepCopier<Message>
{
    public Message? DeepCopy(Message? input, CopyContext context) => input;
}
