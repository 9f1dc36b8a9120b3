namespace Quarvel.Server;

/// What kind of battle it is, as text between processes: "0 True False".
internal readonly record struct MatchKind(GameplayMode Mode, bool IsRanked, bool IsFriendly)
{
    public static readonly MatchKind Friendly = new(GameplayMode.BridgeOfDeath, false, true);

    public int Map => BattleMaps.Of(Mode);

    public static MatchKind Parse(string text) =>
        text.Split(' ') is [var mode, var ranked, var friendly] ? new(Enum.Parse<GameplayMode>(mode), bool.Parse(ranked), bool.Parse(friendly)) : throw new FormatException(text);

    public override string ToString() => $"{(int)Mode} {IsRanked} {IsFriendly}";
}
