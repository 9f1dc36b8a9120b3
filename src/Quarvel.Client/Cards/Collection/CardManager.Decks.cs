/*
 * Reads, edits and announces the player's decks. Lookups go through Decks, which yields the battle
 * list in an online battle after the tutorial and the player's own list otherwise. Edits change
 * the found deck in place and publish RefreshDeckEvent for the screens; the server's copy goes out
 * separately through DispatchChangedDeckData. OnGetDeckDataWhenMatching fills the battle list, so
 * it must come before an online battle asks for a deck.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Cards;

public sealed partial class CardManager
{
    public const int TotalDeck = 3;
    public const int TroopPerDeck = 6;

    private const string CurrentDeckKey = "Current_Deck";

    private List<CardDeckData> _workListCardDeckData = [];

    /// The decks as the server announced them for the battle; null before the first match of the run.
    private List<CardDeckData>? _battleListCardDeckData;

    private int _currentCardDeck;

    /// In a battle against another player the server's deck counts.
    private List<CardDeckData>? Decks =>
        !BattleSetup.Now.IsOffline && GameSingleton.Instance.TutorialManager.TutorialOver && Scenes.Running.Name == nameof(SceneName.Gameplay)
            ? _battleListCardDeckData
            : _workListCardDeckData;

    public void LoadCacheDeckId() => _currentCardDeck = Preferences.GetInt(CurrentDeckKey);

    /// <summary>
    /// TakeUp calls this on each change of deck, so that LoadCacheDeckId finds the same deck in the
    /// next run.
    /// </summary>
    public void SaveCacheDeckId()
    {
        Preferences.SetInt(CurrentDeckKey, _currentCardDeck);
        Preferences.Save();
    }

    public int GetCurrentDeckId() => _currentCardDeck;

    /// The default one before the player has any.
    public CardDeckData CurrentDeck => GetCardDeckData(_currentCardDeck, false) ?? GetDefaultCardDeckData();

    /// <summary>
    /// Null for an unknown id, and also in an online battle before any deck was announced.
    /// </summary>
    public CardDeckData? GetCardDeckData(int deckId, bool getCopy) => GetCardDeckData(deckId, Decks, getCopy);

    public CardDeckData? GetCardDeckData(int deckId, List<CardDeckData>? listReferenceData, bool getCopy)
    {
        var deck = listReferenceData?.Find(deck => deck.Id == deckId);
        return getCopy ? deck?.Copy() : deck;
    }

    public CardDeckData GetDefaultCardDeckData()
    {
        var constants = GameSingleton.Instance.GameConfigManager.ConstantsConfig;
        // The card ids are copied, so editing this deck cannot change the shared constants. It is
        // a new object on each call and belongs to no list, so edits to it are not kept.
        return new(0, [.. constants.Defaultcardids], constants.Defaultheroid);
    }

    /// The deck for a battle, each card at the player's level. Without one the player gets the first deck of all.
    public DeckData GetDeckData(int deckId)
    {
        // A deck lent by the tutorial goes before the player's own.
        if (GameSingleton.Instance.TutorialManager.GetDeckData() is { } lent) return lent;
        var deck = GetCardDeckData(deckId, false) ?? GetDefaultCardDeckData();
        return new(Card(deck.HeroId), deck.CardList.ConvertAll(Card));

        // A card that is not owned has level 0 and enters the battle at level 1.
        CardData Card(int cardId) => new(cardId, Math.Max(1, GetCardLevel(cardId)));
    }

    /// <summary>
    /// Without a current deck this is false; the default deck is not asked.
    /// </summary>
    public bool IsCardStayOnDeck(int cardId, bool isHero) =>
        GetCardDeckData(_currentCardDeck, false) is { } deck && (isHero ? deck.HeroId == cardId : deck.CardList.Contains(cardId));

    /// The tiles of the card tab's deck.
    public int ShownCards { get; set; }

    /// Divides by the tiles that the card tab shows.
    public float GetAverageMana(int deckID)
    {
        var shown = ShownCards;
        if (GetCardDeckData(deckID, false) is not { } deck) return 0;
        // The hero is always counted, hence the + 1. With 6 tiles, cards costing 18 together and a
        // hero costing 4, the average is 22 / 7, about 3.14. A card without a sheet row adds 0.
        return deck.CardList.Take(shown).Append(deck.HeroId).Sum(card => GetCardConfigData(card)?.Manacost ?? 0) / (shown + 1f);
    }

    public List<int> GetAllCardUnused(int deckId, bool isHeroType) =>
        GetUnusedCard(deckId, [.. GameSingleton.Instance.GameConfigManager.CardConfig.Where(card => card.Isenableingame && (isHeroType ? card.TROOPTYPE == TroopType.Hero : card.TROOPTYPE is TroopType.Troop or TroopType.Tower or TroopType.Spell)).Select(card => card.Id)]);

    /// <summary>
    /// Removes from the list it is given and returns that same list, so pass one you can spare. An
    /// unknown deck removes nothing.
    /// </summary>
    public List<int> GetUnusedCard(int deckId, List<int> cardList)
    {
        if (GetCardDeckData(deckId, false) is { } deck) cardList.RemoveAll(card => card == deck.HeroId || deck.CardList.Contains(card));
        return cardList;
    }

    public void ChangeCardDeck(int deckID)
    {
        if (deckID == _currentCardDeck) return;
        TakeUp(deckID);
        DispatchChangedDeckData(deckID);
        DispatchRefreshDeck();
    }

    /// <summary>
    /// The new id is set and saved before the event goes out, so whoever hears it already reads the
    /// new deck.
    /// </summary>
    private void TakeUp(int deck)
    {
        _currentCardDeck = deck;
        SaveData();
        SaveCacheDeckId();
        MessageBus.Publish(new ChangeDeckEvent());
    }

    public void SwitchHero(int deckId, int newHeroId)
    {
        if (GetCardDeckData(deckId, false) is not { } deck || deck.HeroId == newHeroId) return;
        // The message needs the old hero's id, so it is built before HeroId is overwritten.
        MessageBus.Publish(new SwapHero(deck.HeroId, newHeroId));
        deck.HeroId = newHeroId;
        DispatchChangedDeckData(deckId);
        DispatchRefreshDeck();
    }

    /// The server learns of it when the whole edit is done.
    public void ReplaceCardData(int deckId, int currentCardId, int newCardId)
    {
        if (currentCardId == newCardId || GetCardDeckData(deckId, false) is not { } deck) return;
        // Each slot holding the old card is changed, not just the first.
        for (var slot = 0; slot < deck.CardList.Count; slot++)
            if (deck.CardList[slot] == currentCardId) deck.CardList[slot] = newCardId;
        DispatchRefreshDeck();
    }

    public void SwapCardData(int deckId, int oldCardID, int newCardId)
    {
        if (oldCardID == newCardId || GetCardDeckData(deckId, false) is not { } deck) return;
        // Both places are found before anything is written. With 3, 8, 5 in the deck, swapping 3
        // and 5 gives 5, 8, 3; if either card is absent, the order stays, yet the refresh still
        // goes out.
        var (first, second) = (deck.CardList.IndexOf(oldCardID), deck.CardList.IndexOf(newCardId));
        if (first >= 0 && second >= 0) (deck.CardList[first], deck.CardList[second]) = (newCardId, oldCardID);
        DispatchRefreshDeck();
    }

    public void DispatchChangedDeckData(int deskID)
    {
        // A copy is sent, so later edits here do not reach a message already published. An unknown
        // deck sends nothing.
        if (GetCardDeckData(deskID, true) is { } deck) MessageBus.Publish(new DeckDataChangedEvent(deck));
    }

    public void DispatchRefreshDeck() => MessageBus.Publish(new RefreshDeckEvent());

    /// The battle is played with what the server announced, whatever lies here.
    public void OnGetDeckDataWhenMatching(DeckData deckData)
    {
        // The comparison only decides what is logged; the announced deck is used either way.
        LogMessage.Log(deckData.Equals(GetDeckData(_currentCardDeck)) ? "Deck ok! Let's play" : "The decks on the client and the server differ!");
        SetCardDeckDataOnBattle(_currentCardDeck, deckData);
    }

    public void SetCardDeckDataOnBattle(int deckId, DeckData deckData)
    {
        var announced = new CardDeckData(deckId, deckData.GetListCardId(), deckData.heroData?.cardId ?? 0);
        // The announced deck takes the place of the one with its id. The other decks are the same
        // objects as in the work list, not copies.
        _battleListCardDeckData = [announced, .. _workListCardDeckData.Where(deck => deck.Id != deckId)];
    }

    private void OnCardDeskDataPackReceived(CardDeskDataPack dataPack)
    {
        LogMessage.Log(dataPack.listCardData.Count > 0 ? $"Get worklist card deck data {dataPack.listCardData.Count}" : "Worklist card data null or count = 0");
        _workListCardDeckData = dataPack.listCardData;
        // TakeUp saves as well, so SaveData is needed only when no deck, or the current one, is
        // named as active.
        if (dataPack.active is { } active && active != _currentCardDeck) TakeUp(active);
        else SaveData();
        DispatchRefreshDeck();
    }
}
