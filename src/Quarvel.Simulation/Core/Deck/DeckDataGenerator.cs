namespace Quarvel.Simulation;

/// Deals the hand: a played card goes to the back of the queue, the front card takes its slot and can be played a second later.
public class DeckDataGenerator
{
    private readonly List<(int slot, int frame)> addNewCardRequest = [];
    private Queue<int> cardIndexRotation = new();
    private Queue<int> cardIndexRotationOrigin = new();
    private List<int> _cardsInHand = [];

    /// Four card indices; a negative one is dealt but not yet playable.
    public List<int> CardsInHand => _cardsInHand;

    public List<int> GetListCardsInHand() => _cardsInHand;

    /// The queue as it was shuffled, before the first deal.
    public Queue<int> GetCardIndexRotationOrigin() => cardIndexRotationOrigin;

    public void Init(int troopCardCount, IRandomService? random = null)
    {
        random ??= ServiceLocator.Instance.CreateNewInstanceOfService<IRandomService>();
        cardIndexRotation.Clear();
        addNewCardRequest.Clear();
        _cardsInHand = [];

        var candidates = new List<int>();
        for (var i = 0; i < troopCardCount; i++)
            candidates.Add(i + SimulatorTools.cardIndexDelta);
        candidates.Add(SimulatorTools.cardIndexForHeroSkill);
        while (candidates.Count > 0)
        {
            var k = random.GetInt(0, candidates.Count);
            cardIndexRotation.Enqueue(candidates[k]);
            candidates.RemoveAt(k);
        }
        cardIndexRotationOrigin = new Queue<int>(cardIndexRotation);

        if (cardIndexRotation.Count < DataPacker.numOfCardInHand)
            throw new ArgumentException("A deck needs at least three troop cards.");
        for (var slot = 0; slot < DataPacker.numOfCardInHand; slot++)
            _cardsInHand.Add(cardIndexRotation.Dequeue());
    }

    public void OnUpdate(int frame)
    {
        for (var i = addNewCardRequest.Count - 1; i >= 0; i--)
        {
            var (slot, playableFrom) = addNewCardRequest[i];
            if (playableFrom > frame)
                continue;
            _cardsInHand[slot] = Math.Abs(_cardsInHand[slot]);
            addNewCardRequest.RemoveAt(i);
        }
    }

    /// `instant` is for the bot, which plans ahead on a copy.
    public void OnDeployCardInHand(DeployTroop input, BattleSimulator simulator, bool instant)
    {
        var slot = input.TroopId;
        if (slot >= _cardsInHand.Count)
            return;
        cardIndexRotation.Enqueue(_cardsInHand[slot]);
        var next = cardIndexRotation.Dequeue();
        while (next == SimulatorTools.cardIndexForHero && HasHeroOnBattlefieldOrInHand(input, simulator))
        {
            next = cardIndexRotation.Dequeue();
            cardIndexRotation.Enqueue(SimulatorTools.cardIndexForHero);
        }
        if (instant)
        {
            _cardsInHand[slot] = next;
            return;
        }
        _cardsInHand[slot] = -next;
        addNewCardRequest.Add((slot, input.frameId + BattleConfigs.SERVER_FPS));
    }

    public bool HasHeroOnBattlefieldOrInHand(DeployTroop input, BattleSimulator simulator) =>
        !simulator.GetCastle(input.TeamId).isHeroStandOnCastle
        || _cardsInHand.Contains(SimulatorTools.cardIndexForHero)
        || _cardsInHand.Contains(-SimulatorTools.cardIndexForHero);

    public int GetCardIndex(int slot) => slot switch
    {
        InputRules.HeroSkillSlot => SimulatorTools.cardIndexForHeroSkill,
        InputRules.HeroSlot => SimulatorTools.cardIndexForHero,
        _ => _cardsInHand[slot],
    };

    public void SetListCardsInHand(List<int> cards) => _cardsInHand = [.. cards];

    public void SetCardIndexRotation(Queue<int> rotation) => cardIndexRotation = new Queue<int>(rotation);

    public void InitForTutorialV4(List<int> hand, Queue<int> rotation)
    {
        SetListCardsInHand(hand);
        SetCardIndexRotation(rotation);
    }

    /// Puts wanted cards into the first hand; the cards that they displace take their places in the queue.
    public void InitForTutorial(
        List<int> deckCardIds, List<int>? firstHandCardIds, Dictionary<int, int> indexToCardId,
        List<int>? rangedCardIds, bool addRangedCard)
    {
        List<int> wanted = [.. firstHandCardIds ?? []];
        if (rangedCardIds is not null && addRangedCard)
            wanted.Add(deckCardIds.Find(rangedCardIds.Contains));

        var indices = new List<int>();
        foreach (var cardId in wanted)
            foreach (var (index, id) in indexToCardId)
            {
                if (id != cardId)
                    continue;
                indices.Add(index);
                break;
            }

        for (var slot = Math.Min(indices.Count, _cardsInHand.Count) - 1; slot >= 0; slot--)
        {
            var displaced = _cardsInHand[slot];
            var place = _cardsInHand.IndexOf(indices[slot]);
            _cardsInHand[slot] = indices[slot];
            if (place >= 0)
            {
                _cardsInHand[place] = displaced;
                continue;
            }
            cardIndexRotation = new Queue<int>(cardIndexRotation.Select(index => index == indices[slot] ? displaced : index));
        }
    }
}
