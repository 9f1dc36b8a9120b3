/*
 * Scores the cards in hand and then the hero, and plays the winner. The local Consider skips what
 * costs too much and keeps the leader in best and choice, which Tick hands to the context. The
 * result is Success even when nothing was played, so the tree moves on.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Plays the best card that the bot can pay, at its best place.
public class DeployNode(bool isOffensiveDeploy, IRandomService rngFast) : TreeNode
{
    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        // Rounded down: 4.9 mana pays for a card of 4, not of 5.
        var mana = (int)context.Mana;
        // A first choice must score above zero, or nothing is played.
        var best = 0f;
        (int Slot, int DeckIndex, Vector2 Place)? choice = null;

        for (var slot = 0; slot < context.numOfCardOnHand; slot++)
            if (context.codedIndexToDeckIndex.TryGetValue(context.deckDataGenerator.GetCardIndex(slot), out var deckIndex))
                Consider(slot, deckIndex, true);
        // The hero comes last and may not tie, so it needs a strictly higher priority.
        if (context.codedIndexToDeckIndex.TryGetValue(SimulatorTools.cardIndexForHero, out var heroIndex) && context.IsHeroReady)
            Consider(InputRules.HeroSlot, heroIndex, false);

        if (choice is { } chosen)
        {
            context.DeployCard(chosen.DeckIndex, chosen.Place);
            context.OnPlayed(chosen.Slot, chosen.Place);
        }
        return KestrelStatus.Success;

        void Consider(int slot, int deckIndex, bool mayTie)
        {
            if (context.deckIndexToMana[deckIndex] > mana)
                return;
            var priority = context.CalculateCardPriority(deckIndex, isOffensiveDeploy, out var place);
            // A near tie is left to a draw, which may lower best: a 0.47 can replace a 0.50.
            var isTie = mayTie && choice is not null && Math.Abs(priority - best) < 0.05f && rngFast.GetInt(0, 2) == 0;
            if (priority <= best && !isTie)
                return;
            best = priority;
            choice = (slot, deckIndex, place);
        }
    }
}
