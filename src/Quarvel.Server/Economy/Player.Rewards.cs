namespace Quarvel.Server;

internal partial class Player
{
    private const int MostPacksRemembered = 20, LongestPackId = 100;
    private static readonly TimeSpan PacksRemembered = TimeSpan.FromDays(1);

    /// The client repeats its request until it has seen the pack, even days later. Then it gets the same one, and nothing else happens.
    /// Ask this before anything is checked or paid; `target` tells what was bought or claimed, where that may differ.
    /// Requests that don't always bring a pack may carry the id of an older one, which the player has seen: those say `unlessSeen`.
    public bool ShowPackAgain(Message request, string target = "", bool unlessSeen = false)
    {
        var known = PackId(request) == "" ? null : Record.OpenedPacks.Find(pack => pack.Request == PackRequest(request, target));
        if (known is null || unlessSeen && known.IsSeen)
            return false;
        ShowPack(request, known.Content);
        return true;
    }

    /// Shows a pack to the player; all that is in it belongs to him. `next`: Another won one that waits.
    public void OpenPack(Message request, CardPackContentData content, string target = "", WinRewardData? next = null)
    {
        TakeContents(content);
        ShowPack(request, RememberPack(PackRequest(request, target), content), next);
    }

    /// What the player was given but may not have seen, and the won pack that waits to be opened: home offers both.
    public void ShowWaitingPacks(Parameters login)
    {
        login[ParameterCode.ContentPack] = RecordJson.Write(Record.OpenedPacks.Where(pack => !pack.IsSeen && pack.Id != "")
            .Select(pack => new UnseenPack(pack.Id, RecordJson.Read<CardPackContentData>(pack.Content)!)));
        login[ParameterCode.Reward] = Record.Packs.Won is { packId: >= 0 } won ? RecordJson.Write(won) : null;
    }

    /// Returns the contents as text.
    public string RememberPack(string request, CardPackContentData content)
    {
        var (packs, text) = (Record.OpenedPacks, RecordJson.Write(content));
        packs.RemoveAll(pack => pack.Request == request || Now - pack.Time > PacksRemembered);
        packs.Add(new(request, Now, text));
        if (packs.Count > MostPacksRemembered)
            packs.RemoveAt(Math.Max(packs.FindIndex(pack => pack.IsSeen), 0));
        return text;
    }

    /// What a video adds to that pack, once; to the last one, if it has no id.
    public List<CardFromCardPackData> TakeBonus(string id)
    {
        var packs = Record.OpenedPacks;
        var place = id == "" ? packs.Count - 1 : packs.FindLastIndex(pack => pack.Id == id);
        if (place < 0 || RecordJson.Read<CardPackContentData>(packs[place].Content) is not { bonusCardData: { Count: > 0 } bonus } content)
            return [];
        content.bonusCardData = [];
        packs[place] = packs[place] with { Content = RecordJson.Write(content) };
        return bonus;
    }

    public void TakeContents(CardPackContentData content)
    {
        Give(content.cardDatas);
        Count(TriggerType.OpenPack, 1);
        // The client counts gold and gems up to the balance that it knows when the pack comes.
        TellTransactions();
    }

    public void Give(IEnumerable<CardFromCardPackData> items)
    {
        foreach (var item in items.Where(item => item.cardType != CardType.NULL))
            Give(item.Reward);
    }

    /// Whatever a letter, a quest, a deal or the trophy road promises. A pack is opened at once.
    public void Give(Reward reward, Message request, string target = "")
    {
        if (reward.Type == RewardType.Pack)
            OpenPack(request, Data.Rules.Packs.CreateCardPack((CardPackType)reward.Id, Record.Battles.Arena), target);
        else
            Give(reward);
    }

    private void Give(Reward reward)
    {
        switch (reward.Type)
        {
            case RewardType.Gold: Earn(gold: reward.Quantity); break;
            case RewardType.Gem: Earn(gems: reward.Quantity); break;
            case RewardType.Key: GiveKeys(reward.Quantity); break;
            case RewardType.Card: GiveCopies(reward.Id, reward.Quantity); break;
            default: throw new InvalidDataException("Nobody can be given a " + reward.Type);
        }
    }

    /// A new card begins at the lowest level of its rarity.
    public void GiveCopies(int cardId, int quantity)
    {
        var card = Record.Cards.Find(card => card.CardId == cardId);
        if (card is null)
            Record.Cards.Add(card = new((short)cardId, StartLevel(cardId), 0));
        card.Numb = (ushort)Math.Min(card.Numb + quantity, ushort.MaxValue);
        Count(TriggerType.CollectCard, quantity);
    }

    private void ShowPack(Message request, string content, WinRewardData? next = null) => Answer(OperationsCode.OpenLootBox, new()
    {
        [ParameterCode.ContentPack] = content,
        [ParameterCode.PackUID] = PackId(request),
        [ParameterCode.Reward] = next is null ? null : RecordJson.Write(next),
    });

    private static string PackRequest(Message request, string target) => $"{request.Operation} {target} {PackId(request)}";

    public static string PackId(Message request)
    {
        var id = request[ParameterCode.PackUID] as string ?? "";
        Refusal.If(id.Length > LongestPackId, ErrorCode.InvalidParameters, "Not the id of a pack");
        return id;
    }
}
