/*
 * Keeps the player's owned cards and decks in memory and writes them to local files. Init loads
 * the saved data and subscribes to the two server packs; PosInit comes after it and creates empty
 * data if none was set up before. Each pack replaces a whole work list and saves at once.
 * OnDisable ends the subscriptions and saves a last time.
 */
namespace Quarvel.Client;

/// <summary>The player's cards and decks. The server owns the truth; this keeps what it last sent.</summary>
public sealed class CardManager : IManager
{
    private const string FileName = "Cards.dat";
    private const string cardNotifiFileName = "cardNoti.dat";
    private const string CurrentDeck = "Current_Deck";

    private readonly Bag _disposable = new();
    /// <summary>
    /// Filled on the first call of GetCardConfigData, not in Init.
    /// </summary>
    private readonly Dictionary<int, CardConfigData> cardIdToCardConfigData = [];
    private List<CardDatabaseItem> _workListCardData = [];
    private List<CardDeckData> _workListCardDeckData = [];
    private CardLocaData _cardLocaData = new();
    private CardManagerNotifiData _cardManagerNotifiData = new();
    private int _currentCardDeck;

    public void Init()
    {
        // A file that yields nothing gives fresh data, so neither field is null afterwards.
        _cardManagerNotifiData = SaveFiles.Load<CardManagerNotifiData>(cardNotifiFileName) ?? new();
        _cardLocaData = SaveFiles.Load<CardLocaData>(FileName) ?? new();
        LoadCacheDeckId();
        MessageBus.Subscribe<CardDataPack>(OnCardDataPackReceived).AddTo(_disposable);
        MessageBus.Subscribe<CardDeskDataPack>(OnCardDeskDataPackReceived).AddTo(_disposable);
    }

    public void PosInit()
    {
        if (!_cardLocaData.IsInit) CreateDefaultData();
        LoadCacheDeckId();
    }

    public void OnDisable()
    {
        _disposable.Clear();
        SaveData();
    }

    public void SaveData()
    {
        // The packs replace the work lists with new objects, so the saved data must be pointed at
        // the current ones before each write.
        _cardLocaData.CardListData = _workListCardData;
        _cardLocaData.CardDeckList = _workListCardDeckData;
        SaveFiles.Save(FileName, _cardLocaData);
        SaveFiles.Save(cardNotifiFileName, _cardManagerNotifiData);
    }

    public void CreateDefaultData()
    {
        (_workListCardData, _workListCardDeckData, _cardLocaData.IsInit) = ([], [], true);
        SaveData();
    }

    public void LoadCacheDeckId() => _currentCardDeck = Preferences.GetInt(CurrentDeck);
    public int GetCurrentDeckId() => _currentCardDeck;

    public List<CardDatabaseItem> GetAllCardData() => [.. _workListCardData];
    public bool IsCardOwned(int cardId) => GetCardData(cardId, false) is not null;
    /// <summary>
    /// Level 0 means that the player does not own the card.
    /// </summary>
    public int GetCardLevel(int cardId) => GetCardData(cardId, false)?.Level ?? 0;

    /// <summary>
    /// Null for a card not owned. Without deepClone the caller gets the collection's own item, and
    /// a change to it goes into the next save.
    /// </summary>
    public CardDatabaseItem? GetCardData(int cardId, bool deepClone)
    {
        var card = _workListCardData.Find(card => card.CardId == cardId);
        return deepClone ? card?.Copy() : card;
    }

    public CardDeckData? GetCardDeckData(int deckId, bool getCopy)
    {
        var deck = _workListCardDeckData.Find(deck => deck.Id == deckId);
        return getCopy ? deck?.Copy() : deck;
    }

    /// <summary>The row is everybody's: ask for a clone before you change it.</summary>
    public CardConfigData? GetCardConfigData(int cardID, bool deepClone)
    {
        // An index still empty is filled again on the next call, so a sheet that had no rows yet
        // does no lasting harm. Of two rows with one id the first stays, because TryAdd ignores
        // the second.
        if (cardIdToCardConfigData.Count == 0)
            foreach (var card in GameSingleton.Instance.GameConfigManager.CardConfig) cardIdToCardConfigData.TryAdd(card.Id, card);
        var row = cardIdToCardConfigData.GetValueOrDefault(cardID);
        return deepClone ? Cloner.DeepClone(row) : row;
    }

    private void OnCardDataPackReceived(CardDataPack dataPack)
    {
        // Of entries with the same card id the first counts. The items are built anew, so the mark
        // for new cards has to be put back from the local notification data.
        _workListCardData = [.. dataPack.listCardData.DistinctBy(card => card.CardId).Select(card =>
            new CardDatabaseItem(card.CardId, card.Level, card.CurrentDupCard, true) { isNewCard = _cardManagerNotifiData.newCardList.Contains(card.CardId) })];
        SaveData();
    }

    private void OnCardDeskDataPackReceived(CardDeskDataPack dataPack)
    {
        LogMessage.Log(dataPack.listCardData.Count > 0 ? $"Get worklist card deck data {dataPack.listCardData.Count}" : "Worklist card data null or count = 0");
        // The pack's list itself becomes the work list; it is not copied.
        _workListCardDeckData = dataPack.listCardData;
        SaveData();
    }
}
