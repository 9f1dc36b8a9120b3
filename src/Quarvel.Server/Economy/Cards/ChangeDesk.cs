namespace Quarvel.Server;

/// Stores a deck, which is then the one that fights.
internal sealed class ChangeDesk : IOperation
{
    public void Run(Player player, Message request)
    {
        var id = request.Byte(ParameterCode.IdDesk);
        var cards = request.Ints(ParameterCode.DatasDesk);
        var hero = request.Byte(ParameterCode.HeroId);
        var owned = player.Record.Cards.Select(card => (int)card.CardId).ToHashSet();
        var deck = player.Record.Decks.Find(deck => deck.DeskId == id);
        RefuseIf(deck is null, "There is no deck " + id);
        RefuseIf(cards.Length != 6 || cards.Distinct().Count() != 6 || !cards.All(owned.Contains), "A deck has six different cards of one's own");
        RefuseIf(!owned.Contains(hero) || !player.IsHero(hero) || cards.Any(player.IsHero), "A deck has one hero");

        (deck!.Datas, deck.HeroId) = ([.. cards], hero);
        foreach (var other in player.Record.Decks)
            other.Active = other == deck;
        player.Answer(OperationsCode.ChangeDesk);

        void RefuseIf(bool wrong, string why)
        {
            if (wrong)
                throw new Refusal(ErrorCode.InvalidParameters, why) { Truth = new() { [ParameterCode.Desks] = RecordJson.Write(player.Record.Decks) } };
        }
    }
}
