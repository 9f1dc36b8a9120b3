/*
 * Names the kinds of reward that roadmap and video ad rows carry, numbered from 0 in this order.
 */
namespace Quarvel.Simulation;

public enum RewardType
{
    Card,
    Gold,
    Gem,
    Pack,
    Key,
    Length,
    DoubleLuckySpinReward,
    ExtraCard,
    DecreaseKeyCooldown,
    DoubleDailyDeal,
    LuckySpinSpinAds,
    LuckySpinRefeshAds,
    RefreshDailyDeal,
}
