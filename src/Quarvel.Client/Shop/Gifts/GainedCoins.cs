using System.Numerics;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// Gold, gems and keys among what was given. The server has paid them already, but nobody shall read in his purse what the clock will strike.
internal static class GainedCoins
{
    private const float LongestShow = 40;

    public static void Expect(IEnumerable<Reward> prizes, float seconds = LongestShow)
    {
        foreach (var type in Types(prizes)) MessageBus.Publish(new CoinsExpected(type, seconds));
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
