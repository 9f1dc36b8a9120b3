namespace Quarvel.Engine;

public sealed class Toggle : Control, IPointerClick
{
    private bool _isOn;

    /// <summary>Comes for on and for off, also when code sets it.</summary>
    public event Action<bool>? Changed;

    /// <summary>Seen only while it is on.</summary>
    public Graphic? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    /// <summary>Of its group only one is on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            value?.Members.Add(this);
            if (_isOn) value?.Choose(this);
        }
    }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || (!value && Group is { AllowsNone: false } group && group.Chosen == this)) return;
            Set(value);
            if (value) Group?.Choose(this);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Without telling anybody.</summary>
    public void SetQuietly(bool isOn)
    {
        Set(isOn);
        if (isOn) Group?.Choose(this, true);
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (IsOpen) IsOn = !IsOn;
    }

    protected override void OnDestroyed() => Group?.Members.Remove(this);

    internal void TurnOff(bool quietly)
    {
        Set(false);
        if (!quietly) Changed?.Invoke(false);
    }

    private void Set(bool isOn)
    {
        _isOn = isOn;
        ShowMark();
    }

    private void ShowMark()
    {
        if (Mark is not null) Mark.Alpha = _isOn ? 1 : 0;
    }
}
