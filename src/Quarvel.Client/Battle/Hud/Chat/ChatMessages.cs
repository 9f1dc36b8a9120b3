namespace Quarvel.Client.Battle;

/// The player says something; the server passes it on.
public readonly record struct PlayerChatMessageSend(int emojiID, int teamID);
