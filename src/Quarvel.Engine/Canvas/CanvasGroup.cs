namespace Quarvel.Engine;

/// <summary>Fades and locks all that lies below it.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Off, touches go through everything below to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Off, buttons and other controls below are locked.</summary>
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
