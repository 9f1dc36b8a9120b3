using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Shop;

public static class ChestPrices
{
    extension(GameConfigManager config)
    {
        public bool IsEnoughGemToUnlockChest(SlotData slot) =>
            CacheTool.myData.gem >= config.GetGemCostToOpenBySecond(slot.State == StateChest.Waiting ? slot.TimeToOpenInSec : slot.SecondsTimeRemaining);
    }
}
