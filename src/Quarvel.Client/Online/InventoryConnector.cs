using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// The player's cards and decks.
public sealed class InventoryConnector(TCPServer server) : ServerConnector(server)
{
    public override void OnOperationResponse(Message response)
    {
        if (response.Operation is OperationsCode.Login or OperationsCode.TutorialOperation or OperationsCode.UserInventory) TakeCards(response);
    }

    /// A new player has none yet.
    private static void TakeCards(Message answer)
    {
        if (answer.Has(ParameterCode.Cards))
            MessageBus.Publish(new CardDataPack([.. RecordJson.Read<List<InventoryCard>>(answer.Text(ParameterCode.Cards))!.Select(card => new CardDatabaseItem(card.CardId, card.Level, card.Numb, true))]));
        if (answer.Has(ParameterCode.Desks))
            MessageBus.Publish(new CardDeskDataPack([.. RecordJson.Read<List<Desk>>(answer.Text(ParameterCode.Desks))!.Select(deck => new CardDeckData(deck.DeskId, deck.Datas, deck.HeroId))]));
    }
}
