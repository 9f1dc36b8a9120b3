using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Cards;

/// A card that a finger carries to another place.
public sealed class DragableCard : BaseCardUi, IDrag
{
    private const float LiftSeconds = 0.08f, ReturnSeconds = 0.15f, Lifted = 1.07f, MostTilt = 7, Grip = 0.4f;

    /// Canvas units. Whoever lets go nearer to where he took it up has chosen nothing: the case opened below his finger.
    private const float Aimed = 40;

    private Vector2 _finger;
    private float _tilt;
    private bool _isHeld;

    public DropableSlot Slot { get; set; } = null!;

    private ChangeCardPopup Popup => GetInParents<ChangeCardPopup>()!;

    /// Here nobody counts copies.
    public override void RefreshUi() => tile?.Show(CardId, Cards.GetCardLevel(CardId));

    /// Only cards of the deck can be chosen by a tap.
    public void SelectCard()
    {
        if (Slot.cardSlotType == CardSlotType.DeckSlot) MessageBus.Publish(new OnCardSelected(CardId, Cards.GetCardConfigData(CardId), Slot.slotIndex));
    }

    /// Back into its place.
    public Tween Fly(DropableSlot to, float seconds)
    {
        Tweens.Kill(this);
        Transform.LocalScale = Vector3.One;
        Transform.LocalAngles = default;
        return Transform.MoveLocalTo(to.Transform.LocalPosition, seconds).Eased(Ease.Linear).For(this);
    }

    public void OnDragBegin(Touch touch)
    {
        if (Popup.IsSwapping) return;
        (_isHeld, _finger, _tilt) = (true, touch.World, 0);
        Owner.MoveToFront();
        if (tile is not null) tile.IsHeld = true;
        Tweens.Kill(this);
        Transform.ScaleTo(Lifted, LiftSeconds).For(this);
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_GamePlay_TouchCard);
        Hold(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (!_isHeld) return;
        _finger = touch.World;
        Hold(touch);
    }

    public void OnDragEnd(Touch touch)
    {
        if (!_isHeld) return;
        LetGo();
        var target = Target(touch);
        Popup.Hold(null, null);
        if (target is not null && target.card.CardId != CardId && !Popup.IsSwapping) MessageBus.Publish(new OnCardReplaced(Slot.Content, target.Content));
        else Fly(Slot, ReturnSeconds).Eased(Ease.OutQuad);
    }

    private DropableSlot? Target(Touch touch) => touch.Way < Aimed ? null : Popup.SlotAt(touch.World, this);

    private void Hold(Touch touch) => Popup.Hold(this, Target(touch));

    /// It lags a little behind the finger and tilts against the way.
    protected override void OnUpdate()
    {
        if (!_isHeld) return;
        var (from, to) = (Transform.Position, new Vector3(_finger + new Vector2(0, Grip), 0));
        var step = (to - from) * (1 - MathF.Exp(-Time.UnscaledDelta * 28));
        Transform.Position = from + step;
        _tilt += (Math.Clamp(step.X * 60, -MostTilt, MostTilt) - _tilt) * Math.Min(1, Time.UnscaledDelta * 12);
        Transform.LocalAngles = new(0, 0, _tilt);
    }

    protected override void OnDisabled()
    {
        LetGo();
        Tweens.Kill(this);
    }

    private void LetGo()
    {
        _isHeld = false;
        if (tile is not null) tile.IsHeld = false;
    }
}
