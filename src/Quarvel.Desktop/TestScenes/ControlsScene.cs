/*
 * Sets out buttons, toggles, fields, a drop-down and a list of 500 entries on one canvas, with
 * sprites painted in code. OnCreated makes the font and the sprites first, because the methods
 * after it build with them, then the news label, to which the handlers write what was pressed. The
 * component is also the source of the list, which asks it for the count, the heights and the
 * cells. Box makes a bare rectangle, and Picture and Write build on it.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Engine;
using SkiaSharp;
using static Quarvel.Engine.Fill;

namespace Quarvel.Desktop.TestScenes;

/// Everything that a finger or the keyboard works: buttons, toggles, a long list, fields to write in, a drop-down.
[TestScene("controls")]
internal sealed class ControlsScene : Component, IListSource
{
    private static readonly TextStyle Dark = new() { Size = 24, SmallestSize = 12 };

    private Sprite _green = null!, _paper = null!, _bar = null!;
    private Label _news = null!;

    protected override void OnCreated()
    {
        // Has to come before the first label, and leaves a font alone that somebody has already
        // set.
        Font.Default ??= new(() => FontFiles.Inter("Bold"));
        // The border names the margins that aren't stretched, so one drawing serves a picture of
        // 84 by 70 as well as one of 330 by 70.
        _green = Draw(120, 80, new(30, 26, 30, 26), c => c.Button(new(4, 4, 116, 76), Meaning.Main));
        _paper = Draw(80, 80, new(20), c => c.Box(new(2, 2, 78, 78), 14, new(0xFFF3E6C8), new(0xFFE0CBA0)));
        _bar = Draw(40, 24, new(11, 0, 11, 0), c => c.Box(new(0, 0, 40, 24), 12, new(0xFF7BD84A), new(0xFF3F9A2A)));

        var canvas = TestScreen.Canvas("#5A7F8F").Enter();

        _news = Write(canvas, "Press, drag, write", 0, 600, 680, 50, Quarvel.Engine.Color.White);
        Pictures(canvas);
        Buttons(canvas);
        Fields(canvas);
        Lists(canvas);
    }

    public int GetNumberOfCells(RecycledList list) => 500;
    /// <summary>
    /// Each fifth entry, from 0 on, is a chapter and lower than a row. The same test picks the text
    /// in GetCellView; change both together, or heights and texts no longer match.
    /// </summary>
    public float GetCellViewSize(RecycledList list, int dataIndex) => dataIndex % 5 == 0 ? 60 : 90;

    public ListCell? GetCellView(RecycledList list, int dataIndex, int cellIndex)
    {
        // The cell may have shown another entry before, so its text is set on each call. MakeRow
        // is used when a new one is needed.
        var cell = list.GetCell(MakeRow)!;
        // Chapters count from 1: entry 10 is chapter 10 / 5 + 1 = 3.
        cell.GetInChildren<Label>()!.Text = dataIndex % 5 == 0 ? $"<color=#B03A20>Chapter {dataIndex / 5 + 1}</color>" : $"Row {dataIndex}";
        return cell;
    }

    private SceneObject MakeRow()
    {
        // Has no size or parent of its own, since the list places it; the label stretches along
        // with a margin of 10.
        var row = Picture(_paper, 0, 0, 0, 0);
        var label = Write(row, "", 0, 0, 0, 0, Quarvel.Engine.Color.Black);
        label.RectTransform.Stretch(10);
        // Reads the label at the moment of the press, so a reused row names the entry it shows
        // now.
        Press(row).Clicked += () => _news.Text = label.Text;
        return row;
    }

    private void Pictures(SceneObject canvas)
    {
        var x = -300;
        foreach (var (fill, amount, grey) in ((Fill, float, float)[])[(Whole, 1, 0), (Whole, 1, 1), (Clockwise, 0.3f, 0), (CounterClockwise, 0.7f, 0), (FromBottom, 0.6f, 0.5f)])
        {
            // x grows before it is used, so the five pictures stand at -200, -100, 0, 100 and 200.
            var image = Picture(_green, x += 100, 530, 84, 70, canvas).Get<Image>()!;
            (image.Fill, image.FillAmount, image.Grey) = (fill, amount, grey);
        }
        x = -270;
        foreach (var amount in (float[])[0.05f, 0.3f, 1])
        {
            // These stand at -135, 0 and 135. The smallest amount fills 0.05 * 120 = 6, less than
            // the border of 11 at the bar's end, which is where a stretched picture is hardest to
            // get right.
            var bar = Picture(_bar, x += 135, 470, 120, 24, canvas).Get<Image>()!;
            (bar.Fill, bar.FillAmount) = (FromLeft, amount);
        }
    }

    private void Buttons(SceneObject canvas)
    {
        var row = Box("Row", 0, 400, 680, 90, canvas);
        (row.Add<RowLayout>().Spacing, row.Get<RowLayout>()!.Gather) = (16, new(0.5f));
        foreach (var name in (string[])["Fight", "Locked", "Tab 1", "Tab 2"])
        {
            // Position 0, 0 will do, because the row's layout spreads its children.
            var made = Picture(_green, 0, 0, 150, 80, row);
            Write(made, name, 0, 0, 130, 60, Quarvel.Engine.Color.White);
            if (name.StartsWith("Tab"))
            {
                var toggle = made.Add<Toggle>();
                toggle.Mark = Picture(_bar, 0, -34, 100, 12, made).Get<Image>();
                // The first tab adds the group and the second finds it, so both share one and
                // switching one on switches the other off.
                toggle.Group = row.GetOrAdd<ToggleGroup>();
                // Set before the handler is attached, so the first state writes no news.
                toggle.IsOn = name == "Tab 1";
                toggle.Changed += on => _news.Text = $"{name} is {(on ? "on" : "off")}";
                continue;
            }
            var button = Press(made);
            (button.DisabledTint, button.Interactable) = (new(0.55f, 0.55f, 0.55f), name != "Locked");
            button.Clicked += () => _news.Text = name;
        }
    }

    private void Fields(SceneObject canvas)
    {
        foreach (var (text, multiline) in ((string, bool)[])[("A name that is longer than its field is wide", false), ("Several\nlines", true)])
        {
            var field = Picture(_paper, -170, multiline ? 195 : 300, 330, multiline ? 110 : 60, canvas);
            // The window lies 14 inside the field and masks its label, so text that is too long is
            // cut off before the paper's edge.
            var window = Box("Window", 0, 0, 0, 0, field);
            window.RectTransform.Stretch(14);
            window.Add<RectMask>();
            var label = Write(window, "", 0, 0, 0, 0, Quarvel.Engine.Color.Black);
            label.RectTransform.Stretch();
            label.Style = Dark with { Align = TextAlign.Left, Vertical = multiline ? VerticalAlign.Top : VerticalAlign.Middle, Wraps = multiline, SmallestSize = 0 };
            // The label is assigned before the text, so that the text has a place to be shown in.
            var input = field.Add<TextInput>();
            (input.IsMultiline, input.Label, input.Text) = (multiline, label, text);
        }

        var choice = Picture(_green, 170, 300, 330, 70, canvas);
        var down = choice.Add<DropDown>();
        down.Caption = Write(choice, "", 0, 0, 300, 50, Quarvel.Engine.Color.White);
        down.List = Picture(_paper, 0, -40, 330, 10, choice);
        // Hangs from its upper edge, so that it grows downwards as rows make it higher.
        down.List.RectTransform.Pivot = new(0.5f, 1);
        down.List.Add<ColumnLayout>().Padding = new(10);
        down.List.Add<ContentFitter>();
        // A canvas of its own with a higher order puts the open list above the things that are
        // added later, such as the long list below.
        var above = down.List.Add<Canvas>();
        (above.OverridesSorting, above.Order) = (true, 10);
        down.Rows = down.List;
        down.Row = () =>
        {
            var line = Picture(_paper, 0, 0, 300, 44);
            Write(line, "", 0, 0, 280, 40, Quarvel.Engine.Color.Black);
            Press(line);
            return line;
        };
        down.SetOptions(["Classic", "Fog of war", "Long castle"]);
        down.Fold();
        // Attached after the options are filled in and folded away, so that setting up writes no
        // news.
        down.Changed += to => _news.Text = down.Options[to];
    }

    private void Lists(SceneObject canvas)
    {
        var window = Picture(_paper, 0, -260, 680, 740, canvas);
        window.Add<RectMask>();
        var list = window.Add<RecycledList>();
        (list.Source, list.Spacing, list.Padding) = (this, 6, (10, 10));
        // Needs the source to be set, for it asks there how many cells there are and how high.
        list.Reload();
    }

    private static Button Press(SceneObject on)
    {
        var button = on.Add<Button>();
        button.PressedScale = 0.95f;
        return button;
    }

    private static SceneObject Picture(Sprite sprite, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var made = Box("Picture", x, y, width, height, parent);
        made.Add<Image>().Sprite = sprite;
        return made;
    }

    private static Label Write(SceneObject parent, string text, float x, float y, float width, float height, Quarvel.Engine.Color color)
    {
        var label = Box("Label", x, y, width, height, parent).Add<Label>();
        (label.Text, label.Style, label.Color) = (text, Dark, color);
        return label;
    }

    private static SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var made = SceneObject.Rect(name);
        made.RectTransform.Sized(width, height).AnchoredPosition = new(x, y);
        // Without a parent the box stays loose until somebody takes it in, as happens with the
        // rows of the lists.
        return parent?.With(made) ?? made;
    }

    /// <summary>
    /// Paints at double density: the canvas is scaled by 2, so the painter works in plain units,
    /// while a sprite of 120 by 80 gets 240 by 160 pixels.
    /// </summary>
    private static Sprite Draw(int width, int height, Vector4 border, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width * 2, height * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(2);
        paint(canvas);
        canvas.Flush();
        // Bytes hands out a copy of the pixels, so the texture doesn't depend on the bitmap that
        // is disposed of here.
        return new Sprite(new Texture(bitmap.Width, bitmap.Height, bitmap.Bytes)) with { Border = border };
    }
}
