using System.Numerics;

namespace Quarvel.Engine;

/// How it feels: it follows the finger at once, glides on as fast as it was pushed, and gives way at its ends.
public partial class ScrollView : IDrag, IWheel
{
    /// How much of its speed a glide loses in a second: the rest is e to the minus that.
    private const float Friction = 2;

    /// How hard the ends pull back.
    private const float Spring = 11;

    /// Of the way that remains, for the wheel and the keys.
    private const float WheelHaste = 13;

    private const float WheelStep = 120;

    /// Below it a list seems to rest: a tap is meant for what lies there.
    private const float Creeping = 60;

    /// The share of the pull that the content follows right beyond its end.
    private const float Stretch = 0.55f;

    /// A second push within this time adds to the first.
    private const double PushesAdd = 0.3;

    private readonly Speedometer _meter = new();
    private Vector2 _speed, _due, _grabbed, _start, _left, _caught;
    private double _caughtAt;
    private ScrollView? _around;

    /// A finger moves it now.
    private protected bool IsHeld { get; private set; }

    /// It moves by itself now.
    public bool IsGliding => _isLed || _speed.Length() > Creeping || _due.Length() > 4 || _glide is { IsOver: false };

    bool IDrag.IsCarried => false;

    bool IDrag.Follows(Vector2 direction) => Content is not null && (MathF.Abs(direction.X) > MathF.Abs(direction.Y) ? Horizontal : Vertical);

    /// A finger stops it, and that is all it does.
    void IDrag.OnTouched(Touch touch)
    {
        if (IsGliding) touch.Use();
        (_caught, _caughtAt) = (_speed, Time.UnscaledNow);
        Stop();
        if (Content is not null) Tweens.Kill(Content);
    }

    void IDrag.OnDragBegin(Touch touch)
    {
        if (Content is null) return;
        _grabbed = touch.World;
        Grab();
    }

    void IDrag.OnDrag(Touch touch)
    {
        if (!IsHeld) return;
        var (from, to) = (Window.ToLocal(new(_grabbed, 0)), Window.ToLocal(new(touch.World, 0)));
        Pull(new(to.X - from.X, to.Y - from.Y));
    }

    void IDrag.OnDragEnd(Touch touch) => Drop();

    void IWheel.OnWheel(float turns) => Push(turns * WheelStep);

    void IWheel.OnPage(float pages) => Push(pages * (Vertical ? Window.Size.Y : Window.Size.X) * 0.9f);

    private void Grab()
    {
        Stop();
        IsHeld = true;
        _left = Content!.AnchoredPosition;
        // Caught beyond its end, it was pulled further than it shows.
        var beyond = Beyond(Inner);
        _start = _left + beyond - Give(beyond, Pulled);
        _meter.Begin(_left);
        _around = Around(view => Along(view.Along(view.Spare)) != default);
        _around?.Grab();
    }

    /// `way`: Of the finger since it took hold.
    private void Pull(Vector2 way)
    {
        var now = Content!.AnchoredPosition;
        // Moved by somebody else in the meantime, it goes on from there.
        _start += now - _left;
        var wanted = new Box(Inner.Min + _start + Along(way) - now, Inner.Size);
        var beyond = Beyond(wanted);
        var rest = beyond;
        if (_around is not null)
        {
            var handed = _around.Along(beyond);
            rest -= handed;
            _around.Pull(-handed);
        }
        Move(wanted.Min + beyond - Give(rest, Shown) - Inner.Min);
        _left = Content.AnchoredPosition;
        _meter.Mark(_left);
    }

    private void Drop()
    {
        if (!IsHeld) return;
        IsHeld = false;
        _speed = _meter.Speed;
        if (Vector2.Dot(_speed, _caught) > 0 && Time.UnscaledNow - _caughtAt < PushesAdd) _speed += _caught;
        _caught = default;
        _around?.Drop();
        _around = null;
    }

