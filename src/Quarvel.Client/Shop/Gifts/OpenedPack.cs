using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// One thing out of a pack, and what the player had of it before.
public sealed class PackEntry
{
    public Reward Thing { get; set; }
    public int Before { get; set; }

    /// Of a card: its level, and the copies that the next one takes.
    public int Level { get; set; }
    public int Needed { get; set; }
    public bool IsNew { get; set; }

    public bool IsCard => Thing.Type == RewardType.Card;
    public int After => Before + Thing.Quantity;
    public Rarity Rarity => IsCard ? GameSingleton.Instance.GameConfigManager.GetCardConfigData(Thing.Id)?.RARITY ?? Rarity.Common : Rarity.Common;
}

/// A pack whose contents have arrived. Its cards are the player's from that moment on, whatever a screen still shows of it.
public sealed class OpenedPack
{
    private static readonly PerRun<HashSet<string>> Taken = new(() => []);

    public CardPackType Type { get; set; }
    public string UID { get; set; } = "";
    public List<PackEntry> Entries { get; set; } = [];

    /// More that came out, if the player watches a video.
    public List<Reward> Bonus { get; set; } = [];

    private static CardManager Cards => GameSingleton.Instance.CardManager;

    /// Who asks without an id shows the pack himself.
    public static bool IsTaken(PackDataResponseFromServer answer) => answer.currentTimePackUID == "" || Taken.Value.Contains(answer.currentTimePackUID);

    /// Hands out the cards, once for each answer of the server.
    public static Gift Take(PackDataResponseFromServer answer)
    {
        var uid = answer.currentTimePackUID;
        CachedPack.End(uid);
        if (Taken.Value.Add(uid) && uid != "") MessageBus.Publish(new ConfirmGetPackFromServer(uid));
        if (uid != "" && Gifts.Now.FindPack(uid) is { } known) return known;
        var contents = answer.packData.cardDatas.ConvertAll(item => item.Reward);
        return Gifts.Now.Add(new()
        {
            Pack = new()
            {
                Type = answer.packData.cardPackType, UID = uid, Bonus = answer.packData.bonusCardData?.ConvertAll(item => item.Reward) ?? [],
                Entries = [.. Coins(contents), .. TakeCards(contents, "OpenCardPack", answer.isCounted)],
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
    private static IEnumerable<PackEntry> Coins(IEnumerable<Reward> contents)
    {
        var (gold, gems) = (Player.Me.gold, Player.Me.gem);
        return contents.Where(thing => thing.Type != RewardType.Card).Reverse()
            .Select(thing => new PackEntry { Thing = thing, Before = Math.Max(0, thing.Type switch { RewardType.Gold => gold -= thing.Quantity, RewardType.Gem => gems -= thing.Quantity, _ => 0 }) })
            .Reverse();
    }

    /// `isCounted`: The login brought them.
    private static List<PackEntry> TakeCards(List<Reward> contents, string source, bool isCounted = false)
    {
        var cards = contents.Where(thing => thing.Type == RewardType.Card && Cards.GetCardConfigData(thing.Id) is not null).ToList();
        var strangers = cards.Select(card => card.Id).Where(card => !Cards.IsCardOwned(card)).ToHashSet();
        foreach (var card in cards.Where(card => !isCounted || strangers.Contains(card.Id))) Cards.TakeCopies(card.Id, card.Quantity, source);
        return [.. cards.Select((card, place) =>
        {
            var (held, row) = (Cards.GetCardData(card.Id, false)!, Cards.GetCardConfigData(card.Id)!);
            return new PackEntry
            {
                Thing = card, Level = held.Level, Needed = CardManager.GetCopiesNeeded(held.Level, row.RARITY),
                Before = Math.Max(0, held.CurrentDupCard - cards.Skip(place).Where(other => other.Id == card.Id).Sum(other => other.Quantity)),
                IsNew = strangers.Remove(card.Id),
            };
        })];
    }
}
