using System.Numerics;

namespace Quarvel.Client.Kit;

/// Its rectangle is always as large as its text.
public sealed class SetTextBlockWithAutoScale : SetTextBlock
{
    private const float Endless = 10000;

    public Vector2 size { get; private set; }

    public override void Set(string content)
    {
        base.Set(content);
        if ((uiTextMesh ??= Get<Label>()) is { } label) RectTransform.Size = size = label.Measure(Endless);
    }
}
