using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// What a prize is called among the pictures of GUI/Prizes, GUI/Gifts and GUI/Goods, and to the player.
internal static class PrizePictures
{
    public const string Notice = "Epic_Announcement";

    public static string Of(SpinReward prize) => prize.itemType switch
    {
        DailySpinItemType.Gold1 or DailySpinItemType.Gold2 => "Legendary_Gold",
        DailySpinItemType.Gem => "Epic_Gem",
        DailySpinItemType.CardPack => "Hero_Pack" + prize.contentId,
        _ => OfCard(prize.contentId),
    };

    public static string Of(MailRewardData gift) => gift.rewardType switch
    {
        RewardType.Gold => "Legendary_Gold",
        RewardType.Gem => "Epic_Gem",
        RewardType.Key => "Rare_Key",
        RewardType.Pack => "Hero_Pack" + gift.rewardId,
        _ => OfCard(gift.rewardId),
    };

    public static bool IsCard(this SpinReward prize) => prize.itemType is >= DailySpinItemType.CommonCard1 and <= DailySpinItemType.EHLCard;
    public static string Count(SpinReward prize) => prize.itemType < DailySpinItemType.CommonCard1 ? $"{prize.contentCapacity:N0}" : $"x{prize.contentCapacity}";

    public static string PackName(int pack) => Ui.Local(GameSingleton.Instance.GameConfigManager.GetCardPackGeneralConfigData(pack)?.Namekey ?? "");

    private static string OfCard(int card) => $"{GameSingleton.Instance.GameConfigManager.GetCardConfigData(card)?.RARITY ?? Rarity.Common}_{card}";
}
