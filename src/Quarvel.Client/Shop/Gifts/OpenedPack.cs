using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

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

/// A pack whose contents have arrived. Its cards are the player's from that moment on, whatever a screen still shows of it.
public sealed class OpenedPack
{
    private static readonly PerRun<HashSet<string>> Taken = new(() => []);

    public CardPackType Type { get; set; }
    public string UID { get; set; } = "";
    public List<PackEntry> Entries { get; set; } = [];

    /// More that came out, if the player watches a video.
    public List<CardFromCardPackData> Bonus { get; set; } = [];

    private static CardManager Cards => GameSingleton.Instance.CardManager;

    /// Who asks without an id shows the pack himself.
    public static bool IsTaken(PackDataResponseFromServer answer) => answer.currentTimePackUID == "" || Taken.Value.Contains(answer.currentTimePackUID);

    /// Hands out the cards, once for each answer of the server.
    public static Gift Take(PackDataResponseFromServer answer)
    {
        var uid = answer.currentTimePackUID;
        Taken.Value.Add(uid);
        CachedPack.End(uid);
        if (uid != "") MessageBus.Publish(new ConfirmGetPackFromServer(uid));
        if (uid != "" && Gifts.Now.FindPack(uid) is { } known) return known;
        return Gifts.Now.Add(new()
        {
            Pack = new()
            {
                Type = answer.packData.cardPackType, UID = uid, Bonus = answer.packData.bonusCardData ?? [],
                Entries = [.. Coins(answer.packData), .. TakeCards(answer.packData.cardDatas, "OpenCardPack", answer.isCounted)],
            },
        });
    }

    /// The server has granted the bonus.
    public List<PackEntry> TakeBonus()
    {
        var entries = TakeCards(Bonus, "OpenCardPackBonus");
        Bonus = [];
        Gifts.Now.Save();
        return entries;
    }

    /// Balances came with an event of their own, before the pack.
    private static IEnumerable<PackEntry> Coins(CardPackContentData pack)
    {
        var (gold, gems) = (Player.Me.gold, Player.Me.gem);
        return Enumerable.Reverse(pack.cardDatas).Where(data => data.cardType is CardType.Gold or CardType.Gem or CardType.Key)
            .Select(data => new PackEntry { Type = data.cardType, Quantity = data.quantity, Before = Math.Max(0, data.cardType switch { CardType.Gold => gold -= data.quantity, CardType.Gem => gems -= data.quantity, _ => 0 }) })
            .Reverse();
    }

    /// isCounted: the login brought them.
    private static List<PackEntry> TakeCards(List<CardFromCardPackData> contents, string source, bool isCounted = false)
    {
        var cards = contents.Where(data => data.cardType == CardType.CardUnit && Cards.GetCardConfigData(data.unitId) is not null).ToList();
        var strangers = cards.Select(card => card.unitId).Where(card => !Cards.IsCardOwned(card)).ToHashSet();
        foreach (var card in cards.Where(card => !isCounted || strangers.Contains(card.unitId))) Cards.TakeCopies(card.unitId, card.quantity, source);
        return [.. cards.Select((card, place) =>
        {
            var (held, row) = (Cards.GetCardData(card.unitId, false)!, Cards.GetCardConfigData(card.unitId)!);
            return new PackEntry
            {
                Type = CardType.CardUnit, CardId = card.unitId, Quantity = card.quantity, Level = held.Level, Needed = CardManager.GetCopiesNeeded(held.Level, row.RARITY),
                Before = Math.Max(0, held.CurrentDupCard - cards.Skip(place).Where(other => other.unitId == card.unitId).Sum(other => other.quantity)),
                IsNew = strangers.Remove(card.unitId),
            };
        })];
    }
}
