using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// <summary>A step of the trophy road as the player finds it.</summary>
public readonly record struct RewardItemStatus(int rewardID, RewardStatus rewardStatus, int arenaID);
