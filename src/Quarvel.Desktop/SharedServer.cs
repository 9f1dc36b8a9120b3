using System.Collections;
using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Desktop;

/// The server for all games of this machine, as a game sees to it. It is a process of its own, `ServerProgram`, so that nobody's battle ends with somebody's window.
internal static class SharedServer
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1), Patience = TimeSpan.FromSeconds(30);

    /// What the player has still to hear.
    private static CannotPlay? _trouble;

    /// While a game runs there is one, or its player hears why not.
    public static void Keep()
    {
        Task.Run(Watch);
        new Scheduler().Run(TellTrouble());
    }

    private static async Task Watch()
    {
        var lastComplaint = "";
        for (var isKnown = false; ; await Task.Delay(Second))
        {
            if (IsTaken())
            {
                isKnown = isKnown || await Answers();
                if (!isKnown && IsTaken()) _trouble = new("MESSAGE_PORT_TAKEN", Link.LobbyPort);
                continue;
            }
            isKnown = false;
            var complaint = "";
            try
            {
                // Without pipes of its own, whoever reads what the game writes would wait for the server's end.
                using var server = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ServerProgram.Option) { CreateNoWindow = true, RedirectStandardOutput = true, RedirectStandardError = true })!;
                complaint = (await server.StandardError.ReadToEndAsync()).Trim();
                await server.WaitForExitAsync();
                if (server.ExitCode == ServerProgram.NothingStored) _trouble = OwnServer.Trouble;
            }
            catch (Exception failure) when (failure is Win32Exception or IOException)
            {
                complaint = failure.Message;
            }
            if (complaint != "" && complaint != lastComplaint) Log.Error("The game server: " + complaint);
            lastComplaint = complaint;
        }
    }

    private static IEnumerator TellTrouble()
    {
        while (true)
        {
            yield return Wait.Until(() => _trouble is not null && Scenes.Running.Name == nameof(SceneName.FirstScene));
            if (Interlocked.Exchange(ref _trouble, null) is { } trouble && !TCPServer.Instance.isConnect) TCPServer.Instance.GiveUp(trouble);
        }
    }

    /// One that is still starting answers late; somebody else's program never, or wrongly.
    private static async Task<bool> Answers()
    {
        try
        {
            using var web = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = Patience };
            return await web.GetStringAsync($"http://{IPAddress.Loopback}:{Link.LobbyPort}/getip?ver=") == IPAddress.Loopback.ToString();
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }

    private static bool IsTaken()
    {
        using var door = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            door.Bind(new IPEndPoint(IPAddress.Loopback, Link.LobbyPort));
            return false;
        }
        catch (SocketException)
        {
            return true;
        }
    }
}
