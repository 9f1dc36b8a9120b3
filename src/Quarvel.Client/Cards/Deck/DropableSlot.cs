using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A place for one card.
public sealed class DropableSlot : Component
{
    private const float Roomy = 1.1f, LeanSeconds = 0.12f;

    public CardSlotType cardSlotType;
    public int slotIndex;
    public CardBed? bed;
    public DragableCard card = null!;

    internal CardSlot Content => new(cardSlotType, card.CardId, slotIndex);

    /// Another card is held over it. Whoever would have to go says so.
    public void Welcome(bool isWelcome, bool mustGo)
    {
        if (bed is not null) bed.IsLit = isWelcome;
        if (card.tile is { } tile) tile.IsLeaving = isWelcome && mustGo;
        Tweens.Kill(card);
        card.Transform.LocalScale = new(isWelcome ? Roomy : 1);
    }

    /// Away from a card that is held beside it.
    public void Lean(float angle) => card.Transform.RotateTo(new Vector3(0, 0, angle), LeanSeconds).For(card);
}
