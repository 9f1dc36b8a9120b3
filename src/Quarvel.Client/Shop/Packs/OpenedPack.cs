using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Shop;

/// One thing out of a pack, and what the player had of it before.
public sealed class PackEntry
{
    public CardType Type { get; set; }
    public int CardId { get; set; }
    public int Quantity { get; set; }
    public int Before { get; set; }

    /// Of a card: its level, and the copies that the next one takes.
    public int Level { get; set; }
    public int Needed { get; set; }
    public bool IsNew { get; set; }

    public int After => Before + Quantity;
    public Rarity Rarity => Type == CardType.CardUnit ? GameSingleton.Instance.GameConfigManager.GetCardConfigData(CardId)?.RARITY ?? Rarity.Common : Rarity.Common;
}

/// A pack whose contents have arrived. Its cards are the player's from that moment on, whatever the screen still shows of it.
/// It stays on the device until it was shown: whoever closes the game too early sees it at the next start.
public sealed class OpenedPack
{
    private const string SaveId = "openedPack";

    private static readonly PerRun<HashSet<string>> Taken = new(() => []);

    public CardPackType Type { get; set; }
    public string UID { get; set; } = "";
    public List<PackEntry> Entries { get; set; } = [];

    /// More that came out, if the player watches a video.
    public List<CardFromCardPackData> Bonus { get; set; } = [];

    /// The one that the player has not seen to its end.
    public static OpenedPack? Unseen => SaveFiles.Load<OpenedPack>(SaveId);

    private static GameSingleton Game => GameSingleton.Instance;

    /// Who asks without an id shows the pack himself.
    public static bool IsTaken(PackDataResponseFromServer answer) => answer.currentTimePackUID == "" || Taken.Value.Contains(answer.currentTimePackUID);

    /// Hands out the cards, once for each answer of the server.
    public static OpenedPack Take(PackDataResponseFromServer answer)
    {
        Taken.Value.Add(answer.currentTimePackUID);
        if (answer.currentTimePackUID != "" && Unseen is { } known && known.UID == answer.currentTimePackUID) return known;
        var waiting = Game.ReadWriteDataSetting.cacheShowCardPackPopup;
        var asked = answer.currentTimePackUID != "" && waiting?.currentTimePackUID == answer.currentTimePackUID ? waiting : null;
        var pack = new OpenedPack { Type = answer.packData.cardPackType, UID = answer.currentTimePackUID, Bonus = answer.packData.bonusCardData ?? [] };
        // Balances came with an event of their own, before the pack.
        var (gold, gems) = (Player.Me.gold, Player.Me.gem);
        foreach (var data in Enumerable.Reverse(answer.packData.cardDatas).Where(data => data.cardType is CardType.Gold or CardType.Gem or CardType.Key))
            pack.Entries.Insert(0, new() { Type = data.cardType, Quantity = data.quantity, Before = Math.Max(0, data.cardType switch { CardType.Gold => gold -= data.quantity, CardType.Gem => gems -= data.quantity, _ => 0 }) });
        foreach (var data in answer.packData.cardDatas.Where(data => data.cardType == CardType.CardUnit))
            if (Credit(data, asked, "OpenCardPack") is { } entry) pack.Entries.Add(entry);
        if (waiting is { isCollected: false } && waiting != asked) pack.AddTo(waiting);
        Game.CardManager.SaveData();
        pack.Save();
        if (asked is not null)
        {
            asked.isCollected = true;
            SaveFiles.Save(CacheShowCardPackPopup.SaveId, asked);
        }
        if (pack.UID != "") MessageBus.Publish(new ConfirmGetPackFromServer(pack.UID));
        return pack;
    }

    /// The server has granted the bonus.
    public List<PackEntry> TakeBonus()
    {
        var entries = Bonus.Where(data => data.cardType == CardType.CardUnit).Select(data => Credit(data, null, "OpenCardPackBonus")).OfType<PackEntry>().ToList();
        Bonus = [];
        Game.CardManager.SaveData();
        Save();
        return entries;
    }

    /// The player has seen it.
    public void PutAway()
    {
        if (Unseen?.UID == UID) SaveFiles.Delete(SaveId);
    }

    private void Save() => SaveFiles.Save(SaveId, this);

    /// asked: as the player was when he asked for the pack. A login since then may have brought its cards already.
    private static PackEntry? Credit(CardFromCardPackData data, CacheShowCardPackPopup? asked, string source)
    {
        var cards = Game.CardManager;
        if (cards.GetCardConfigData(data.unitId) is not { } row) return null;
        var (then, now) = (asked?.listCardDatebaseItem.Find(card => card.CardId == data.unitId), cards.GetCardData(data.unitId, false));
        var isBrought = asked is not null && now is not null && now.Level == (then?.Level ?? now.Level) && now.CurrentDupCard >= (then?.CurrentDupCard ?? 0) + data.quantity;
        var isNew = isBrought ? then is null : now is null;
        if (now is null)
        {
            cards.UnlockCard(data.unitId, row.RARITY, true, false);
            now = cards.GetCardData(data.unitId, false)!;
        }
        if (!isBrought) now.CurrentDupCard += data.quantity;
        cards.SendEvent_core_earn_card(source, data.unitId, now.Level, data.quantity);
        if (asked is not null) Keep(asked, data.unitId, now.Level, (then?.CurrentDupCard ?? 0) + data.quantity);
        return new()
        {
            Type = CardType.CardUnit, CardId = data.unitId, Quantity = data.quantity, Before = now.CurrentDupCard - data.quantity,
            Level = now.Level, Needed = CardManager.GetCopiesNeeded(now.Level, row.RARITY), IsNew = isNew,
        };
    }

    /// Another pack is still awaited: what this one brought must not be taken for its cards.
    private void AddTo(CacheShowCardPackPopup waiting)
    {
        foreach (var entry in Entries.Where(entry => entry.Type == CardType.CardUnit))
            Keep(waiting, entry.CardId, entry.Level, (waiting.listCardDatebaseItem.Find(card => card.CardId == entry.CardId)?.CurrentDupCard ?? 0) + entry.Quantity);
        SaveFiles.Save(CacheShowCardPackPopup.SaveId, waiting);
    }

    private static void Keep(CacheShowCardPackPopup record, int card, int level, int copies)
    {
        record.listCardDatebaseItem.RemoveAll(item => item.CardId == card);
        record.listCardDatebaseItem.Add(new(card, level, copies, true));
    }
}
