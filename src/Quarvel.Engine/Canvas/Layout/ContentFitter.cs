namespace Quarvel.Engine;

/// Makes its object as large as the text or the layout on it wants to be.
public sealed class ContentFitter : Layout
{
    public bool Width { get; set; }
    public bool Height { get; set; } = true;

    public override void Arrange()
    {
        if (Get<IHasContent>() is not { } content) return;
        var (now, wanted) = (RectTransform.Size, content.ContentSize);
        Resize(RectTransform, new(Width ? wanted.X : now.X, Height ? wanted.Y : now.Y));
    }
}
