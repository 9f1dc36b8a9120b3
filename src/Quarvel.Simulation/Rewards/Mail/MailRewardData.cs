namespace Quarvel.Simulation;

public sealed record MailRewardData(RewardType rewardType, int rewardId, int rewardQuantity);
