using System.Diagnostics;
using System.Net.Sockets;
using System.Text;

namespace Quarvel.Server.Lab;

/// Strangers who send anything but what a client sends, and players who ask for anything. One player looks on, whom it must not touch.
internal static class Rubbish
{
    private const int Strangers = 16, Looks = 8;
    private static readonly ParameterCode[] Codes = Enum.GetValues<ParameterCode>();

    public static async Task<int> Run(int seconds)
    {
        using var folder = new ServerFolder();
        using var server = new ServerProcess(new(folder.Path));
        await server.Ready;
        var (bystander, before) = await Client.Enter(server.Lobby);
        var victim = (await Client.Enter(server.Lobby)).Client;
        victim.Dispose();

        using var end = new CancellationTokenSource();
        (string Name, int Count, Task Work)[] kinds =
        [
            Start("connections with rubbish", Strangers, random => Connection(server, bystander, random)),
            Start("calls at the address desk", 2, random => Call(server, random)),
            Start("datagrams, 100 at a time", 2, random => Datagrams(server, bystander, random)),
            Start("visits of players who ask for anything, 100 requests each", 64, random => Visit(server, random)),
        ];

        var (worst, memory) = (0.0, new List<(long All, long Heap)>());
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < seconds && server.IsAlive;)
        {
            var begin = Stopwatch.GetTimestamp();
            await bystander.Ask(new(OperationsCode.ChestSlot));
            worst = Math.Max(worst, Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
            memory.Add((server.Memory >> 20, server.Heap >> 20));
            await Task.Delay(100);
        }
        await end.CancelAsync();
        await Task.WhenAll(kinds.Select(kind => kind.Work));

        var isSame = false;
        if (server.IsAlive)
        {
            using var again = (await Client.Enter(server.Lobby, bystander.UserId)).Client;
            isSame = Describe(before, bystander) == Describe((await Client.Enter(server.Lobby, bystander.UserId)).Login, again);
        }
        Console.WriteLine();
        foreach (var (name, _, work) in kinds)
            Console.WriteLine($"| {name} | {((Task<int>)work).Result} |");
        Console.WriteLine($"""
            | the server | {(server.IsAlive ? "lives" : "died")}, {server.Complaints} complaints |
            | memory | {string.Join(", ", Enumerable.Range(0, Looks + 1).Select(i => memory[(memory.Count - 1) * i / Looks].All))} MB |
            | of it objects | {string.Join(", ", Enumerable.Range(0, Looks + 1).Select(i => memory[(memory.Count - 1) * i / Looks].Heap))} MB |
            | who looked on | {(isSame ? "has all that he had" : "HAS CHANGED")}, waited {worst:0} ms at most |
            """);
        return isSame && server.Complaints == 0 ? 0 : 1;

        (string, int, Task) Start(string name, int workers, Func<Random, Task> deed) => (name, workers, Task.Run(async () =>
        {
            var done = 0;
            await Task.WhenAll(Enumerable.Range(1, workers).Select(seed => Task.Run(async () =>
            {
                for (var random = new Random(seed); !end.IsCancellationRequested && server.IsAlive; Interlocked.Increment(ref done))
                    try
                    {
                        await deed(random);
                    }
                    catch (Exception e) when (e is IOException or SocketException or ParameterException)
                    {
                    }
            })));
            return done;
        }));
    }

    private static string Describe(Message login, Client player) =>
        string.Join(' ', login.Concat(player.Balance).Select(value => value.Key + "=" + (value.Value is string[] texts ? string.Concat(texts) : value.Value)));

