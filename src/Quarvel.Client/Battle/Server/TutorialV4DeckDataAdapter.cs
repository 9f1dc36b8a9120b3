using Quarvel.Client.App;
using Quarvel.Client.Net;
using static Quarvel.Client.Battle.GameplayGeneralVariables;

namespace Quarvel.Client.Battle;

/// Deals the cards first that the first two lessons talk about.
public sealed class TutorialV4DeckDataAdapter
{
    public void Init(BattleSimulator battleSimulator)
    {
        var deck = battleSimulator.deckData[0];
        var generator = deck.DeckDataGenerator;
        var indices = new Dictionary<int, int>();
        foreach (var (index, card) in deck.CardIndexInHandToCardId) indices.TryAdd(card, index);
        var wanted = FindLessonCards(deck.GetListCardId()).Where(indices.ContainsKey).Select(card => indices[card]).ToList();
        var order = generator.GetCardIndexRotationOrigin().Concat(FindRepeated(wanted)).ToList();
        for (var i = 0; i < order.Count && i < wanted.Count; i++)
        {
            var later = order.IndexOf(wanted[i], i);
            if (later > i) (order[i], order[later]) = (order[later], order[i]);
        }
        generator.InitForTutorialV4(order[..DataPacker.numOfCardInHand], new(order[DataPacker.numOfCardInHand..]));
    }

    private static List<int> FindLessonCards(List<int> deck)
    {
        var lessons = GameSingleton.Instance.TutorialManager;
        if (lessons.IsStepNeedModifiCardDeck()) return lessons.GetCurrentBattleMetaData()!.cardIdsAtFirstHand;
        return CacheTool.tutorialLocalData.GetTutorialBattleIndex() switch
        {
            0 => [.. First(rangerCardIds), .. First(meleeCardIDs), .. First(buildingCardIDs), .. First(spellCardIDs)],
            1 =>
            [
                .. First(meleeSingleCardIDs), .. First(rangeSplashCardIDs), .. First(spawnGroundCardIDs), .. First(meleeSingleCardIDs),
                .. deck.Where(spellCardIDs.Contains).SelectMany(spell => new[] { spell, spell }), .. First(rangerCardIds),
            ],
            _ => [],
        };

        IEnumerable<int> First(int[] kind) => deck.Where(kind.Contains).Take(1);
    }

    /// What a lesson needs twice comes twice.
    private static IEnumerable<int> FindRepeated(List<int> wanted)
    {
        var seen = new HashSet<int>();
        return wanted.Where(index => !seen.Add(index)).ToList();
    }
}
