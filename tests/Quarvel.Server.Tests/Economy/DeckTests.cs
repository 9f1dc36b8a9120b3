/*
 * Checks which decks the server accepts and that the first choice of a hero is final. The tests
 * send requests through one account and then read its record; xUnit builds the class anew for each
 * case, so no deck carries over.
 */
namespace Quarvel.Tests.Economy;

public class DeckTests
{
    private readonly TestAccount account = new();

    [Fact]
    public void The_deck_sent_last_is_the_one_that_fights()
    {
        // Reversed, so that the first card shows whether the new order was stored.
        int[] cards = [.. account.Record.Decks[1].Datas.AsEnumerable().Reverse()];
        account.Ask(Deck(1, cards, 0));
        Assert.Equal((1, cards[0]), (account.Record.ActiveDeck!.DeskId, account.Record.ActiveDeck.Datas[0]));
    }

    /// <summary>
    /// The rows are five cards, 1005 twice, a card not owned, the id 0, a hero not owned and a deck
    /// that is refused.
    /// </summary>
    [Theory]
    [InlineData(0, "1007,1000,1001,2001,1005", 0)]
    [InlineData(0, "1007,1000,1001,2001,1005,1005", 0)]
    [InlineData(0, "1007,1000,1001,2001,1005,1002", 0)]
    [InlineData(0, "1007,1000,1001,2001,1005,0", 0)]
    [InlineData(0, "1007,1000,1001,2001,1005,1042", 1)]
    [InlineData(3, "1007,1000,1001,2001,1005,1042", 0)]
    public void A_deck_has_six_different_owned_cards_and_an_owned_hero(int deck, string cards, int hero) =>
        Assert.Equal(ErrorCode.InvalidParameters, account.Refused(Deck(deck, [.. cards.Split(',').Select(int.Parse)], hero)));

    [Fact]
    public void The_first_hero_is_picked_once_and_lends_his_face()
    {
        account.Record.Cards.Clear();
        // Hero 0 is asked for second and must still be answered with 1.
        foreach (var hero in new[] { 1, 0 })
            Assert.Equal(1, account.Ask(new(OperationsCode.TutorialOperation) { [ParameterCode.HeroId] = hero })[0].Int(ParameterCode.AvatarId));
        Assert.Equal((1, 1), (account.Record.AvatarId, account.Record.ActiveDeck!.HeroId));
    }

    private static Message Deck(int id, int[] cards, int hero) => new(OperationsCode.ChangeDesk)
    {
        [ParameterCode.IdDesk] = (byte)id,
        [ParameterCode.DatasDesk] = cards,
        [ParameterCode.HeroId] = (byte)hero,
    };
}
