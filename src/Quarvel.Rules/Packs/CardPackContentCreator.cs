/*
 * Turns a pack's sheet row into gold, gems and stacks of cards. The constructor sorts the cards
 * into pools by arena and rarity, and these are only read afterwards. CreateCardPack finds the
 * row, adds gold, gems and bonus cards, splits the card total into stacks by rarity, then picks a
 * card for each stack. Dual packs finally get a second list that runs parallel to the first.
 */
namespace Quarvel.Rules;

/// Fills card packs, for any number of players at once.
public sealed partial class CardPackContentCreator
{
    private const int LastCollectibleId = 9999;

    /// <summary>
    /// Holds each arena from 1 to numOfArena with each rarity below Rarity.Length. The lists are
    /// shared by all calls, so filter into a new list instead of changing one.
    /// </summary>
    private readonly Dictionary<(int arena, Rarity rarity), List<CardConfigData>> _arenaToCardDatas = [];
    private readonly BaseServerConfigManager configManager;
    private readonly int numOfArena;
    private readonly Func<IRandomService> newRandom;

    public CardPackContentCreator(BaseServerConfigManager configManager, Func<IRandomService>? newRandom = null)
    {
        this.configManager = configManager;
        this.newRandom = newRandom ?? (() => new CustomRandomService());
        // Must precede BuildCardPools, which loops up to this number.
        numOfArena = configManager.GetArenaConfigDatas().Length;
        BuildCardPools(configManager.GetCardConfigDatas());
    }

    public CardPackContentData CreateCardPack(CardPackType cardPackType, int maxArena, int[]? avoidCardIds = null)
    {
        var random = newRandom();
        var row = configManager.GetCardPackConfigData(cardPackType, maxArena)
            ?? throw new InvalidDataException($"No sheet tells what a {cardPackType} holds");
        // Champion packs draw from the last arena's pools, though their row is still looked up by
        // maxArena.
        var cardArena = cardPackType == CardPackType.ChampionPack ? numOfArena : maxArena;
        var content = new CardPackContentData(cardPackType);

        AddGoldAndGems(content, row, random);
        if (row.Havebonuscard)
            AddBonusCards(content, row, cardArena, avoidCardIds, random);
        var slots = CalculateNumOfUnitCardOfEachSlot(row, random);
        // Slots are listed rarest first, so walking backwards puts common stacks first and
        // legendary ones last. A stack whose pool is empty is left out.
        for (var i = slots.Count - 1; i >= 0; i--)
            if (PickRandomCard(slots[i].rarity, cardArena, avoidCardIds) is { } card)
                content.cardDatas.Add(new(CardType.CardUnit, slots[i].count, card.Id));
        // Comes last, since it makes one entry for each card already in the content.
        if (row.Packid is >= (int)CardPackType.DualSilverPack and <= (int)CardPackType.DualMagicalPack)
            AddSecondChoices(content, cardArena);
        return content;
    }

    /// How many cards of which rarity lie in each stack.
    public List<(Rarity rarity, int count)> CalculateNumOfUnitCardOfEachSlot(CardPackConfigData row, IRandomService random)
    {
        var slots = new List<(Rarity, int)>();
        var cardsLeft = row.Totalcards;
        var slotsLeft = row.Totalcardtypes;

        // With 1 guaranteed and 25 percent extra, a roll below 25 gives 2, any other gives 1. The
        // roll is used up even at 0 percent.
        int WithLuck(int guaranteed, float percentage) =>
            guaranteed + (random.GetFloat(0, 100, true) < percentage ? 1 : 0);

        DistributeCardRarityToSlots(slots, Rarity.Legendary, WithLuck(row.Guaranteedlegend, row.Extralegendpercentage), ref cardsLeft, ref slotsLeft);
        DistributeCardRarityToSlots(slots, Rarity.Hero, WithLuck(row.Guaranteedhero, row.Extraheropercentage), ref cardsLeft, ref slotsLeft);
        DistributeCardRarityToSlots(slots, Rarity.Epic, WithLuck(row.Guaranteedepic, row.Extraepicpercentage), ref cardsLeft, ref slotsLeft);
        DistributeCardRarityToSlots(slots, Rarity.Rare, WithLuck(row.Guaranteedrare, row.Extrararepercentage), ref cardsLeft, ref slotsLeft);
        // Commons take whatever is left. With 20 cards in 4 types, 1 epic and 3 rares, 16 remain
        // for two slots, so the stacks are 1, 3, 8 and 8.
        DistributeCardRarityToSlots(slots, Rarity.Common, cardsLeft, ref cardsLeft, ref slotsLeft);
        return slots;
    }

    /// <summary>
    /// Avoiding cards is a wish, not a promise: after the redraws run out, the last card drawn is
    /// kept. A pool of one avoided card therefore still yields it. Null means that the pool is
    /// empty.
    /// </summary>
    public CardConfigData? PickRandomCard(Rarity rarity, int arena, int[]? avoidCardIds)
    {
        var pool = _arenaToCardDatas[(Math.Clamp(arena, 1, numOfArena), rarity)];
        if (pool.Count == 0)
            return null;
        var card = Draw(pool);
        for (var tries = 3 * pool.Count; tries > 0 && avoidCardIds?.Contains(card.Id) == true; tries--)
            card = Draw(pool);
        return card;
    }

