namespace Quarvel.Engine;

/// What an object asks of the layout that it lies in; without a wish it keeps its size.
public sealed class LayoutElement : Component
{
    public float? PreferredWidth { get; set; }
    public float? PreferredHeight { get; set; }

    /// Its share of the room that is left over.
    public float FlexibleWidth { get; set; }

    public float FlexibleHeight { get; set; }
}
