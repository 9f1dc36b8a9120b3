using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// What a paper of the valley looks like: a headline, numbered paragraphs, and a seal.
public static class Paper
{
    public const float Wide = 660, Tall = 830;

    private const int Paragraphs = 6;

    /// On a board of that size.
    public static (SetTextBlock Headline, Label[] Paragraphs, RectTransform Container) Draw(SceneObject board)
    {
        var headline = board.Text("Headline", Wide / 2, Tall - 92, 540, 56, Letters.OnSign with { Size = 40 }, Letters.Ink).Block();
        var rule = board.Part("Rule", Wide / 2, Tall - 130, 540, 3).Add<Image>();
        (rule.Color, rule.BlocksTouches) = (Letters.Faint.Faded(0.5f), false);
        var content = board.Scroll("Scroll", Wide / 2, Tall / 2 - 32, 570, Tall - 238, 30).Content!;
        // The first number stands out above its line.
        content.Owner.Get<ColumnLayout>()!.Padding = new(0, 0, 0, 10);
        board.Picture("Seal", "GUI/Kit/Seal", 590, 38);
        return (headline, [.. Enumerable.Range(1, Paragraphs).Select(number => AddParagraph(content.Owner, number))], content);
    }

    public static void Write(Label[] paragraphs, string[] keys)
    {
        for (var i = 0; i < paragraphs.Length; i++)
        {
            paragraphs[i].Owner.Parent!.SetActive(i < keys.Length);
            if (i >= keys.Length) continue;
            paragraphs[i].Style = paragraphs[i].Style with { Font = FontDatabase.ToRead };
            paragraphs[i].Text = Ui.Local(keys[i]);
        }
    }

    private static Label AddParagraph(SceneObject content, int number)
    {
        var row = content.With(SceneObject.Rect("Row"));
        row.RectTransform.Sized(560, 100);
        var line = row.Add<RowLayout>();
        (line.Spacing, line.Gather) = (20, new(0, 1));
        row.Add<ContentFitter>();
        row.Badge("Number", 0, 0, "Blue").Text = $"{number}";
        var label = row.Text("Paragraph", 0, 0, 480, 100, Letters.OnPaper with { SmallestSize = 0, LineSpacing = 1.12f, Align = TextAlign.Left, Vertical = VerticalAlign.Top }, Letters.Ink);
        label.Owner.Add<ContentFitter>();
        return label;
    }
}
