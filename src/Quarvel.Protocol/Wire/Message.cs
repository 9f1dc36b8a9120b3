namespace Quarvel.Protocol;

/// A request, an answer or an event with its values. Whoever has sent it changes it no more.
///
/// new Message(OperationsCode.ChangeName) { [ParameterCode.UserName] = "Ada", [ParameterCode.isFree] = true }
public sealed class Message(MessageKind kind, byte code) : Parameters
{
    public Message(OperationsCode code, Parameters? values = null) : this(MessageKind.Operation, (byte)code) => Take(values);

    public Message(EventCode code, Parameters? values = null) : this(MessageKind.Event, (byte)code) => Take(values);

    public MessageKind Kind { get; } = kind;
    public byte Code { get; } = code;

    /// Of an answer: 0 is success.
    public short ReturnCode { get; init; }
    public string DebugMessage { get; init; } = "";

    public OperationsCode Operation => (OperationsCode)Code;
    public EventCode Event => (EventCode)Code;

    public static Message Refusal(ErrorCode error, string why, Parameters? truth = null) =>
        new(OperationsCode.Error, truth) { ReturnCode = (short)error, DebugMessage = why };

    private void Take(Parameters? values)
    {
        foreach (var (key, value) in values ?? [])
            this[key] = value;
    }

    /// Without values: they may be secret.
    public override string ToString() => Kind switch
    {
        MessageKind.Operation => ReturnCode == 0 ? "operation " + Operation : "operation " + Operation + " with code " + ReturnCode,
        MessageKind.Event => "event " + Event,
        _ => Kind.ToString(),
    };
}
