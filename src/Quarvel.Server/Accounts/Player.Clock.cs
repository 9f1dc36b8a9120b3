namespace Quarvel.Server;

internal partial class Player
{
    /// Servers of one database needn't agree to the second.
    private static readonly TimeSpan Tolerance = TimeSpan.FromHours(1), LongestThought = TimeSpan.FromDays(1);

    /// The machine's clock may have been ahead for a while. Nobody waits for a day that was written down then: such a time counts as now.
    public void ForgetFuture()
    {
        var (record, wheel, quests) = (Record, Record.Wheel, Record.Quests);
        record.Created = Mend(record.Created);
        record.LastVisit = Mend(record.LastVisit);
        record.Letters.LastWelcome = Mend(record.Letters.LastWelcome);
        record.Letters.LastNotice = Mend(record.Letters.LastNotice);
        record.Battles.Missed = Mend(record.Battles.Missed);
        record.Nest.LastClaim = Mend(record.Nest.LastClaim);
        record.Keys.LastKey = Mend(record.Keys.LastKey);
        wheel.NextFreeSpin = Mend(wheel.NextFreeSpin, TimeSpan.FromMinutes(Data.Constants.Luckyspincooldown));
        record.Deals.Until = Mend(record.Deals.Until, TimeSpan.FromDays(1));
        (quests.Day, quests.Week) = (Mend(quests.Day).Date, Mend(quests.Week).Date);
        foreach (var quest in quests.Quests)
            quest.EndEpochTime = Math.Min(quest.EndEpochTime, new DateTimeOffset(Now.AddDays(7), TimeSpan.Zero).ToUnixTimeSeconds());
        record.GiantQuest.StartTimeQuest = Mend(new(record.GiantQuest.StartTimeQuest)).Ticks;
        foreach (var chest in record.Chests)
            if (chest.Ready is { } ready)
                chest.Ready = Mend(ready, TimeSpan.FromSeconds(Data.Packs.GetData(chest.Pack)?.Timetoopeninsec ?? 0));
        foreach (var offer in record.Offers)
            if (Data.Rules.Offers.GetOffer(offer.offerId) is { } row)
                offer.endOfferTime = Mend(new(offer.endOfferTime), TimeSpan.FromHours(row.Duration)).Ticks;
        record.Circle.Asked = record.Circle.Asked.ConvertAll(asked => asked with { Answers = Mend(asked.Answers, LongestThought) });
        record.DayTold = Mend(record.DayTold).Date;
        if (record.Season.Number > Season.At(Now + Tolerance))
            record.Season.GoBackTo(Season.At(Now));
    }

    private DateTime Mend(DateTime time, TimeSpan longest = default) => time > Now + longest + Tolerance ? Now : time;
}
