using System.Collections;
using System.Net;
using System.Net.Sockets;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

public sealed partial class TCPServer
{
    private const int AttemptsAtNewEndpoint = 4, MostAttempts = 10, LongestAddress = 255;
    private const float LookAgainAfter = 2, OldServersStart = 1.5f;
    private static readonly TimeSpan LongestKnock = TimeSpan.FromSeconds(2);

    private static readonly HttpClient Web = new(new SocketsHttpHandler { UseProxy = false, AllowAutoRedirect = false, ConnectCallback = Knock })
    {
        Timeout = TimeSpan.FromSeconds(10),
        MaxResponseContentBufferSize = LongestAddress,
    };

    private Routine? getIpTask, lookingAgain;
    private bool getIpServerSuccessed;
    private int attemp;

    /// Where one asks for the server's address: the machine that the game was told.
    private static string getIp_V1 => $"http://{Desk}/qvl/ip/";
    private static string getIp_V2 => $"http://{Desk}/getip?ver=";
    private static string Desk => Address.Join(ServerLine.Now.Name, Link.LobbyPort);

    /// The game may be quicker to hear something than to show it.
    private static bool HasScreen => Scenes.Running.Name is not ("Empty" or nameof(SceneName.FirstLoading));

    /// Asks where the server is, and connects.
    public void FindServer()
    {
        getIpTask?.Stop();
        getIpTask = Run(GetServerIp());
    }

    /// To another server, where the player begins anew.
    public void Move(string server)
    {
        getIpTask?.Stop();
        peer?.Disconnect();
        (ServerLine.Now.Name, ServerLine.Now.Address, _session) = (server, server, new());
        GameInternetConnection.HasServerInside = KnownServer.IsHere;
        (isConnect, isClosed, isRequestedConfig, getIpServerSuccessed) = (false, false, false, true);
        // The first scene connects.
        if (isServerInitialed) GameSceneLoader.Instance.BackToFirstScene();
        else Init(server);
    }

    private IEnumerator GetServerIp()
    {
        if (!GameInternetConnection.IsInternetAvailable(false))
        {
            yield return Wait.Until(() => HasScreen);
            if (!GameInternetConnection.IsInternetAvailable(true)) MessageBus.Publish(new CannotPlay());
            yield return Wait.Until(() => GameInternetConnection.IsInternetAvailable(false));
        }
        while (true)
        {
            var url = (attemp < AttemptsAtNewEndpoint ? getIp_V2 : getIp_V1) + Device.AppVersion;
            LogMessage.Log("Get IP:" + url);
            var answer = Task.Run(() => Web.GetStringAsync(url));
            yield return Wait.Until(() => answer.IsCompleted);
            if (ReadAddress(answer) is { } address)
            {
                LogMessage.Log("OnGetServerIP: " + address);
                Init(address);
                yield break;
            }
            attemp++;
            LogMessage.Log($"Error While Sending: {answer.Exception?.InnerException?.Message ?? "this is no address"}");
            if (attemp >= MostAttempts) break;
            yield return Wait.RealSeconds(0.25f * attemp);
        }
        yield return Wait.Until(() => HasScreen);
        MessageBus.Publish(new CannotPlay());
    }

    /// Looks for another server of the same name while the game tries to reach the old one, which alone knows the session.
    private IEnumerator LookAgain()
    {
        while (true)
        {
            yield return Wait.RealSeconds(LookAgainAfter);
            if (isConnect || isClosed) break;
            var url = getIp_V2 + Device.AppVersion;
            var answer = Task.Run(() => Web.GetStringAsync(url));
            yield return Wait.Until(() => answer.IsCompleted);
            if (ReadAddress(answer) is not { } address || address == ServerLine.Now.Address) continue;
            yield return Wait.RealSeconds(OldServersStart);
            if (isConnect) break;
            LogMessage.Log("Another server answers: " + address);
            ServerLine.Now.Address = address;
            StartConnectToServer(false);
        }
        lookingAgain = null;
    }

    private static string? ReadAddress(Task<string> answer) =>
        answer.IsCompletedSuccessfully && answer.Result.Replace("\"", "").Trim() is var address && Uri.CheckHostName(address) != UriHostNameType.Unknown ? address : null;

    /// At the machines of that name, one after the other: one that is switched off doesn't even say no.
    private static async ValueTask<Stream> Knock(SocketsHttpConnectionContext context, CancellationToken stop)
    {
        var machines = await Dns.GetHostAddressesAsync(context.DnsEndPoint.Host, stop);
        Random.Shared.Shuffle(machines);
        foreach (var address in machines)
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
            patience.CancelAfter(LongestKnock);
            try
            {
                await socket.ConnectAsync(address, context.DnsEndPoint.Port, patience.Token);
                return new NetworkStream(socket, true);
            }
            catch (Exception failure) when (failure is SocketException or OperationCanceledException && !stop.IsCancellationRequested)
            {
                socket.Dispose();
            }
        }
        throw new IOException("Nobody answers at " + context.DnsEndPoint.Host);
    }
}
