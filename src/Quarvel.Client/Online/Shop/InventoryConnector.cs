using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// The player's cards and decks.
public sealed class InventoryConnector : ServerConnector
{
    private const float LongestChange = 3;

    /// On their way to the server, the latest of each deck. The last one is going to fight.
    private readonly List<CardDeckData> _sent = [];

    private int _unanswered;

    public InventoryConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<DeckDataChangedEvent>(change => ChangeDeck(change.changedData)).AddTo(_disposable);
        MessageBus.Subscribe<CardUnlockedEvent>(SendUnlockCard).AddTo(_disposable);
        // Who asks again on a slow line wants the same level, and not the next one.
        MessageBus.Subscribe<RequestUpgradeCardData>(wish => Send(OperationsCode.UpgradeCard, new() { [ParameterCode.IdCard] = (short)wish.cardId, [ParameterCode.Level] = GameSingleton.Instance.CardManager.GetCardLevel(wish.cardId) })).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        switch (response.Operation)
        {
            case OperationsCode.Login or OperationsCode.TutorialOperation or OperationsCode.UserInventory: TakeCards(response); break;
            case OperationsCode.UpgradeCard: MessageBus.Publish(new ServerResponseUpgradeCardData(RecordJson.Read<InventoryCard>(response.Text(ParameterCode.Cards))!)); break;
            case OperationsCode.ChangeDesk:
                PopupManager.Instance.HideLoadingPopup();
                LogMessage.Log("Response Change User Deck");
                if (--_unanswered <= 0) _sent.Clear();
                break;
        }
    }

    /// A new player has none yet.
    private void TakeCards(Message answer)
    {
        if (answer.Has(ParameterCode.Cards))
            MessageBus.Publish(new CardDataPack([.. RecordJson.Read<List<InventoryCard>>(answer.Text(ParameterCode.Cards))!.Select(card => new CardDatabaseItem(card.CardId, card.Level, card.Numb, true))]));
        if (!answer.Has(ParameterCode.Desks)) return;
        // What was changed while the line broke may have got lost, and is newer than what the server says.
        var newer = _sent.ToArray();
        _sent.Clear();
        _unanswered = 0;
        var (decks, active) = ReadDecks(answer);
        MessageBus.Publish(new CardDeskDataPack([.. decks.Select(deck => Array.Find(newer, sent => sent.Id == deck.Id) ?? deck)], newer.LastOrDefault()?.Id ?? active));
        foreach (var deck in newer) SendChangeDesk(deck);
    }

    /// The decks that fight are the server's: the game shows those again.
    public void OnDeckRefused(Message refusal)
    {
        _unanswered--;
        _sent.Clear();
        var (decks, active) = ReadDecks(refusal);
        MessageBus.Publish(new CardDeskDataPack(decks, active));
    }

    private static (List<CardDeckData> Decks, int? Active) ReadDecks(Message message)
    {
        var decks = RecordJson.Read<List<Desk>>(message.Text(ParameterCode.Desks))!;
        return (decks.ConvertAll(deck => new CardDeckData(deck.DeskId, deck.Datas, deck.HeroId)), decks.Find(deck => deck.Active)?.DeskId);
    }

    /// The screen is only locked: a cover would flash at each tap.
    private void ChangeDeck(CardDeckData deck)
    {
        PopupManager.Instance.ShowLoadingPopup(LongestChange, () => Toast.Warn("TITLE_INTERNET_NOT_STABLE"), false);
        SendChangeDesk(deck);
    }

    private void SendChangeDesk(CardDeckData deck)
    {
        _sent.RemoveAll(older => older.Id == deck.Id);
        _sent.Add(deck.Copy());
        _unanswered++;
        Send(OperationsCode.ChangeDesk, new() { [ParameterCode.IdDesk] = (byte)deck.Id, [ParameterCode.DatasDesk] = deck.CardList.ToArray(), [ParameterCode.HeroId] = (byte)deck.HeroId });
    }

    /// Cards from packs and the shop are known there.
    private void SendUnlockCard(CardUnlockedEvent card)
    {
        if (card.isSendToServer) Send(OperationsCode.UnlockCard, new() { [ParameterCode.IdCard] = (short)card.CardId });
    }
}
