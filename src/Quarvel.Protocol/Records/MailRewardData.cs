/*
 * Carries one reward; two with equal values count as equal.
 */
using Quarvel.Simulation;

namespace Quarvel.Protocol;

public sealed record MailRewardData(RewardType rewardType, int rewardId, int rewardQuantity);
