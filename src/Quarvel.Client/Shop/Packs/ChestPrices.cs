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

    extension(SlotData slot)
    {
        /// Until the pack opens by itself, or would if that began now.
        public string TimeLeft
        {
            get
            {
                var seconds = slot.State == StateChest.Waiting ? slot.TimeToOpenInSec : slot.SecondsTimeRemaining;
                return GameTime.GetTimeString(seconds, seconds < 24 * 3600 ? TimeFormat.Auto : TimeFormat.DayAndHour);
            }
        }
    }
}
