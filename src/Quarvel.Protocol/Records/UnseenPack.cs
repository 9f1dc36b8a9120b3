namespace Quarvel.Protocol;

/// A pack that the server opened, but of which it doesn't know whether the player has seen it. Its cards are among those of the same login.
public sealed record UnseenPack(string packUID, CardPackContentData content);