    private static async Task Connection(ServerProcess server, Client bystander, Random random)
    {
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync(server.Lobby);
        var hello = Frame.Pack(Link.Greeting(MessageKind.Hello, Link.Application, new()));
        var question = Frame.Pack(new(OperationsCode.Login) { [ParameterCode.UserId] = bystander.UserId, [ParameterCode.TokenId] = "thief", [ParameterCode.DeviceId] = "" });
        switch (random.Next(7))
        {
            case 0: await socket.SendAsync(Noise(random, 3000)); break;
            case 1: await socket.SendAsync(Damage(hello, random)); break;
            case 2:
                await socket.SendAsync(hello);
                await socket.SendAsync(Damage(question, random));
                break;
            case 3:
                // A frame that claims to be huge, and one that never ends.
                await socket.SendAsync(hello);
                await socket.SendAsync(BitConverter.GetBytes(random.Next(2) == 0 ? random.Next() : 16 << 10));
                await socket.SendAsync(new byte[8000]);
                break;
            case 4:
                // Asks for a lot and reads nothing.
                await socket.SendAsync(hello);
                for (var i = 0; i < 20; i++)
                    await socket.SendAsync(Frame.Pack(new(OperationsCode.Config)));
                break;
            case 5: await socket.SendAsync(question); break;
            case 6:
                // So begins whoever encrypts.
                await socket.SendAsync(new byte[] { 22, 3, 1 });
                await socket.SendAsync(Noise(random, 3000));
                break;
        }
        await Task.Delay(random.Next(20));
    }

    private static async Task Call(ServerProcess server, Random random)
    {
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync(server.Lobby);
        var path = random.Next(3) switch { 0 => "/getip?ver=", 1 => "/qvl/ip/", _ => "/../../" };
        await socket.SendAsync(Encoding.ASCII.GetBytes("GET " + path + new string('x', random.Next(100_000)) + " HTTP/1.1\r\n\r\n"));
        await socket.ReceiveAsync(new byte[1000]);
    }

    private static async Task Datagrams(ServerProcess server, Client bystander, Random random)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        await socket.ConnectAsync(server.Battles);
        for (var i = 0; i < 100; i++)
        {
            var datagram = Noise(random, 1400);
            // The low five bits say what kind of datagram it is.
            datagram[0] = (byte)random.Next(32);
            await socket.SendAsync(datagram);
        }
        using var intruder = new BattleView(server.Battles, bystander, StreamSeal.NewKey());
        await Task.Delay(10);
    }

    /// Every operation with random values of random types.
    private static async Task Visit(ServerProcess server, Random random)
    {
        using var player = (await Client.Enter(server.Lobby)).Client;
        for (var i = 0; i < 100 && !player.IsGone; i++)
        {
            var request = new Message((OperationsCode)random.Next(120));
            if (request.Operation is OperationsCode.Login)
                continue;
            foreach (var code in Codes)
                if (random.Next(4) > 0)
                    request[code] = Value(random);
            player.Send(request);
            // The server slows down who asks more than 40 times a second.
            await Task.Delay(25);
        }
    }

    private static object Value(Random random) => random.Next(9) switch
    {
        0 => random.Next(2) == 0,
        1 => random.Next(-2, 20),
        2 => random.Next(1000),
        3 => random.Next(2) == 0 ? int.MinValue : int.MaxValue,
        4 => random.NextInt64(),
        5 => random.Next(4) switch { 0 => float.NaN, 1 => float.MaxValue, _ => random.NextSingle() * 100 },
        6 => new string((char)random.Next(0xD7FF), random.Next(100)),
        7 => Enumerable.Range(0, random.Next(12)).Select(_ => random.Next(2) == 0 ? random.Next() : random.Next(-2, 60)).ToArray(),
        _ => random.Next(3) switch { 0 => "", 1 => "[{}]", _ => "7" },
    };

    private static byte[] Noise(Random random, int most)
    {
        var noise = new byte[random.Next(1, most)];
        random.NextBytes(noise);
        return noise;
    }

    private static byte[] Damage(byte[] frame, Random random)
    {
        for (var i = random.Next(1, 4); i > 0; i--)
            frame[random.Next(frame.Length)] = (byte)random.Next(256);
        return frame;
    }
}
