using LiteNetLib;

namespace Quarvel.Server;

/// One side of a table. `Account` is null for a bot.
internal sealed class Seat(Message fighter, IAccount? account, string streamKey)
{
    public Message Fighter { get; } = fighter;
    public IAccount? Account { get; } = account;
    public string UserId { get; } = fighter.Text(ParameterCode.UserId);

    /// Who shows it may watch the battle from this seat.
    public string StreamKey { get; set; } = streamKey;
    public NetPeer? Stream { get; set; }

    public bool IsReady { get; set; } = account is null;

    /// The account knows how the battle ended.
    public bool IsDone { get; set; } = account is null;

    public long LastEmoji { get; set; }
}
