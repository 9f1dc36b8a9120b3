/*
 * A click flips an on-off state, which the mark's alpha shows. IsOn and SetQuietly both write it
 * through Set and then have the group turn the others off; IsOn raises Changed last, SetQuietly
 * doesn't raise it. The group reaches the others through TurnOff.
 */
namespace Quarvel.Engine;

public sealed class Toggle : Control, IPointerClick
{
    private bool _isOn;

    /// Comes for on and for off, also when code sets it.
    public event Action<bool>? Changed;

    /// Seen only while it is on.
    public Graphic? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    /// Of its group only one is on.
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
            // The group's chosen toggle refuses to go off here, so clicking it again changes
            // nothing.
            if (_isOn == value || (!value && Group?.Chosen == this)) return;
            Set(value);
            if (value) Group?.Choose(this);
            Changed?.Invoke(value);
        }
    }

    /// Without telling anybody.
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

    /// <summary>
    /// Goes round the setter of IsOn, whose guard could refuse while two members are on for a
    /// moment.
    /// </summary>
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
