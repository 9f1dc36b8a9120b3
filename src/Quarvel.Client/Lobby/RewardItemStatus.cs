using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// A step of the trophy road as the player finds it.
public readonly record struct RewardItemStatus(int rewardID, RewardStatus rewardStatus, int arenaID);
