using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

public enum ProtocolState
{
    Idle,
    Connecting,
    Connected,
    Disconnect,
    LoggedIn,
}

/// The stream of a battle's snapshots. Every battle has a link of its own; the one before it is silenced.
public sealed class UDPServer : PersistentSingleton<UDPServer>, IPeerListener
{
    private const float PauseAfterRefusal = 1;

    private IServerPeer? peer;
    private bool isShownByLobby, hasToldOfLobby;

    public ProtocolState pState { get; private set; }

    private static string CONNECT_STRING => Address.Join(ServerLine.Now.BattleAddress ?? "", Link.BattlePort);

    protected override void OnUpdate()
    {
        peer?.Service();
        ServerLine.Now.BattlePing = pState == ProtocolState.LoggedIn ? peer!.RoundTrip : ServerLine.Now.Ping;
    }

    protected override void OnQuit() => peer?.Disconnect();
    protected override void OnDestroyed() => peer?.Disconnect();

    /// For a new battle, or for one that the player comes back to.
    public void ConnectUdpServer()
    {
        if (pState != ProtocolState.Connecting) Open();
    }

    /// Mends a stream that broke during its battle.
    public void ReconnectUdpServer()
    {
        LogMessage.Log("UDP >>> ReconnectUdpServer >>>> pState: " + pState);
        var isWanted = ServerLine.Now.IsLoggedIn && GameSceneLoader.Instance.currentScene == SceneName.Gameplay && !BattleSetup.Now.IsOffline;
        if (isWanted && pState is not (ProtocolState.Connecting or ProtocolState.LoggedIn)) Open();
    }

    public void Disconnect()
    {
        peer?.Disconnect();
        (peer, pState) = (null, ProtocolState.Idle);
    }

    /// The server shows the battle over the lobby's line as long as it has no stream to the player.
    public void ShowFromLobby(Message picture)
    {
        isShownByLobby = true;
        TCPServer.Instance.State = ConnectorStateEnum.Battle;
        Show(picture);
    }

    void IPeerListener.OnStatusChanged(StatusCode status)
    {
        LogMessage.Log("UDP: " + status);
        switch (status)
        {
            case StatusCode.Connect:
                pState = ProtocolState.Connected;
                peer!.Send(new(OperationsCode.Login) { [ParameterCode.UserId] = Player.Account.UserId });
                break;
            case StatusCode.Disconnect or StatusCode.TimeoutDisconnect:
                var wasOpen = pState != ProtocolState.Connecting;
                pState = ProtocolState.Disconnect;
                if (wasOpen || TakeLobbysAddress()) ReconnectUdpServer();
                else if (isShownByLobby) TellOfLobby();
                else CallAfter(PauseAfterRefusal, ReconnectUdpServer);
                break;
            default:
                // The battle is over.
                pState = ProtocolState.Disconnect;
                break;
        }
    }

    void IPeerListener.OnOperationResponse(Message response)
    {
        if (response.Operation != OperationsCode.Login) return;
        if (response.ReturnCode != 0)
        {
            LogMessage.Log("> UDP Error Login returnCode:" + response.ReturnCode);
            pState = ProtocolState.Disconnect;
            return;
        }
        pState = ProtocolState.LoggedIn;
        TCPServer.Instance.State = ConnectorStateEnum.Battle;
    }

    void IPeerListener.OnEvent(Message eventData)
    {
        if (eventData.Event == EventCode.Snapshot) Show(eventData);
    }

    private static void Show(Message picture)
    {
        if (picture[ParameterCode.SnapShot] is int[] snapshot) MessageBus.Publish(new SnapShootDataEvent(snapshot));
        else LogMessage.LogError("A snapshot without its picture");
    }

    /// The server may call itself by an address that leads nowhere from here, but the lobby's line does lead somewhere. False when that was tried.
    private static bool TakeLobbysAddress()
    {
        if (TCPServer.Instance.Session.ServerAddress?.ToString() is not { } lobby || lobby == ServerLine.Now.BattleAddress) return false;
        ServerLine.Now.BattleAddress = lobby;
        return true;
    }

    /// That line serves as well: this battle tries no other stream.
    private void TellOfLobby()
    {
        if (!hasToldOfLobby) LogMessage.Log("No datagrams come through here: battles are shown over the lobby's line");
        hasToldOfLobby = true;
    }

    private void Open()
    {
        peer?.Disconnect();
        peer = new UdpPeer(this, ServerLine.Now.BattleKey);
        (pState, isShownByLobby) = (ProtocolState.Connecting, false);
        LogMessage.Log("UDP >>>>>>> Send Connect To ip: " + CONNECT_STRING);
        peer.Connect(CONNECT_STRING, TCPServer.APP_NAME);
    }
}
