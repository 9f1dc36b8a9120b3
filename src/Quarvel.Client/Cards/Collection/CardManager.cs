/*
 * Keeps the cards the player owns, the marks for new ones and access to the card sheet, and saves
 * collection and decks together. Init loads the files and subscribes to the messages through which
 * server packs, purchases, upgrades and viewed cards arrive; PosInit follows it. The handlers
 * change the work list and save, and those that alter what a deck shows also publish a refresh.
 * New cards are recorded twice, as a flag on the item and as an id in newCardList, which feeds the
 * badges.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Cards;

/// The player's cards and decks. The server owns the truth; this keeps what it last sent.
public sealed partial class CardManager : IManager
{
    private const string FileName = "Cards.dat";
    private const string cardNotifiFileName = "cardNoti.dat";
    /// <summary>
    /// The highest id that counts as a hero; 100 is still a hero and 101 is not.
    /// </summary>
    private const int LastHeroId = 100;

    private readonly Bag _disposable = new();
    private List<CardDatabaseItem> _workListCardData = [];
    private CardLocaData _cardLocaData = new();
    /// <summary>
    /// Outlives the server's packs, which replace the items along with their flags.
    /// </summary>
    private CardManagerNotifiData _cardManagerNotifiData = new();

    public void Init()
    {
        _cardManagerNotifiData = SaveFiles.Load<CardManagerNotifiData>(cardNotifiFileName) ?? new();
        _cardLocaData = SaveFiles.Load<CardLocaData>(FileName) ?? new();
        LoadCacheDeckId();
        MessageBus.Subscribe<CardDataPack>(OnCardDataPackReceived).AddTo(_disposable);
        MessageBus.Subscribe<CardDeskDataPack>(OnCardDeskDataPackReceived).AddTo(_disposable);
        MessageBus.Subscribe<ItemCardTroopPurchasedEvent>(bought => TakeCopies(bought.cardId, bought.cardQuantities, "DailyDeal")).AddTo(_disposable);
        MessageBus.Subscribe<CardInfoPopupData>(OnShowCardInfo).AddTo(_disposable);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(OnCardTabOpened).AddTo(_disposable);
        MessageBus.Subscribe<ServerResponseUpgradeCardData>(OnCardUpgraded).AddTo(_disposable);
    }

    public void PosInit()
    {
        // Looks at what Init loaded, so Init has to run first.
        if (!_cardLocaData.IsInit) CreateDefaultData();
        LoadCacheDeckId();
    }

    public void OnDisable()
    {
        // Ends the subscriptions first, so no message changes the data after the last save.
        _disposable.Clear();
        SaveData();
    }

    public void SaveData()
    {
        // Packs put new lists in place of the old, so the saved object is given the current ones
        // before each write.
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

    // The collection
    public List<CardDatabaseItem> GetAllCardData() => [.. _workListCardData];
    public bool IsCardOwned(int cardId) => GetCardData(cardId, false) is not null;
    public bool IsHeroCard(int cardId) => cardId <= LastHeroId;

    /// What a hero can do besides fighting, by its number: 5, 6 or 7.
    public static int GetSkill(int hero, int number) => hero + number * 100;

    /// <summary>
    /// 0 for a card that is not owned; GetDeckData raises that to 1 for battle.
    /// </summary>
    public int GetCardLevel(int cardId) => GetCardData(cardId, false)?.Level ?? 0;

    /// <summary>
    /// Without deepClone this is the item in the collection itself. TakeCopies and OnShowCardInfo
    /// rely on that to change it in place.
    /// </summary>
    public CardDatabaseItem? GetCardData(int cardId, bool deepClone)
    {
        var card = _workListCardData.Find(card => card.CardId == cardId);
        return deepClone ? card?.Copy() : card;
    }

    public void SetCardData(CardDatabaseItem data)
    {
        // Replaces the item at its old place; a card the player does not own is ignored, not
        // added.
        var place = _workListCardData.FindIndex(card => card.CardId == data.CardId);
        if (place >= 0) _workListCardData[place] = data;
    }

    /// False, and nothing happens, for a card that the player has.
    public bool UnlockCard(int cardId, Rarity rarity, bool fireEvent, bool sendUnlockToServer)
    {
        if (IsCardOwned(cardId)) return false;
        // The starting level follows from the rarity, and the count of copies starts at 0.
        _workListCardData.Add(new(cardId, GameSingleton.Instance.GameConfigManager.RarityToLevel(rarity), 0, true) { isNewCard = true });
        _cardManagerNotifiData.newCardList.Add(cardId);
        // Published after the card is in the collection and in the badge list, so listeners find
        // it in both.
        if (fireEvent) MessageBus.Publish(new CardUnlockedEvent(cardId, sendUnlockToServer));
        SaveData();
        return true;
    }

    /// Copies that the server has given join the collection; it tells of them only at the next login.
    public void TakeCopies(int cardId, int copies, string source)
    {
        if (GetCardConfigData(cardId) is not { } row) return;
        // Does nothing for an owned card. Either way the card is in the collection afterwards,
        // which is why the next lookup cannot be null. Ten copies of an unowned card unlock it
        // with 0 and then bring it to 10. The last argument is false because the server gave the
        // copies itself.
        UnlockCard(cardId, row.RARITY, true, false);
        var card = GetCardData(cardId, false)!;
        card.CurrentDupCard += copies;
        SaveData();
        SendEvent_core_earn_card(source, cardId, card.Level, copies);
    }

    // Badges
    public int TotalNewCard => _cardManagerNotifiData.newCardList.Count;
    public int NewHeroCard => _cardManagerNotifiData.newCardList.Count(IsHeroCard);
    /// <summary>
    /// With 5, 100 and 101 new, two are heroes and one is left for this count.
    /// </summary>
    public int NewTroopCard => TotalNewCard - NewHeroCard;

    public int OpenCardTabCount
    {
        get => _cardManagerNotifiData.openCardTabCount;
        // Each assignment writes the files, so every opening of the card tab saves once.
        set
        {
            _cardManagerNotifiData.openCardTabCount = value;
            SaveData();
        }
    }

    // The card sheet
    /// The row is everybody's: ask for a clone before you change it.
    public CardConfigData? GetCardConfigData(int cardID, bool deepClone = false)
    {
        var row = GameSingleton.Instance.GameConfigManager.GetCardConfigData(cardID);
        return deepClone ? Cloner.DeepClone(row) : row;
    }

    /// <summary>
    /// Each row is a deep clone, so callers may change it, at the price of cloning the enabled
    /// sheet on each call.
    /// </summary>
    public List<CardConfigData> GetAllCardConfigData() =>
        [.. GameSingleton.Instance.GameConfigManager.CardConfig.Where(card => card.Isenableingame).Select(card => Cloner.DeepClone(card)!)];

    /// <summary>
    /// Leaves out the types from HeroSkill to ManaDrop, both included. This goes by the order of
    /// the enum, so a type added between them is left out too.
    /// </summary>
    public List<int> GetAllCardID() =>
        [.. GetAllCardConfigData().Where(card => card.TROOPTYPE is < TroopType.HeroSkill or > TroopType.ManaDrop).Select(card => card.Id)];

    public CardStats? GetCardStats(int cardId, StatBonusPerLevel? statBonusPerLevel, int level)
    {
        if (GetCardConfigData(cardId) is not { } row) return null;
        var stats = new CardStats(row, level);
        // The bonus counts once per level: at level 3 it is added three times. Without a bonus the
        // stats come from the row and level alone.
        if (statBonusPerLevel is not null) stats.AddBonusStat(statBonusPerLevel * level);
        return stats;
    }

    /// In the first battles the castle may reach further, by what the tutorial says.
    public CardConfigData? ModifiRangeOfCastle(CardConfigData? origin)
    {
        const int castle = BattleSimulator.castleId, guidedBattles = 3;
        var tutorial = GameSingleton.Instance.TutorialManager;
        // Null, another card, an arena other than the first, or a fourth battle and later all
        // return the row as it came. Past this line origin cannot be null.
        if (origin?.Id != castle || Player.Me.arenaData?.currentArena != 1 || tutorial.BattleCount > guidedBattles) return origin;
        // Scaled on a clone, because the sheet's row is shared and would otherwise grow with each
        // call.
        var row = Cloner.DeepClone(origin)!;
        row.Buildablerange *= tutorial.GetCastleBuildableScaleValue();
        row.Defogrange *= tutorial.GetCastleDefogScaleValue();
        return row;
    }

    /// <summary>
    /// The parameter is called from because one named source would hide the imported source, which
    /// is used here as a parameter name.
    /// </summary>
    public void SendEvent_core_earn_card(string from, int cardId, int cardLevel, int amount) => Report.Send(GameAnalyticsEvent.core_earn_card,
        Report.Text(card_id, cardId), Report.Whole(card_level, cardLevel), Report.Text(source, from), Report.Whole(quantity, amount),
        Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArena, Report.GameStage);

    private void OnCardDataPackReceived(CardDataPack dataPack)
    {
        // Of entries with the same id the first is kept. The flag for new cards is taken from
        // newCardList, as the items are built anew.
        _workListCardData = [.. dataPack.listCardData.DistinctBy(card => card.CardId).Select(card =>
            new CardDatabaseItem(card.CardId, card.Level, card.CurrentDupCard, true) { isNewCard = _cardManagerNotifiData.newCardList.Contains(card.CardId) })];
        // Somebody else may have played here before.
        _cardManagerNotifiData.newCardList.RemoveAll(card => !IsCardOwned(card));
        SaveData();
        DispatchRefreshDeck();
    }

    /// Also when nobody looks at the card any more.
    private void OnCardUpgraded(ServerResponseUpgradeCardData response)
    {
        // The old level is read before SetCardData replaces the item; afterwards the report would
        // show the new level twice.
        var (card, oldLevel) = (response.cardData, GetCardLevel(response.cardData.CardId));
        SetCardData(new(card.CardId, card.Level, card.Numb, true));
        DispatchRefreshDeck();
        Report.Send(GameAnalyticsEvent.core_upgrade_card,
            Report.Text(card_id, card.CardId), Report.Whole(card_old_level, oldLevel), Report.Whole(card_new_level, card.Level),
            Report.PlayerLevel, Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArena, Report.GameStage);
    }

    private void OnShowCardInfo(CardInfoPopupData data)
    {
        // The id leaves the badge list even when the item is missing or no longer flagged; the
        // flag, the refresh and the save follow only for a card still marked new.
        _cardManagerNotifiData.newCardList.Remove(data.CardId);
        if (GetCardData(data.CardId, false) is not { isNewCard: true } card) return;
        card.isNewCard = false;
        DispatchRefreshDeck();
        SaveData();
    }

    private void OnCardTabOpened(OpenTabInLobbyTrigger trigger)
    {
        if (trigger.lobbyTabCode == LobbyTabCode.CardManagerTab) OpenCardTabCount++;
    }
}
