using System.Numerics;

namespace Quarvel.Client.Battle;

/// A place in the hand.
public sealed class GameplayCardDeckSlot : Component
{
    internal const int Never = 999999999;

    private const float JumpHeight = 150, JumpSeconds = 0.25f;

    public int slotID;
    public GameplayGeneralButtonCard? buttonCardReference;

    /// Seconds since a card was played from here.
    public float timeOutTracking;

    /// From which snapshot on the next card may show itself.
    internal int showsNextFrom;

    /// What was played from here, until the server has answered.
    internal PlayedCard? played;

    public CardConfigData? cardConfigDataOnSlot { get; private set; }

    protected override void OnUpdate() => timeOutTracking += Time.Delta;

    public void SetCardRefData(CardConfigData? card, GameplayCardDeck hand)
    {
        cardConfigDataOnSlot = card;
        buttonCardReference?.InitButtonData(card, this, hand);
    }

    /// A hero stays in sight.
    public void Show(bool isEnable)
    {
        if (buttonCardReference is { type: not TroopType.Hero } button) button.Owner.SetActive(isEnable);
    }

    public void Focus(bool isFocus) => buttonCardReference?.Focus(isFocus);

    public void CardRefOnUse()
    {
        buttonCardReference?.OnUseCard();
        Focus(false);
    }

    /// The next card comes up from below the counter.
    public void JumpFromOutsideToSlotEffect()
    {
        if (buttonCardReference is not { } button) return;
        button.isClickable = false;
        button.Transform.LocalPosition -= new Vector3(0, JumpHeight, 0);
        button.Transform.MoveLocalYTo(0, JumpSeconds).Eased(Ease.OutBack).OnComplete(() => button.isClickable = true);
    }
}
