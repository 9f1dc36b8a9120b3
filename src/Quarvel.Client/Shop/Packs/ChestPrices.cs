using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

public static class ChestPrices
{
    extension(SlotData slot)
    {
        /// Until the pack opens by itself, or would if that began now.
        public int SecondsLeft => slot.State == StateChest.Waiting ? slot.TimeToOpenInSec : slot.SecondsTimeRemaining;

        public string TimeLeft => GameTime.GetTimeString(slot.SecondsLeft, TimeFormat.Auto);

        /// In gems.
        public int PriceToOpenNow => GameSingleton.Instance.Data.Rules.Prices.GetTime((CardPackType)slot.PackId, slot.SecondsLeft);
    }
}
