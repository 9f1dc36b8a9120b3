using System.Numerics;

namespace Quarvel.Engine;

/// <summary>Something that the player works with a finger. It shows by its picture and size whether it is pressed or locked.</summary>
public abstract class Control : Component, IPointerPress
{
    private Vector3? _restingScale;
    private bool _isPressed;

    /// <summary>Its own object's image unless another is given.</summary>
    public Image? Picture { get => field ??= Get<Image>(); set; }

    public Sprite? PressedSprite { get; set; }
    public Sprite? DisabledSprite { get; set; }

    /// <summary>How large it is while a finger holds it down.</summary>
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

    /// <summary>Neither itself nor a group above is locked.</summary>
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
        if (!IsOpen) return;
        _isPressed = true;
        if (PressedScale != 1 && _restingScale is { } resting) Transform.LocalScale = resting * PressedScale;
        ShowState();
    }

    public virtual void OnPointerUp(Touch touch) => Rise();

    protected internal virtual void ShowState()
    {
        if (Owner is null || Picture is not { } picture) return;
        var isOpen = IsOpen;
        picture.Instead = !isOpen ? DisabledSprite : _isPressed ? PressedSprite : null;
        picture.Shade = !isOpen ? DisabledTint : _isPressed ? PressedTint : Color.White;
    }

    protected override void OnEnabled()
    {
        // Later it may be in the middle of some movement.
        _restingScale ??= Transform.LocalScale;
        ShowState();
    }

    protected override void OnDisabled() => Rise();

    private void Rise()
    {
        if (!_isPressed) return;
        _isPressed = false;
        if (PressedScale != 1 && _restingScale is { } resting) Transform.LocalScale = resting;
        ShowState();
    }
}
