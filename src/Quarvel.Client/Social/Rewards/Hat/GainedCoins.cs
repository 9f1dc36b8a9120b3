using System.Numerics;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// Gold, gems and keys among prizes. The server has paid them already, but nobody shall read in his purse what the clock will strike.
internal static class GainedCoins
{
    private const float LongestShow = 40;

    public static void Expect(IEnumerable<Reward> prizes)
    {
        foreach (var type in Types(prizes)) MessageBus.Publish(new CoinsExpected(type, LongestShow));
    }

    public static void Fly(IEnumerable<Reward> prizes, Vector3 from)
    {
        foreach (var type in Types(prizes)) MessageBus.Publish(new ItemResourcePurchasedEvent(type, from));
    }

    private static HashSet<CurrencyType> Types(IEnumerable<Reward> prizes) => [.. prizes.Select(prize => prize.Type switch
    {
        RewardType.Gold => CurrencyType.Gold,
        RewardType.Gem => CurrencyType.Gem,
        RewardType.Key => CurrencyType.Key,
        _ => CurrencyType.None,
    }).Where(type => type != CurrencyType.None)];
}
