namespace Quarvel.Engine;

/// Makes its object as high as the text or the layout on it wants to be.
public sealed class ContentFitter : Layout
{
    public override void Arrange()
    {
        if (Get<IHasContent>() is { } content) Resize(RectTransform, new(RectTransform.Size.X, content.ContentSize.Y));
    }
}
