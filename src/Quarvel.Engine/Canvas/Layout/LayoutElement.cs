namespace Quarvel.Engine;

/// <summary>What an object asks of the layout that it lies in; without a wish it keeps its size.</summary>
public sealed class LayoutElement : Component
{
    public float? PreferredWidth { get; set; }
    public float? PreferredHeight { get; set; }

    /// <summary>Its share of the room that is left over.</summary>
    public float FlexibleWidth { get; set; }

    public float FlexibleHeight { get; set; }

    /// <summary>Lies freely, as if there were no layout.</summary>
    public bool Ignored { get; set; }
}
