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
        Refusal.If(deck is null, ErrorCode.InvalidParameters, "There is no deck " + id);
        Refusal.If(cards.Length != 6 || cards.Distinct().Count() != 6 || !cards.All(owned.Contains), ErrorCode.InvalidParameters, "A deck has six different cards of one's own");
        Refusal.If(!owned.Contains(hero) || !player.IsHero(hero) || cards.Any(player.IsHero), ErrorCode.InvalidParameters, "A deck has one hero");

        (deck!.Datas, deck.HeroId) = ([.. cards], hero);
        foreach (var other in player.Record.Decks)
            other.Active = other == deck;
        player.Answer(OperationsCode.ChangeDesk);
    }
}
