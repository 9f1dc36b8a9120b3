namespace Quarvel.Server;

/// What kind of battle it is, as text between processes: "0 True False False".
internal readonly record struct MatchKind(GameplayMode Mode, bool IsRanked, bool IsFriendly)
{
    public static readonly MatchKind Friendly = new(GameplayMode.BridgeOfDeath, false, true);

    /// The mode's own, unless developers want it otherwise.
    public bool HasFog { get; init; } = Mode == GameplayMode.FogOfWar;

    public int Map => BattleMaps.Of(Mode);

    public static MatchKind Parse(string text) =>
        text.Split(' ') is [var mode, var ranked, var friendly, var fog] ? new(Enum.Parse<GameplayMode>(mode), bool.Parse(ranked), bool.Parse(friendly)) { HasFog = bool.Parse(fog) } : throw new FormatException(text);

    public override string ToString() => $"{(int)Mode} {IsRanked} {IsFriendly} {HasFog}";
}
