using System.Net;
using LiteNetLib;

namespace Quarvel.Server;

/// One side of a table. `Account` is null for a bot.
internal sealed class Seat(Message fighter, IAccount? account)
{
    public Message Fighter { get; } = fighter;
    public IAccount? Account { get; } = account;
    public string UserId { get; } = fighter.Text(ParameterCode.UserId);

    /// With it the player may watch the battle from this seat, and nothing else. He hears it with the match.
    public string StreamKey { get; private set; } = "";
    public StreamSeal Seal { get; private set; } = null!;

    public NetPeer? Stream
    {
        get;
        set
        {
            field = value;
            HadStream |= value is not null;
        }
    }

    public bool HasStream => Stream is { ConnectionState: ConnectionState.Connected };

    /// Datagrams do reach him.
    public bool HadStream { get; private set; }

    /// The way to his lobby, for pictures that no stream can bring.
    public IPlayerLink? Lobby { get; set; }

    /// That went through his lobby although he had no stream before.
    public int PicturesByLobby { get; set; }

    /// From where the player last spoke.
    public (IPAddress, int)? Place { get; set; }

    public bool IsReady { get; set; } = account is null;

    /// The account knows how the battle ended.
    public bool IsDone { get; set; } = account is null;

    public long LastEmoji { get; set; }

    /// The one before is worth nothing any more.
    public void ChangeKey()
    {
        StreamKey = StreamSeal.NewKey();
        Seal = new(StreamKey, isServer: true);
    }
}
