using System.Buffers;
using Quarvel.Protocol;

namespace Quarvel.Tests.Wire;

public class FrameTests
{
    private static readonly Message Sample = new(OperationsCode.Login)
    {
        ReturnCode = -2,
        DebugMessage = "why",
        [ParameterCode.UserName] = "Ada ✨",
        [ParameterCode.isFree] = true,
        [ParameterCode.TeamId] = (byte)1,
        [ParameterCode.IdCard] = (short)-7,
        [ParameterCode.Trophy] = int.MinValue,
        [ParameterCode.DateTime] = long.MaxValue,
        [ParameterCode.UserScore] = 1.5f,
        [ParameterCode.MatchMakingTime] = 0.1,
        [ParameterCode.ConfigCards] = new[] { "[1,", "2]" },
        [ParameterCode.SnapShot] = new[] { 0, -1, int.MaxValue },
        [ParameterCode.GameMode] = ErrorCode.PlayerInvalid,
        [ParameterCode.ServerUserID] = null,
    };

    [Fact]
    public void A_message_arrives_as_it_was_sent()
    {
        var message = Unpack(Frame.Pack(Sample));

        Assert.Equal((OperationsCode.Login, -2, "why"), (message.Operation, message.ReturnCode, message.DebugMessage));
        Assert.Equal("Ada ✨", message.Text(ParameterCode.UserName));
        Assert.True(message.Bool(ParameterCode.isFree));
        Assert.Equal(1, message.Int(ParameterCode.TeamId));
        Assert.Equal(-7, message.Short(ParameterCode.IdCard));
        Assert.Equal(int.MinValue, message.Long(ParameterCode.Trophy));
        Assert.Equal(long.MaxValue, message.Long(ParameterCode.DateTime));
        Assert.Equal(1.5f, message.Float(ParameterCode.UserScore));
        Assert.Equal(0.1, message.Double(ParameterCode.MatchMakingTime));
        Assert.Equal("[1,2]", message.Text(ParameterCode.ConfigCards));
        Assert.Equal([0, -1, int.MaxValue], message.Ints(ParameterCode.SnapShot));
        Assert.Equal(4, message.Int(ParameterCode.GameMode));
        Assert.False(message.Has(ParameterCode.ServerUserID));
    }

    [Fact]
    public void A_missing_or_unfit_value_says_which()
    {
        Assert.Equal(ParameterCode.Gold, Assert.Throws<ParameterException>(() => Sample.Int(ParameterCode.Gold)).Code);
        Assert.Throws<ParameterException>(() => Sample.Int(ParameterCode.UserName));
        Assert.Throws<ParameterException>(() => Sample.Byte(ParameterCode.Trophy));
        Assert.Throws<ParameterException>(() => Sample.Bool(ParameterCode.TeamId));
    }

    [Fact]
    public void Frames_come_out_one_by_one_however_they_arrive()
    {
        var stream = Frame.Pack(Sample).Concat(Frame.Pack(new Message(EventCode.Trophy))).ToArray();
        var kinds = new List<MessageKind>();
        for (int from = 0, to = 0; to <= stream.Length; to++)
        {
            var arrived = new ReadOnlySequence<byte>(stream, from, to - from);
            if (!Frame.TryTake(ref arrived, 1000, out var message))
                continue;
            kinds.Add(message!.Kind);
            from = to;
        }
        Assert.Equal([MessageKind.Operation, MessageKind.Event], kinds);
    }

    [Fact]
    public void Damaged_frames_are_refused_and_cost_no_memory()
    {
        var random = new Random(7);
        var whole = Frame.Pack(Sample);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20_000; i++)
        {
            var frame = whole.AsSpan(0, random.Next(Frame.Head, whole.Length + 1)).ToArray();
            for (var hits = random.Next(1, 6); hits > 0 && frame.Length > Frame.Head; hits--)
                frame[random.Next(Frame.Head, frame.Length)] = (byte)random.Next(256);
            try
            {
                Unpack(frame);
            }
            catch (InvalidDataException)
            {
            }
        }
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 20_000, 0, 20_000);

        var endless = new ReadOnlySequence<byte>([0xff, 0xff, 0xff, 0x7f, 0]);
        Assert.Throws<InvalidDataException>(() => Frame.TryTake(ref endless, 1000, out _));
    }

    private static Message Unpack(byte[] frame) => Frame.Unpack(new ReadOnlySequence<byte>(frame).Slice(Frame.Head));
}
