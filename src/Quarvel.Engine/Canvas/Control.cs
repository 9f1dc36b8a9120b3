using System.Numerics;

namespace Quarvel.Engine;

/// Something that the player works with a finger. It shows by its picture and size whether it is pressed or locked.
public abstract class Control : Component, IPointerPress, IPointerHover
{
    private Vector3? _restingScale;
    private bool _isHeld, _isPressed;

    /// Its own object's image unless another is given.
    public Image? Picture { get => field ??= Get<Image>(); set; }

    public Sprite? PressedSprite { get; set; }
    public Sprite? DisabledSprite { get; set; }

    /// How large it is while a finger holds it down.
    public float PressedScale { get; set; } = 1;

    public Color PressedTint { get; set; } = Color.White;
    public Color DisabledTint { get; set; } = Color.White;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    } = true;

    /// Pressing it spends something: the player must have seen it where it is.
    public bool IsDear
    {
        get;
        set
        {
            if (value && !field) ShownAt = Time.UnscaledNow;
            field = value;
        }
    }

    internal double ShownAt { get; private set; }

    /// A finger holds it down now.
    protected bool IsPressed => _isPressed;

    /// Neither itself nor a group above is locked.
    public bool IsOpen
    {
        get
        {
            if (!Interactable) return false;
            for (var at = Owner; at is not null; at = at.Parent)
                if (at.Get<CanvasGroup>() is { Interactable: false, Enabled: true }) return false;
            return true;
        }
    }

    public virtual void OnPointerDown(Touch touch)
    {
        _isHeld = IsOpen;
        Sink(_isHeld);
    }

    public virtual void OnPointerUp(Touch touch)
    {
        _isHeld = false;
        Sink(false);
    }

    /// A finger that slides off before it lifts takes the press back, and one that returns renews it.
    void IPointerHover.OnPointerEnter(Touch touch) => Sink(_isHeld);

    void IPointerHover.OnPointerExit(Touch touch) => Sink(false);

    protected internal virtual void ShowState()
    {
        if (Owner is null || Picture is not { } picture) return;
        var isOpen = IsOpen;
        picture.Instead = !isOpen ? DisabledSprite : _isPressed ? PressedSprite : null;
        picture.Shade = !isOpen ? DisabledTint : _isPressed ? PressedTint : Color.White;
    }

    /// Derived classes that override these call them too.
    protected override void OnEnabled()
    {
        // Later it may be in the middle of some movement.
        _restingScale ??= Transform.LocalScale;
        ShownAt = Time.UnscaledNow;
        ShowState();
    }

    protected override void OnDisabled()
    {
        _isHeld = false;
        Sink(false);
    }

    private void Sink(bool isPressed)
    {
        if (_isPressed == isPressed) return;
        _isPressed = isPressed;
        if (PressedScale != 1 && _restingScale is { } resting) Transform.LocalScale = isPressed ? resting * PressedScale : resting;
        ShowState();
    }
}
