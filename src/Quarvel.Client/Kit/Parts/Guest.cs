using System.Numerics;
using Quarvel.Art.Interface;

namespace Quarvel.Client.Kit;

/// Somebody looks over the upper edge of a board to see what the player will say: the Goose with a letter, the lost Pigeon, the Fox, the Smith.
public sealed class Guest : Component
{
    private const float Cut = 20, Hidden = -150, Wait = 0.15f, RiseSeconds = 0.3f, NodEvery = 3.2f;

    private Image _picture = null!;

    internal Guest Make(string who)
    {
        Owner.MoveToBack();
        RectTransform.At(1, 1, -60).Sized(0, 0);
        _picture = Owner.With(SceneObject.Rect("Picture")).Add<Image>();
        _picture.BlocksTouches = false;
        _picture.RectTransform.At(1, 0);
        Invite(who);
        return this;
    }

    public void Invite(string who)
    {
        _picture.Sprite = Resources.Load<Sprite>("GUI/Kit/Guest_" + who);
        _picture.SetNativeSize();
    }

    protected override void OnEnabled()
    {
        var place = _picture.RectTransform;
        (place.AnchoredPosition, place.LocalAngles) = (new(0, Hidden), Vector3.Zero);
        place.MoveAnchoredTo(new(0, -Cut - KitPrints.Margin), RiseSeconds).Eased(Ease.OutBack).Delayed(Wait).InRealTime().Named(this);
        CallAfter(NodEvery, Nod);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Nod()
    {
        _picture.RectTransform.PunchAngles(new(0, 0, 5), 0.5f, 2).Named(this);
        CallAfter(NodEvery, Nod);
    }
}
