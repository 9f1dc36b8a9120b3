namespace Quarvel.Client.Battle;

/// <summary>The player says something; the server passes it on.</summary>
public readonly record struct PlayerChatMessageSend(int emojiID, int teamID);
