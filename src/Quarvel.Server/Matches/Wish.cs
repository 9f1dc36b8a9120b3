namespace Quarvel.Server;

/// A player looks for an opponent, until that moment.
internal sealed record Wish(MatchKind Kind, DateTime Until, bool HeroCooldown);
