using System.Numerics;

namespace Quarvel.Client.Kit;

/// A work glove that shows where to press, and taps there.
public sealed class Glove : Component
{
    private const float Reach = 14, Beat = 0.8f, Gap = 10, Breadth = 110, Lean = 0.8f;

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

    /// It comes from the side with the most room, and leans inwards where it points at something near the screen's edge.
    public void PointAt(RectTransform thing, float below = 0)
    {
        Owner.SetActive(true);
        var (world, room) = (thing.WorldBox(), Owner.Parent!.RectTransform);
        var (from, to) = (room.ToLocal(new(world.Min, 0)), room.ToLocal(new(world.Max, 0)));
        var middle = new Vector2(from.X + to.X, from.Y + to.Y) / 2;
        var screen = room.Box;
        (Vector2 Tip, Vector2 Arm, float Free)[] sides =
        [
            (new(middle.X, from.Y - Math.Max(Gap, below)), -Vector2.UnitY, from.Y - screen.Min.Y), (new(middle.X, to.Y + Gap), Vector2.UnitY, screen.Max.Y - to.Y),
            (new(from.X - Gap, middle.Y), -Vector2.UnitX, from.X - screen.Min.X), (new(to.X + Gap, middle.Y), Vector2.UnitX, screen.Max.X - to.X),
        ];
        var (tip, arm, _) = sides.MaxBy(side => side.Free);
        arm += Lean * new Vector2(Inwards(tip.X, screen.Min.X, screen.Max.X), Inwards(tip.Y, screen.Min.Y, screen.Max.Y));
        Place(tip, float.RadiansToDegrees(MathF.Atan2(arm.X, -arm.Y)));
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

    private static int Inwards(float at, float from, float to) => at - from < Breadth ? 1 : to - at < Breadth ? -1 : 0;

    public void Hide() => Owner.SetActive(false);

    protected override void OnDisabled() => Tweens.Kill(this);
}
