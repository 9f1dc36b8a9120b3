using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// What a prize is called among the pictures of GUI/Prizes, GUI/Gifts and GUI/Goods, and to the player.
internal static class PrizePictures
{
    public const string Notice = "Epic_Announcement";

    public static string Of(Reward prize) => prize.Type switch
    {
        RewardType.Gold => "Legendary_Gold",
        RewardType.Gem => "Epic_Gem",
        RewardType.Key => "Rare_Key",
        RewardType.Pack => "Hero_Pack" + prize.Id,
        _ => $"{GameSingleton.Instance.GameConfigManager.GetCardConfigData(prize.Id)?.RARITY ?? Rarity.Common}_{prize.Id}",
    };

    public static string Count(Reward prize) => prize.Type is RewardType.Gold or RewardType.Gem ? $"{prize.Quantity:N0}" : $"x{prize.Quantity}";

    public static string NameOf(Reward prize) => prize.Type switch
    {
        RewardType.Gold => Ui.Local("TITLE_GOLD"),
        RewardType.Gem => Ui.Local("TITLE_GEMS"),
        RewardType.Key => Ui.Local("TITLE_KEYS"),
        RewardType.Pack => PackName(prize.Id),
        _ => GameSingleton.Instance.GameConfigManager.GetCardConfigData(prize.Id)?.Title ?? "",
    };

    public static string PackName(int pack) => Ui.Local(GameSingleton.Instance.GameConfigManager.GetCardPackGeneralConfigData(pack)?.Namekey ?? "");
}
