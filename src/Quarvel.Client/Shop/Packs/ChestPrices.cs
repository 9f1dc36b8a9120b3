using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

public static class ChestPrices
{
    extension(SlotData slot)
    {
        /// Until the pack opens by itself, or would if that began now.
        public int SecondsLeft => slot.State == StateChest.Waiting ? slot.TimeToOpenInSec : slot.SecondsTimeRemaining;

        public string TimeLeft => GameTime.GetTimeString(slot.SecondsLeft, slot.SecondsLeft < 24 * 3600 ? TimeFormat.Auto : TimeFormat.DayAndHour);

        /// In gems.
        public int PriceToOpenNow => GameSingleton.Instance.GameConfigManager.GetGemCostToOpenBySecond(slot.SecondsLeft);
    }
}
