namespace Quarvel.Engine;

/// Fades and locks all that lies below it.
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// Off, touches go through everything below to what lies behind.
    public bool BlocksTouches { get; set; } = true;

    /// Off, buttons and other controls below are locked.
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var control in Owner.GetAllInChildren<Control>(true)) control.ShowState();
        }
    } = true;
}
