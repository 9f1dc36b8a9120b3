using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// What is said of a card: the joke about it and, fainter, what it does.
public static class CardWords
{
    public static string About(CardConfigData card) => $"{Ui.Local(card.Desckey)}<br><size=90%><color={Letters.Faint}>{Ui.Local("CARD_RULE_" + card.Id)}";
}
