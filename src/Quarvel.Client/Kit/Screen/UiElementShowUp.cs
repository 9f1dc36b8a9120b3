namespace Quarvel.Client.Kit;

/// <summary>Asks the screen cover to show or hide a popup. The last of a sorted list lies on top.</summary>
public sealed class UiElementShowUp(RectTransform? target, bool isShow, bool isStack, float alpha, bool allowClickUnderCover) : IComparable<UiElementShowUp>
{
    public RectTransform? targetPopupTransform { get; } = target;

    /// <summary>On, it joins the stack; off, it is the one popup outside of it.</summary>
    public bool IsStackLayer { get; } = isStack;

    public bool IsShow { get; } = isShow;
    public bool allowClick { get; } = allowClickUnderCover;

    /// <summary>How dark it gets behind it, from 0 to 255.</summary>
    public float Alpha { get; } = alpha;

    /// <summary>Lower lies higher.</summary>
    public int index { get; init; }

    public PopupPriorityEnum priority { get; init; }
    public bool hideIfNotShown { get; init; }

    public int CompareTo(UiElementShowUp? other)
    {
        if (other is null) return 1;
        return priority == other.priority ? other.index.CompareTo(index) : priority.CompareTo(other.priority);
    }
}

/// <summary>Darkens the screen without a popup.</summary>
public readonly record struct ShowCover(bool IsShow, float Alpha, bool allowClick);

/// <summary>Switches the back key on or off.</summary>
public readonly record struct OnBackButtonFunctionChanged(bool isEnable);
