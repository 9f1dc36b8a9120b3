/*
 * Rewrites one label in each update with the state of the input filter and the hand, as lines
 * yielded by Describe. While there is no filter or no hand, the last text stays.
 */
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// Writes down what the battle's hand holds and waits for, and who is under the pointer.
public sealed class UITest_GameplayInputFilter : Component
{
    // Piece of the template
    public Label text = null!;

    protected override void OnUpdate()
    {
        if (InputFilter.Existing is { GameplayCardDeck: { } hand } filter) text.Text = string.Join('\n', Describe(filter, hand));
    }

    private static IEnumerable<string> Describe(InputFilter filter, GameplayCardDeck hand)
    {
        yield return $"Snapshot status = {filter.HaveSnapshot}";
        yield return $"Curent frame ID = {SnapShotDataReceiver.Instance.Latest?.FrameId}";
        // This line is left out unless the pointer is on a unit that has both an entity UID and a
        // card's data.
        if (GameArea.GetClickedObject() is { Entity: { hasEntityUID: true } unit, CardConfig: { } who })
            yield return $"Pointer: {who.Name} {unit.entityUID.entityUID}, {unit.characterState.value}, {unit.health.value:P0}";
        yield return $"Card deck {string.Join(' ', hand.Deck.CardList)} {hand.Deck.HeroId}";
        // Slots are printed from 1, but the hand is asked by index from 0: "Slot1" is index 0.
        for (var i = 0; i < hand.normalCardSlot.Count; i++)
        {
            var card = hand.normalCardSlot[i].cardConfigDataOnSlot is { } row ? $" card ID = {row.Id}" : "null data";
            yield return $"Slot{i + 1}{card} timing = {hand.GetShowTiming(i)} indexer = {hand.GetCardIndex(i)}";
        }
    }
}
