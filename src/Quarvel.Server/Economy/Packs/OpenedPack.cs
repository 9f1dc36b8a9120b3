namespace Quarvel.Server;

/// A pack that was opened lately. `Request` tells which request brought it.
internal sealed record OpenedPack(string Request, DateTime Time, string Content, bool IsSeen = false);
