namespace Quarvel.Server;

/// What kind of battle it is, as text between processes: "0 True False".
internal readonly record struct MatchKind(GameplayMode Mode, bool IsRanked, bool IsFriendly)
{
    private const int LongCastleMap = 1000, BridgeMap = 2000;

    public static readonly MatchKind Friendly = new(GameplayMode.BridgeOfDeath, false, true);

    /// The client computes the same for modes with a map of their own.
    public int Map => Mode switch
    {
        GameplayMode.Classic or GameplayMode.FogOfWar => 1,
        GameplayMode.LongCastle => LongCastleMap,
        _ => BridgeMap,
    };

    public static MatchKind Parse(string text) =>
        text.Split(' ') is [var mode, var ranked, var friendly] ? new(Enum.Parse<GameplayMode>(mode), bool.Parse(ranked), bool.Parse(friendly)) : throw new FormatException(text);

    public override string ToString() => $"{(int)Mode} {IsRanked} {IsFriendly}";
}
