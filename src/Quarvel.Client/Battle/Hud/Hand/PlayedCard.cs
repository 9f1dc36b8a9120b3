using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// A card on its way to the server. However slow the line is, it comes back only when the server has heard of it and still deals it.
/// `Uid`: The number of its first unit.
/// `Index`: What the server's hand says as long as it doesn't know.
public sealed class PlayedCard(int uid, int index)
{
    /// Snapshots in which a server that knows of it has answered.
    private const int Answer = 2 * BattleConfigs.SERVER_FPS;

    private int? heardAt;

    public int Uid => uid;
    public int Index => index;

    public bool IsRefused(int frame)
    {
        if (heardAt is null && (BattleSetup.Now.IsOffline || TCPServer.Instance.Session.BytesWaiting == 0)) heardAt = frame;
        return frame >= heardAt + Answer;
    }
}
