namespace Quarvel.Rules;

/// Special offers run from their first showing, for as long and as often as their row says.
public sealed class OfferRules(OperationConfigData[] rows)
{
    public OperationConfigData? GetOffer(int id) => Array.Find(rows, row => row.Id == id);

    /// The first showing starts the time; another one changes nothing.
    public void Start(OfferData offer, DateTime now)
    {
        if (offer.endOfferTime == 0 && GetOffer(offer.offerId) is { } row)
            (offer.showOfferTime, offer.endOfferTime) = (now.Ticks, now.AddHours(row.Duration).Ticks);
    }

    /// The row to sell; null when it is over, not begun, sold out or withdrawn.
    public OperationConfigData? GetOpen(OfferData offer, DateTime now) =>
        GetOffer(offer.offerId) is { Actionafterclick: "Buy" } row
        && offer.buyCount < row.Maxbuy && now.Ticks < offer.endOfferTime
        && new DateTimeOffset(now, TimeSpan.Zero).ToUnixTimeSeconds() >= row.Starttimecondition ? row : null;

    public static List<Reward> GetContents(OperationConfigData row)
    {
        var contents = RewardRecords.Coins(row.Gold, row.Gem, row.Key);
        if (row.Packid >= 0)
            contents.Add(new(RewardType.Pack, row.Packid, 1));
        for (var i = 0; i < row.Guaranteedcardid.Length; i++)
            contents.Add(new(RewardType.Card, row.Guaranteedcardid[i], (int)row.Guaranteedcardquantity[i]));
        return contents;
    }
}
