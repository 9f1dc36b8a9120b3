namespace Quarvel.Protocol;

/// A friend asked for a battle while the player was away.
public sealed record OfflineChallengeData(string senderId, string receiverId, string senderName);
