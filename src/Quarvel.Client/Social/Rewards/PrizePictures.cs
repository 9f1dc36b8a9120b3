using Quarvel.Client.App;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// What a prize is called among the pictures of GUI/Prizes, GUI/Gifts and GUI/Goods.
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
}
