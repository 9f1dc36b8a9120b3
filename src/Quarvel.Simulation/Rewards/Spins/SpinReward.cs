using System.Text.Json.Serialization;

namespace Quarvel.Simulation;

public enum DailySpinItemType
{
    None,
    Gold1,
    Gold2,
    Gem,
    CommonCard1,
    CommonCard2,
    RareCard,
    EHCard,
    EHLCard,
    CardPack,
}

/// One field of the lucky wheel; screens show other rewards with it, too.
public sealed class SpinReward
{
    private const int maxLoop = 10;
    private const int ConsolationCard = 1000;
    private const int ConsolationAmount = 10;

    public DailySpinItemType itemType { get; set; }
    public int contentId { get; set; }
    public int contentCapacity { get; set; }
    public int bonusQuantities { get; set; }
    public int arena { get; set; }
    public int slotId { get; set; }

    private IRandomService _randomService = null!;

    [JsonConstructor]
    public SpinReward()
    {
    }

    public SpinReward(DailySpinItemType itemType, int contentId, int contentCapacity)
    {
        this.itemType = itemType;
        this.contentId = contentId;
        this.contentCapacity = contentCapacity;
    }

    public SpinReward(int slotId, int arena, BaseServerConfigManager configManager)
    {
        this.slotId = slotId;
        this.arena = arena;
        itemType = (DailySpinItemType)slotId;
        GenerateContent(configManager);
    }

    public void GenerateContent(BaseServerConfigManager configManager)
    {
        _randomService = new CustomRandomService();
        switch (itemType)
        {
            case DailySpinItemType.Gold1: CreateGoldReward(configManager, 0.33333f); break;
            case DailySpinItemType.Gold2: CreateGoldReward(configManager, 1); break;
            case DailySpinItemType.Gem: CreatGemReward(); break;
            case DailySpinItemType.CommonCard1 or DailySpinItemType.CommonCard2:
                CreateCardReward(configManager, [Rarity.Common], [100], 2);
                break;
            case DailySpinItemType.RareCard: CreateCardReward(configManager, [Rarity.Rare], [100], 1); break;
            case DailySpinItemType.EHCard: CreateCardReward(configManager, [Rarity.Epic, Rarity.Hero], [100, 100], 1); break;
            case DailySpinItemType.EHLCard:
                CreateCardReward(configManager, [Rarity.Epic, Rarity.Hero, Rarity.Legendary], [35, 35, 30], 1);
                break;
        }
    }

    private void CreateGoldReward(BaseServerConfigManager configManager, float share)
    {
        var range = configManager.GetCardPackConfigData(CardPackType.LeatherPack, arena)!.Goldrange;
        contentCapacity = (int)(_randomService.GetInt(range[0], range[1]) * share);
    }

    private void CreatGemReward() => contentCapacity = _randomService.GetInt(1, 3);

    private void CreateCardReward(BaseServerConfigManager configManager, Rarity[] rarities, int[] weights, int maxCard)
    {
        for (var loop = 0; loop < maxLoop; loop++)
        {
            var cards = configManager.GetTroopsList(arena, rarities[_randomService.GetRandomIndex(weights)]);
            if (cards.Count == 0)
                continue;
            contentId = cards[_randomService.GetInt(0, cards.Count)].Id;
            contentCapacity = _randomService.GetInt(1, maxCard + 1);
            return;
        }
        contentId = ConsolationCard;
        contentCapacity = ConsolationAmount;
    }

    public override string ToString() =>
        $"SpinRewardContent Arena {arena}: RewardType: {itemType} \nContentId: {contentId}\nContentCapacity: {contentCapacity}\nBonus: {bonusQuantities}";
}
