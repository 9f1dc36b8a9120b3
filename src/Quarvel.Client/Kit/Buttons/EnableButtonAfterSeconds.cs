/*
 * Locks a button on each enabling and opens it once timeOut seconds of frame time have passed.
 */
namespace Quarvel.Client.Kit;

/// The button can be pressed only after a while, so that nobody presses it unread.
public sealed class EnableButtonAfterSeconds : Component
{
    public Button? button;
    public float timeOut = 0.5f;

    private float timeTracking;
    private bool startDelay;

    /// <summary>
    /// Also restarts a wait that is under way, from zero.
    /// </summary>
    public void SetDefaultValue()
    {
        (startDelay, timeTracking) = (true, 0);
        SetButtonEnable(false);
    }

    public void SetButtonEnable(bool value)
    {
        if (button is not null) button.Interactable = value;
    }

    protected override void OnEnabled()
    {
        button ??= Get<Button>();
        SetDefaultValue();
    }

    protected override void OnUpdate()
    {
        if (!startDelay) return;
        timeTracking += Time.Delta;
        if (timeTracking < timeOut) return;
        // Ends the counting, so that later updates do not override what others set on the button.
        startDelay = false;
        SetButtonEnable(true);
    }
}