    /// One service's draws follow each other by a table: the luck that brought a rarity would choose its card, too.
    private CardConfigData Draw(List<CardConfigData> pool) => pool[newRandom().GetInt(0, pool.Count)];

    private void BuildCardPools(CardConfigData[] cards)
    {
        for (var arena = 1; arena <= numOfArena; arena++)
            for (var rarity = Rarity.Common; rarity < Rarity.Length; rarity++)
            {
                // Legends and heroes come in every arena.
                var anyArena = rarity is Rarity.Legendary or Rarity.Hero;
                // Pools are cumulative: arena 3 also holds what arenas 1 and 2 unlock.
                _arenaToCardDatas[(arena, rarity)] = [.. cards.Where(card =>
                    card.Isenableingame && card.Id <= LastCollectibleId && card.RARITY == rarity
                    && (anyArena || card.Unlockatarena <= arena))];
            }

        var firstEpics = _arenaToCardDatas[(1, Rarity.Epic)];
        if (firstEpics.Count > 0)
            return;
        // Without epics in arena 1, the first two arenas borrow from the next two, which needs at
        // least four arenas. Pool 4 includes pool 3, so an epic unlocked at 3 is listed twice and
        // drawn twice as often as one unlocked at 4.
        List<CardConfigData> later = [.. _arenaToCardDatas[(3, Rarity.Epic)], .. _arenaToCardDatas[(4, Rarity.Epic)]];
        firstEpics.AddRange(later);
        _arenaToCardDatas[(2, Rarity.Epic)].AddRange(later);
    }

    private void AddGoldAndGems(CardPackContentData content, CardPackConfigData row, IRandomService random)
    {
        // GetInt leaves out its upper bound, hence the + 1: a range of 50 to 60 can give 60.
        var gold = random.GetInt(row.Goldrange[0], row.Goldrange[1] + 1);
        if (gold > 0)
            content.cardDatas.Add(new(CardType.Gold, gold));
        // The amount comes from a fresh service, for the same reason as in Draw: otherwise the
        // roll that let gems in would also decide how many.
        if (row.Gempercentage > 0 && random.GetFloat(0, 100, true) < row.Gempercentage)
            content.cardDatas.Add(new(CardType.Gem, newRandom().GetInt(row.Gemrange[0], row.Gemrange[1] + 1)));
    }

    private void AddBonusCards(
        CardPackContentData content, CardPackConfigData row, int arena, int[]? avoidCardIds, IRandomService random)
    {
        for (var draw = 0; draw < row.Bonuscardquantity; draw++)
        {
            // One index serves the weights, types and quantities, so the three columns must stay
            // aligned.
            var kind = random.GetRandomIndex(row.Bonuscardtypeweights);
            if (PickRandomCard(RarityOf(row.Bonuscardtypes[kind]), arena, avoidCardIds) is { } card)
                content.bonusCardData!.Add(new(CardType.CardUnit, row.Bonuscardtypequantity[kind], card.Id));
        }
    }

    private void AddSecondChoices(CardPackContentData content, int arena)
    {
        content.dualChoiceCardDatas = [];
        // Gold and gems get a NULL entry to keep both lists at the same positions.
        foreach (var first in content.cardDatas)
            content.dualChoiceCardDatas.Add(first.cardType == CardType.CardUnit ? SecondChoice(first, arena) : new(CardType.NULL, 0));
    }

    private CardFromCardPackData SecondChoice(CardFromCardPackData first, int arena)
    {
        var rarity = configManager.GetCardConfigData(first.unitId)!.RARITY;
        // Falls back to the first card when the pool is empty, and may also draw it again when the
        // rarity offers no other.
        return PickRandomCard(rarity, arena, [first.unitId]) is { } card ? new(CardType.CardUnit, first.quantity, card.Id) : first;
    }

    private static void DistributeCardRarityToSlots(
        List<(Rarity, int)> slots, Rarity rarity, int quantity, ref int cardsLeft, ref int slotsLeft)
    {
        // A rarity that comes after all slots are used still gets a stack, and the division below
        // never meets a zero.
        if (slotsLeft == 0)
            slotsLeft = 1;
        // Average stack size, rounded up, over all cards left including this rarity's: 19 cards in
        // 3 slots give 7.
        var perSlot = (cardsLeft + slotsLeft - 1) / slotsLeft;
        cardsLeft -= quantity;
        if (quantity <= 0)
            return;
        // The last slot takes all that remains, even above perSlot, so that no card is lost.
        while (quantity > perSlot && slotsLeft != 1)
        {
            slots.Add((rarity, perSlot));
            slotsLeft--;
            quantity -= perSlot;
        }
        slots.Add((rarity, quantity));
        slotsLeft--;
    }

    private static Rarity RarityOf(char letter) => letter switch
    {
        'R' => Rarity.Rare,
        'E' => Rarity.Epic,
        'L' => Rarity.Legendary,
        'H' => Rarity.Hero,
        _ => Rarity.Common,
    };
}
