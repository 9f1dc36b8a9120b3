/*
 * Picks the player's first cards for a tutorial battle and hands them to FirstHand. A lesson that
 * brings its own list wins; otherwise the battle index chooses a list made from the deck itself,
 * which is empty after the second battle.
 */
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
        FirstHand.Deal(deck, FindLessonCards(deck.GetListCardId()));
    }

    private static List<int> FindLessonCards(List<int> deck)
    {
        var lessons = GameSingleton.Instance.TutorialManager;
        if (lessons.IsStepNeedModifiCardDeck()) return lessons.GetCurrentBattleMetaData()!.cardIdsAtFirstHand;
        return TutorialLocalData.Now.GetTutorialBattleIndex() switch
        {
            0 => [.. First(rangerCardIds), .. First(meleeCardIDs), .. First(buildingCardIDs), .. First(spellCardIDs)],
            1 =>
            [
                .. First(meleeSingleCardIDs), .. First(rangeSplashCardIDs), .. First(spawnGroundCardIDs), .. First(meleeSingleCardIDs),
                .. deck.Where(spellCardIDs.Contains).SelectMany(spell => new[] { spell, spell }), .. First(rangerCardIds),
            ],
            _ => [],
        };

        // Yields one card at most, the first of its kind in deck order, and nothing if the deck
        // has none, so a lesson's list can be shorter than it looks.
        IEnumerable<int> First(int[] kind) => deck.Where(kind.Contains).Take(1);
    }
}
