using System.Numerics;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Social;

/// Gold and gems among prizes. The server has paid them already, but nobody shall read in his purse what the clock will strike.
internal static class GainedCoins
{
    private const float LongestShow = 40;

    public static void Expect(SpinReward[] prizes)
    {
        foreach (var type in Types(prizes)) MessageBus.Publish(new CoinsExpected(type, LongestShow));
    }

    public static void Fly(IEnumerable<SpinReward> prizes, Vector3 from)
    {
        foreach (var type in Types(prizes)) MessageBus.Publish(new ItemResourcePurchasedEvent(type, from));
    }

    private static HashSet<CurrencyType> Types(IEnumerable<SpinReward> prizes) =>
        [.. prizes.Where(prize => prize.itemType is >= DailySpinItemType.Gold1 and <= DailySpinItemType.Gem).Select(prize => prize.itemType == DailySpinItemType.Gem ? CurrencyType.Gem : CurrencyType.Gold)];
}
