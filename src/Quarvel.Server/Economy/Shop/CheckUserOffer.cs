namespace Quarvel.Server;

/// The client asks for offers that it doesn't know yet, and says which ones begin now.
internal sealed class CheckUserOffer : IOperation
{
    private const int Begun = 1;

    public void Run(Player player, Message request)
    {
        var rules = player.Data.Rules.Offers;
        var ids = RecordJson.Read<int[]>(request.Text(ParameterCode.OfferId)) ?? [];
        var hasBegun = request.Int(ParameterCode.Status) == Begun;
        Refusal.If(Array.Exists(ids, id => rules.GetOffer(id) is null), ErrorCode.InvalidParameters, "No such offer");
        Refusal.If(hasBegun && Array.Exists(ids, id => !IsDue(player, rules.GetOffer(id)!)), ErrorCode.InvalidRequest, "Not an offer for this player");

        var offers = player.Record.Offers;
        foreach (var id in ids)
        {
            var offer = offers.Find(offer => offer.offerId == id);
            if (offer is null)
                offers.Add(offer = new() { offerId = id });
            if (hasBegun)
                rules.Start(offer, player.Now);
        }
        player.TellOffers();
    }

    private static bool IsDue(Player player, OperationConfigData row)
    {
        var (record, battles) = (player.Record, player.Record.Battles);
        var count = battles.Wins + battles.Losses;
        try
        {
            return OfferCondition.IsTrue(row.Showingcondition, new
            {
                country = record.Country,
                numOfMedal = battles.Trophies,
                currentArena = battles.Arena,
                castleLevel = record.Level,
                numOfBattles = count,
                winRate = (float)battles.Wins / count,
                record.Purse.Gold,
                Gem = record.Purse.Gems,
            });
        }
        catch (FormatException)
        {
            // It asks for what only the client knows.
            return true;
        }
    }
}
