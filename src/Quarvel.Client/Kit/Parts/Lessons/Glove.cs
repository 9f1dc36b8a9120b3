using System.Numerics;

namespace Quarvel.Client.Kit;

/// A work glove that shows where to press, and taps there.
public sealed class Glove : Component
{
    private const float Reach = 14, Beat = 0.8f, Gap = 10;

    private RectTransform _hand = null!;

    internal Glove Make()
    {
        var hand = Owner.Picture("Hand", "GUI/Kit/Glove", 0, 0);
        // Its finger ends where the glove is.
        _hand = hand.RectTransform;
        _hand.Pivot = new(0.36f, 0.93f);
        Owner.SetActive(false);
        return this;
    }

    /// It comes from the side with the most room.
    public void PointAt(RectTransform thing)
    {
        Owner.SetActive(true);
        var (world, room) = (thing.WorldBox(), Owner.Parent!.RectTransform);
        var (from, to) = (room.ToLocal(new(world.Min, 0)), room.ToLocal(new(world.Max, 0)));
        var middle = new Vector2(from.X + to.X, from.Y + to.Y) / 2;
        var screen = room.Box;
        (Vector2 Tip, float Angle, float Free)[] sides =
        [
            (new(middle.X, from.Y - Gap), 0, from.Y - screen.Min.Y), (new(middle.X, to.Y + Gap), 180, screen.Max.Y - to.Y),
            (new(from.X - Gap, middle.Y), -90, from.X - screen.Min.X), (new(to.X + Gap, middle.Y), 90, screen.Max.X - to.X),
        ];
        var (tip, angle, _) = sides.MaxBy(side => side.Free);
        Place(tip, angle);
        Tweens.Kill(this);
        Tweens.Value(0, 1, Beat / 2, part => _hand.AnchoredPosition = new(0, -Reach * part)).For(this).Eased(Ease.InOutCubic).Looped(backAndForth: true).InRealTime();
    }

    /// Only stands there, for whoever moves it himself.
    /// `angle`: 0 for a finger that points up.
    public void Place(Vector2 tip, float angle)
    {
        Owner.SetActive(true);
        Tweens.Kill(this);
        _hand.AnchoredPosition = default;
        (RectTransform.AnchoredPosition, Transform.LocalAngles) = (tip, new(0, 0, angle));
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnDisabled() => Tweens.Kill(this);
}
