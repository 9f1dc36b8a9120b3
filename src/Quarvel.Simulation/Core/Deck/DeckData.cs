namespace Quarvel.Simulation;

/// One side's cards in a battle: hero, troop cards, hand and the hero's cooldown.
/// Give each battle decks of its own: the fifth hero raises levels in them.
public class DeckData
{
    private const int VeteranHeroId = 5;
    private const int VeteranManaCost = 5;

    private readonly List<CooldownCardData> _cooldownCardDatas = [];

    public int castleLevel { get; set; } = 1;
    public CardData? heroData { get; set; }
    public List<CardData> cardDatas { get; } = [];
    public DeckDataGenerator DeckDataGenerator { get; private set; } = new();
    public Dictionary<int, int> CardIndexInHandToCardId { get; } = [];

    /// Set and read by whoever hosts the battle.
    public bool HeroCooldownMode { get; set; }

    public DeckData()
    {
    }

    public DeckData(CardData hero, List<CardData> cards)
    {
        heroData = hero;
        cardDatas = cards;
    }

    public DeckData(ConstantSearchValueHelper constants)
    {
        heroData = new CardData(constants.Defaultheroid, 1);
        foreach (var cardId in constants.Defaultcardids)
            cardDatas.Add(new CardData(cardId, 1));
    }

    public void AddCard(CardData card)
    {
        if (GetCardData(card.cardId) is null)
            cardDatas.Add(card);
    }

    public void Init(BaseServerConfigManager config, IRandomService? random = null)
    {
        DeckDataGenerator = new DeckDataGenerator();
        DeckDataGenerator.Init(cardDatas.Count, random);

        var heroId = heroData!.cardId;
        CardIndexInHandToCardId.Clear();
        for (var i = 0; i < cardDatas.Count; i++)
            CardIndexInHandToCardId[i + SimulatorTools.cardIndexDelta] = cardDatas[i].cardId;
        CardIndexInHandToCardId[SimulatorTools.cardIndexForHero] = heroId;
        CardIndexInHandToCardId[SimulatorTools.cardIndexForHeroSkill] = heroId + 500;

        _cooldownCardDatas.Clear();
        _cooldownCardDatas.Add(new CooldownCardData(
            SimulatorTools.cardIndexForHero, config.GetHeroCooldown(heroId), config.GetInitHeroCooldown(heroId)));

        if (heroId != VeteranHeroId)
            return;
        foreach (var card in cardDatas)
            if (config.GetCardConfigData(card.cardId)?.Manacost >= VeteranManaCost)
                card.cardLevel++;
    }

    public void OnUpdate(int frame, float seconds)
    {
        DeckDataGenerator.OnUpdate(frame);
        foreach (var record in _cooldownCardDatas)
            record.OnUpdate(seconds);
    }

    public bool IsCooldown(int cardIndex) => Find(cardIndex)?.IsCooldown() ?? false;

    public bool IsInitPhase(int cardIndex) => Find(cardIndex)?.InitPhase ?? false;

    public void StartRunCardCooldown(int cardIndex)
    {
        foreach (var record in _cooldownCardDatas)
        {
            if (record.CardIndex != cardIndex)
                continue;
            record.RunCooldown = true;
            record.SetCoolDownTime();
        }
    }

    public void StopRunCardCooldown(int cardIndex)
    {
        foreach (var record in _cooldownCardDatas)
            if (record.CardIndex == cardIndex)
                record.RunCooldown = false;
    }

    /// The time left as a level from 0 to `range`, for the snapshot.
    public int GetEncodedCooldownTime(int cardIndex, int range) =>
        Find(cardIndex) is { } record && record.IsCooldown()
            ? Math.Min((int)MathF.Ceiling(record.GetCooldownPercent() * range), range)
            : 0;

    public CardData? GetCardData(int cardId) =>
        heroData?.cardId == cardId ? heroData : cardDatas.Find(card => card.cardId == cardId);

    public List<int> GetListCardId() => cardDatas.ConvertAll(card => card.cardId);

    /// The same for equal decks.
    public override int GetHashCode()
    {
        var hash = heroData?.cardId ?? 0;
        foreach (var card in cardDatas)
            hash = card.cardId ^ unchecked(hash * 397);
        return hash;
    }

    public override bool Equals(object? obj) =>
        obj is DeckData other && heroData?.cardId == other.heroData?.cardId && GetListCardId().SequenceEqual(other.GetListCardId());

    public override string ToString() => $"Hero: {heroData?.cardId}\nCardlist:{string.Concat(cardDatas.Select(card => " " + card.cardId))}";

    private CooldownCardData? Find(int cardIndex)
    {
        foreach (var record in _cooldownCardDatas)
            if (record.CardIndex == cardIndex)
                return record;
        return null;
    }
}