    /// Wheel and keys: up is positive. A strip leaves them to the list that it lies in, and so does a list at its end.
    private void Push(float up)
    {
        if (Content is null || IsHeld) return;
        var way = Vertical ? new Vector2(0, -up) : new(up, 0);
        var around = !Vertical ? Around(view => view.Vertical) : CanMove(way) ? null : Around(view => view.CanMove(way));
        if (around is not null)
        {
            around.Push(up);
            return;
        }
        _glide?.Kill();
        _speed = default;
        var wanted = new Box(Inner.Min + _due + way, Inner.Size);
        _due = wanted.Min + Beyond(wanted) - Inner.Min;
    }

    /// Moves on by itself, one frame long.
    private void Roll(float seconds)
    {
        if (_due != default)
        {
            var step = _due.Length() < 0.5f ? _due : _due * (1 - MathF.Exp(-seconds * WheelHaste));
            _due -= step;
            Move(step);
            return;
        }
        var back = Beyond(Inner);
        if (back == default && _speed == default) return;
        var way = new Vector2(Roll(ref _speed.X, back.X, seconds), Roll(ref _speed.Y, back.Y, seconds));
        var beyond = back == default ? Beyond(new(Inner.Min + way, Inner.Size)) : default;
        Move(beyond == default ? way : way + beyond + Land(-beyond));
    }

    /// At its end the rest of the push goes to the list around it, or bends the end.
    private Vector2 Land(Vector2 over)
    {
        var speed = _speed;
        if (Around(view => view.CanMove(speed)) is { } around)
        {
            around._speed += around.Along(speed);
            _speed -= around.Along(speed);
            return default;
        }
        return new(Land(ref _speed.X, over.X), Land(ref _speed.Y, over.Y));
    }

    private static float Land(ref float speed, float over)
    {
        if (over == 0 || speed == 0) return 0;
        var seconds = MathF.Abs(over / speed);
        var (way, fade) = (speed * seconds, MathF.Exp(-Spring * seconds));
        speed *= (1 - Spring * seconds) * fade;
        return way * fade;
    }

    private static float Roll(ref float speed, float back, float seconds)
    {
        if (back == 0)
        {
            var left = MathF.Exp(-Friction * seconds);
            var way = speed * (1 - left) / Friction;
            speed = MathF.Abs(speed) < 6 ? 0 : speed * left;
            return way;
        }
        if (MathF.Abs(back) < 0.5f && MathF.Abs(speed) < Creeping)
        {
            speed = 0;
            return back;
        }
        // A spring that never swings back, worked out exactly for any length of frame.
        var (off, fade) = (-back, MathF.Exp(-Spring * seconds));
        var push = speed + Spring * off;
        speed = (speed - Spring * push * seconds) * fade;
        return (off + push * seconds) * fade - off;
    }

    private bool CanMove(Vector2 way) => Content is not null && Along(way) is var wanted && wanted != default
        && new Box(Inner.Min + _due + wanted, Inner.Size) is var box && (wanted + Beyond(box)).Length() > 0.5f;

    /// The nearest one further up that will do.
    private ScrollView? Around(Func<ScrollView, bool> fits)
    {
        for (var at = Owner.Parent?.GetInParents<ScrollView>(); at is not null; at = at.Owner.Parent?.GetInParents<ScrollView>())
            if (at is { IsRunning: true, Content: not null } && fits(at)) return at;
        return null;
    }

    private Vector2 Give(Vector2 beyond, Func<float, float, float> part)
    {
        var window = Window.Size;
        return new(Give(beyond.X, window.X), Give(beyond.Y, window.Y));

        float Give(float pull, float room) => room <= 0 || pull == 0 ? 0 : MathF.CopySign(part(MathF.Abs(pull), room), pull);
    }

    /// The further a finger pulls beyond an end, the less the content follows.
    private static float Shown(float pull, float room) => (1 - 1 / (pull * Stretch / room + 1)) * room;

    /// The pull that shows so much.
    private static float Pulled(float shown, float room) => (1 / (1 - Math.Min(shown / room, 0.95f)) - 1) * room / Stretch;
}
