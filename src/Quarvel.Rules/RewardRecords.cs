/*
 * Maps quest promises, mail gifts, wheel prizes, daily deals and pack contents to `Reward` through
 * extension properties, which compute it anew at each read and change nothing. `Coins` does it for
 * three plain amounts and drops those of zero or less. Each `Bonus` keeps the type and id of its
 * `Reward` and replaces only the quantity.
 */
namespace Quarvel.Rules;

/// Messages and sheets tell of rewards each in words of its own. Here they become a `Reward`, and nobody else reads those words.
public static class RewardRecords
{
    /// Those that there are.
    public static List<Reward> Coins(int gold, int gems, int keys) =>
        [.. new Reward[] { new(RewardType.Gold, 0, gold), new(RewardType.Gem, 0, gems), new(RewardType.Key, 0, keys) }.Where(coins => coins.Quantity > 0)];

    extension(QuestRewardData promise)
    {
        public Reward Reward => new(promise.rewardType, promise.rewardId, promise.rewardQuantity);
    }

    extension(MailRewardData gift)
    {
        public Reward Reward => new(gift.rewardType, gift.rewardId, gift.rewardQuantity);
    }

    extension(SpinReward prize)
    {
        // Whatever has no case of its own counts as a card, so a new kind of field that is no card
        // must be named here.
        public Reward Reward => new(prize.itemType switch
        {
            DailySpinItemType.Gold1 or DailySpinItemType.Gold2 => RewardType.Gold,
            DailySpinItemType.Gem => RewardType.Gem,
            DailySpinItemType.CardPack => RewardType.Pack,
            _ => RewardType.Card,
        }, prize.contentId, prize.contentCapacity);

        /// What a video adds.
        public Reward Bonus => prize.Reward with { Quantity = prize.bonusQuantities };
    }

    extension(DailyDealData deal)
    {
        public Reward Reward => new(deal.dealType switch
        {
            DailyDealItemType.Gold => RewardType.Gold,
            DailyDealItemType.Gem => RewardType.Gem,
            DailyDealItemType.CardPack => RewardType.Pack,
            _ => RewardType.Card,
        }, deal.contentId, deal.quantity);

        /// What a video adds.
        public Reward Bonus => deal.Reward with { Quantity = deal.bonusQuantity };
    }

    extension(CardFromCardPackData item)
    {
        // The id is passed on for coins too, where `Coins` sets 0, so compare types and not whole
        // rewards.
        public Reward Reward => new(item.cardType switch
        {
            CardType.Gold => RewardType.Gold,
            CardType.Gem => RewardType.Gem,
            CardType.Key => RewardType.Key,
            _ => RewardType.Card,
        }, item.unitId, item.quantity);
    }
}
