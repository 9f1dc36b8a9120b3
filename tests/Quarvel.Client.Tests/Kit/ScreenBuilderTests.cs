using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class ScreenBuilderTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    private sealed class Page : Component
    {
        public SetTextBlock? text { get; set; }
        public RecycledList? list { get; set; }
        public SceneObject? last { get; set; }
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1560)]
    public void The_list_gets_the_height_that_texts_and_buttons_leave(float height)
    {
        var canvas = SceneObject.Rect("Canvas");
        canvas.RectTransform.Sized(720, height);
        canvas.Add<Canvas>();
        var rows = 0;
        var page = canvas.With(Ui.Screen<Page>(top: 100, bottom: 50)
            .Body(p => p.text)
            .List(_ => new ListPlan().Rows(50, () => 100, () => SceneObject.Rect("Line").Add<Label>(), (_, i) => rows = Math.Max(rows, i + 1)), p => p.list)
            .GreenButton("TITLE_OK", _ => { }, null)
            .Done()).Get<Page>()!;
        page.list!.Ahead = 0;
        canvas.Enter();
        page.text!.Set("One line");
        _run.Frames(3);

        var (text, list) = (page.text.RectTransform.Size.Y, page.list!.RectTransform.Size.Y);
        Assert.Equal(height - 150 - Ui.MediumSign - 32 - text, list, 0.5f);
        Assert.InRange(rows, list / 50, list / 50 + 2);

        page.text.Set(string.Join(' ', Enumerable.Repeat("Many more words than there were before", 6)));
        _run.Frames(3);
        Assert.True(page.text.RectTransform.Size.Y > 3 * text);
        Assert.Equal(list + text, page.list.RectTransform.Size.Y + page.text.RectTransform.Size.Y, 0.5f);
    }

    [Fact]
    public void Parts_that_do_not_fit_can_be_scrolled()
    {
        var canvas = SceneObject.Rect("Canvas");
        canvas.RectTransform.Sized(720, 960);
        canvas.Add<Canvas>();
        var page = canvas.With(Ui.Screen<Page>().Scroll(parts => parts
            .Part(700, (_, _) => { })
            .Grid(200, 100, (_, grid) => { for (var i = 0; i < 7; i++) grid.With(SceneObject.Rect("Place")); })
            .Part(40, (p, place) => p.last = place)).Done()).Get<Page>()!;
        canvas.Enter();
        _run.Frames(3);

        // Three places in a row, so the grid has three rows.
        var view = page.last!.GetInParents<ScrollView>()!;
        Assert.Equal(700 + 16 + 324 + 16 + 40 - (960 - 48), view.Spare.Y, 0.5f);
        view.GlideTo(page.last.RectTransform, 0);
        Assert.Equal(0, view.VerticalPosition, 0.001f);
    }
}
