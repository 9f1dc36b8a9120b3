namespace Quarvel.Client.Kit;

/// Asks the screen cover to show or hide a popup. The last of a sorted list lies on top.
public sealed class UiElementShowUp(RectTransform? target, bool isShow, bool isStack, float alpha, bool allowClickUnderCover) : IComparable<UiElementShowUp>
{
    public RectTransform? targetPopupTransform { get; } = target;

    /// On, it joins the stack; off, it is the one popup outside of it.
    public bool IsStackLayer { get; } = isStack;

    public bool IsShow { get; } = isShow;
    public bool allowClick { get; } = allowClickUnderCover;

    /// How dark it gets behind it, from 0 to 255.
    public float Alpha { get; } = alpha;

    /// Lower lies higher.
    public int index { get; init; }

    /// Only for what opens by itself: what somebody asks for now, `None`, lies above all of it.
    public PopupPriorityEnum priority { get; init; }

    public bool hideIfNotShown { get; init; }

    internal BasePopup? Popup => targetPopupTransform!.Owner.Get<BasePopup>();
    internal bool WantsCover => Alpha > 0 || !allowClick;

    private int Rank => priority == PopupPriorityEnum.None ? int.MaxValue : (int)priority;

    public int CompareTo(UiElementShowUp? other)
    {
        if (other is null) return 1;
        return priority == other.priority ? other.index.CompareTo(index) : Rank.CompareTo(other.Rank);
    }
}

/// Darkens the screen without a popup.
public readonly record struct ShowCover(bool IsShow, float Alpha, bool allowClick);

/// Switches the back key on or off.
public readonly record struct OnBackButtonFunctionChanged(bool isEnable);
