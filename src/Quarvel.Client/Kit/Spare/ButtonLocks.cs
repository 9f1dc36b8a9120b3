namespace Quarvel.Client.Kit;

/// After a press the button rests for a while.
public sealed class LimitedButtonClickByTime : Component
{
    public Button? button;
    public float timeOut = 2;

    private float timeTracking;
    private bool startClick;

    public void SetDefaultValue()
    {
        (startClick, timeTracking) = (false, 0);
        SetButtonEnable(true);
    }

    public void SetButtonEnable(bool value)
    {
        if (button is not null) button.Interactable = value;
    }

    public void BindingOnClick()
    {
        if (button is not null) button.Clicked += OnClick;
    }

    public void OnClick()
    {
        (startClick, timeTracking) = (true, 0);
        SetButtonEnable(false);
    }

    protected override void OnCreated()
    {
        button ??= Get<Button>();
        BindingOnClick();
    }

    protected override void OnEnabled() => SetDefaultValue();

    protected override void OnUpdate()
    {
        if (!startClick) return;
        timeTracking += Time.Delta;
        if (timeTracking >= timeOut) SetDefaultValue();
    }
}

/// Can be pressed once, then it is gone.
public sealed class ButtonAutoDisableAfterOnClick : Component
{
    private Button? _button;

    public void DoSomething() => Owner.SetActive(false);

    protected override void OnEnabled()
    {
        _button ??= Get<Button>();
        if (_button is not null) _button.Clicked += DoSomething;
    }

    protected override void OnDisabled()
    {
        if (_button is not null) _button.Clicked -= DoSomething;
    }
}
