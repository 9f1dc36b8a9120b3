using System.Numerics;

namespace Quarvel.Engine;

/// Makes presses, clicks and drags out of the movements of one finger.
internal sealed class TouchEvents
{
    /// Canvas units that a finger may tremble before a press becomes a drag.
    private const float DragBegins = 12;

    private readonly List<SceneObject> _entered = [];
    private readonly List<SceneObject> _chain = [];
    private SceneObject? _touched, _pressed, _clickable, _dragged;
    private bool _isCarried;

    public void Run(Touch touch)
    {
        Look(touch);
        if (touch.Phase == TouchPhase.Began) Press(touch);
        else
        {
            if (touch.IsUsed) Unpress(touch);
            if (_dragged is null) TryDrag(touch);
        }
        if (_dragged is not null && (touch.Step != default || touch.Phase == TouchPhase.Ended)) _dragged.TellOwn<IDrag, Touch>((d, t) => d.OnDrag(t), touch);
        if (touch.Phase == TouchPhase.Ended) Release(touch);
    }

    private void Look(Touch touch)
    {
        var hit = Picking.At(touch.Position, _isCarried ? _dragged : null);
        touch.Over = hit?.Object;
        touch.IsOverUi = hit is { IsUi: true } || _dragged is { Transform: RectTransform };
        if (touch.Phase == TouchPhase.Began)
        {
            touch.Camera = hit?.Camera ?? Picking.MainCamera;
            for (var at = touch.Over.Bearer<IDrag>(); at is not null; at = at.Parent.Bearer<IDrag>()) at.TellOwn<IDrag, Touch>((d, t) => d.OnTouched(t), touch);
        }
        // A finger that moves a list or is used up presses nothing, but a carried thing is held over others.
        Hover(touch, _dragged is null ? touch.IsUsed ? null : touch.Over : _isCarried ? touch.Over : null);
    }

    private void Hover(Touch touch, SceneObject? over)
    {
        _chain.Clear();
        for (var at = over; at is not null; at = at.Parent) _chain.Add(at);
        for (var i = _entered.Count - 1; i >= 0; i--)
        {
            var left = _entered[i];
            if (_chain.Contains(left)) continue;
            _entered.RemoveAt(i);
            left.TellOwn<IPointerHover, Touch>((h, t) => h.OnPointerExit(t), touch);
        }
        foreach (var entered in _chain.ToArray())
        {
            if (_entered.Contains(entered)) continue;
            _entered.Add(entered);
            entered.TellOwn<IPointerHover, Touch>((h, t) => h.OnPointerEnter(t), touch);
        }
    }

    private void Press(Touch touch)
    {
        var over = touch.Over;
        (_touched, _dragged, _isCarried) = (over, null, false);
        if (touch.IsUsed) return;
        _clickable = over.Bearer<IPointerClick>();
        _pressed = over.Tell<IPointerPress, Touch>((p, t) => p.OnPointerDown(t), touch);
    }

    private void TryDrag(Touch touch)
    {
        if (touch.Lifted is { } lifted)
        {
            if (lifted.Exists()) BeginDrag(touch, lifted, Taker(lifted, default));
            return;
        }
        var way = (touch.Position - touch.Origin) * Canvas.Reference;
        if (way.Length() < DragBegins) return;
        for (var at = _touched.OrNull(); at is not null && _dragged is null; at = at.Parent) BeginDrag(touch, at, Taker(at, way));
    }

    private void BeginDrag(Touch touch, SceneObject thing, IDrag? taker)
    {
        if (taker is null) return;
        (_dragged, _isCarried, touch.Dragged) = (thing, taker.IsCarried, thing);
        Unpress(touch);
        thing.TellOwn<IDrag, Touch>((d, t) => d.OnDragBegin(t), touch);
        Look(touch);
    }

    private static IDrag? Taker(SceneObject at, Vector2 way)
    {
        foreach (var component in at.Components)
            if (component is IDrag drag && component.IsRunning && (way == default || drag.Follows(way))) return drag;
        return null;
    }

    private void Release(Touch touch)
    {
        var (clickable, dragged) = (_clickable, _dragged);
        Unpress(touch);
        (_touched, _dragged, _isCarried) = (null, null, false);
        if (clickable is not null && !touch.IsUsed && touch.Over.Bearer<IPointerClick>() == clickable) clickable.TellOwn<IPointerClick, Touch>((c, t) => c.OnPointerClick(t), touch);
        if (dragged is not null)
        {
            touch.Over.Tell<IDrop, Touch>((d, t) => d.OnDrop(t), touch);
            dragged.TellOwn<IDrag, Touch>((d, t) => d.OnDragEnd(t), touch);
        }
        Hover(touch, null);
    }

    /// It springs back, and there will be no click.
    private void Unpress(Touch touch)
    {
        var pressed = _pressed;
        (_pressed, _clickable) = (null, null);
        pressed.TellOwn<IPointerPress, Touch>((p, t) => p.OnPointerUp(t), touch);
    }
}
