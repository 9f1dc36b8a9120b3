using System.Collections;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

public sealed partial class TCPServer
{
    private const int AttemptsAtNewEndpoint = 4, MostAttempts = 10, LongestAddress = 255;

    private static readonly HttpClient Web = new(new SocketsHttpHandler { UseProxy = false, AllowAutoRedirect = false })
    {
        Timeout = TimeSpan.FromSeconds(10),
        MaxResponseContentBufferSize = LongestAddress,
    };

    private Routine? getIpTask;
    private bool getIpServerSuccessed;
    private int attemp;

    /// Where one asks for the server's address: the machine that the game was told.
    private string getIp_V1 => $"http://{CONNECT_STRING}/qvl/ip/";
    private string getIp_V2 => $"http://{CONNECT_STRING}/getip?ver=";

    /// Asks where the server is, and connects.
    public void FindServer()
    {
        getIpTask?.Stop();
        getIpTask = Run(GetServerIp());
    }

    private IEnumerator GetServerIp()
    {
        if (!GameInternetConnection.IsInternetAvailable(false))
        {
            // The game may be quicker to ask than to show what it hears.
            yield return Wait.Until(() => GameSceneLoader.Existing is not null && Scenes.Running.Name != nameof(SceneName.FirstLoading));
            if (!GameInternetConnection.IsInternetAvailable(true)) MessageBus.Publish(new ServerNotFound());
            yield return Wait.Until(() => GameInternetConnection.IsInternetAvailable(false));
        }
        while (true)
        {
            var url = (attemp < AttemptsAtNewEndpoint ? getIp_V2 : getIp_V1) + Device.AppVersion;
            LogMessage.Log("Get IP:" + url);
            var answer = Task.Run(() => Web.GetStringAsync(url));
            yield return Wait.Until(() => answer.IsCompleted);
            if (answer.IsCompletedSuccessfully && answer.Result.Replace("\"", "").Trim() is var address && Uri.CheckHostName(address) != UriHostNameType.Unknown)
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
        MessageBus.Publish(new ServerNotFound());
    }
}
