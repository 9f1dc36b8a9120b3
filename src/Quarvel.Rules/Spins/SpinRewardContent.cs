/*
 * Rolls the content of one wheel field. `Create` turns the field's number into an item type, and
 * `GenerateContent` writes the amount, and for cards the id, into the same `SpinReward`. Gold
 * depends on the arena's leather pack and cards on the troops of that arena, so the arena must be
 * set before `GenerateContent` is called.
 */
namespace Quarvel.Rules;

/// What the fields of the lucky wheel hold.
public static class SpinRewardContent
{
    private const int maxLoop = 10;
    private const int ConsolationCard = 1000;
    private const int ConsolationAmount = 10;

    /// The field's place decides the kind of its reward.
    public static SpinReward Create(int slotId, int arena, BaseServerConfigManager configManager, Func<IRandomService> newRandom)
    {
        // The cast ties the field numbers to the enum: renumbering `DailySpinItemType` changes
        // what each field holds.
        var reward = new SpinReward { slotId = slotId, arena = arena, itemType = (DailySpinItemType)slotId };
        reward.GenerateContent(configManager, newRandom);
        return reward;
    }

    public static void GenerateContent(this SpinReward reward, BaseServerConfigManager configManager, Func<IRandomService> newRandom)
    {
        switch (reward.itemType)
        {
            case DailySpinItemType.Gold1: CreateGoldReward(0.33333f); break;
            case DailySpinItemType.Gold2: CreateGoldReward(1); break;
            // The upper end is left out, so this gives 1 or 2.
            case DailySpinItemType.Gem: reward.contentCapacity = newRandom().GetInt(1, 3); break;
            case DailySpinItemType.CommonCard1 or DailySpinItemType.CommonCard2: CreateCardReward([Rarity.Common], [100], 2); break;
            case DailySpinItemType.RareCard: CreateCardReward([Rarity.Rare], [100], 1); break;
            case DailySpinItemType.EHCard: CreateCardReward([Rarity.Epic, Rarity.Hero], [100, 100], 1); break;
            case DailySpinItemType.EHLCard: CreateCardReward([Rarity.Epic, Rarity.Hero, Rarity.Legendary], [35, 35, 30], 1); break;
        }

        void CreateGoldReward(float share)
        {
            var range = configManager.GetCardPackConfigData(CardPackType.LeatherPack, reward.arena)!.Goldrange;
            // The cast cuts off the fraction: a roll of 300 at a share of 0.33333 gives 99, not
            // 100.
            reward.contentCapacity = (int)(newRandom().GetInt(range[0], range[1]) * share);
        }

        void CreateCardReward(Rarity[] rarities, int[] weights, int maxCard)
        {
            for (var loop = 0; loop < maxLoop; loop++)
            {
                // The rarity is rolled anew in each round, because one may have no cards in this
                // arena while another has. With a single rarity, an empty list leads to the
                // consolation below.
                var cards = configManager.GetTroopsList(reward.arena, rarities[newRandom().GetRandomIndex(weights)]);
                if (cards.Count == 0)
                    continue;
                reward.contentId = cards[newRandom().GetInt(0, cards.Count)].Id;
                reward.contentCapacity = newRandom().GetInt(1, maxCard + 1);
                return;
            }
            reward.contentId = ConsolationCard;
            reward.contentCapacity = ConsolationAmount;
        }
    }
}
