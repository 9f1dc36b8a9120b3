/*
 * Builds the kit's switches, check boxes, tabs and text fields. The toggles share one scheme: a
 * back picture takes the touches, and a front picture, set as the toggle's mark, lies over it and
 * lets touches through. Tabs additionally share a group, and WhenChosen turns their changes into
 * an index.
 */
namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// A lamp that is switched on and off.
    public static Toggle Switch(this SceneObject parent, string name, float x, float y) => parent.Switched(name, "Switch", x, y, 92, 48);

    /// <summary>
    /// Needs a second picture for the checked state, named like the first with On at its end.
    /// </summary>
    public static Toggle Check(this SceneObject parent, string name, float x, float y) => parent.Switched(name, "Check", x, y, 40, 40);

    /// Paper dividers of which one stands before the others. Their group is on the object that holds them.
    public static Toggle[] Tabs(this SceneObject parent, string name, float x, float y, float width, params (string Name, string Key)[] tabs)
    {
        const float Height = 58;
        var bar = parent.Part(name, x, y, width, Height);
        // Three tabs in a width of 600 get 200 each, with centres at 100, 300 and 500; the 2 taken
        // off below leave a slit between them.
        var (group, wide) = (bar.Add<ToggleGroup>(), width / tabs.Length);
        return [.. tabs.Select((tab, i) =>
        {
            var place = bar.Part(tab.Name, (i + 0.5f) * wide, Height / 2, wide - 2, Height);
            var back = place.Face("Tab_Kraft");
            var front = place.Face("Tab_Cream");
            // Otherwise the front would catch the touches meant for the back, which is the
            // toggle's picture.
            front.BlocksTouches = false;
            // It stands before the others, so it looks a little larger.
            front.RectTransform.Stretch(-Art.Interface.KitPrints.Margin - 3, -Art.Interface.KitPrints.Margin, -Art.Interface.KitPrints.Margin - 3, -Art.Interface.KitPrints.Margin - 6);
            // Made after both faces, so that the text lies over whichever of them is seen.
            place.Text("Text", wide / 2, Height / 2 - 2, wide - 30, Height - 8, Letters.OnSign with { Size = 25 }, Letters.Ink).Says(tab.Key);
            var toggle = place.Add<Toggle>();
            (toggle.Picture, toggle.Mark, toggle.Group) = (back, front, group);
            place.Add<TabButtonFXPunch>();
            place.Add<TabButtonSound>();
            return toggle;
        })];
    }

    /// Tells which of them was chosen, counted from 0.
    public static void WhenChosen(this Toggle[] tabs, Action<int> open)
    {
        foreach (var (i, tab) in tabs.Index())
            tab.Changed += isOn =>
            {
                // A change of tab also reports the one that was switched off; passing that on
                // would open the page just left.
                if (isOn) open(i);
            };
    }

    /// A line to write on.
    /// `hint`: Key of the text that stands there until something is written.
    public static TextInput Field(this SceneObject parent, string name, float x, float y, float width, float height = 64, string hint = "")
    {
        // Piece returns the face; the place that holds it is one level up, and the input goes
        // there.
        var slip = parent.Piece(name, "Field", x, y, width, height).Owner.Parent!;
        var input = slip.Add<TextInput>();
        var window = slip.With(SceneObject.Rect("Window"));
        window.RectTransform.Stretch(18, 4, 18, 4);
        // Cuts off a text that is longer than the line, 18 before the slip's ends.
        window.Add<RectMask>();
        // The letters follow the height: 64 gives a size of 26.88.
        var style = Letters.OnSign with { Size = height * 0.42f, SmallestSize = 0, Align = TextAlign.Left };
        // The hint is made before the text, so it lies beneath it. Both use the same style and
        // stretch, so that writing starts exactly where the hint stood.
        input.Placeholder = Write("Hint", Letters.Faint).Says(hint);
        input.Label = Write("Text", Letters.Ink);
        return input;

        Label Write(string line, Color color)
        {
            var text = window.With(SceneObject.Rect(line));
            text.RectTransform.Stretch();
            var label = text.Add<Label>();
            (label.Style, label.Color) = (style, color);
            return label;
        }
    }

    /// <summary>
    /// The two pictures are found by name: "Switch" when off and "SwitchOn" when on.
    /// </summary>
    private static Toggle Switched(this SceneObject parent, string name, string piece, float x, float y, float width, float height)
    {
        var place = parent.Part(name, x, y, width, height);
        var (off, on) = (place.Face(piece), place.Face(piece + "On"));
        on.BlocksTouches = false;
        var toggle = place.Add<Toggle>();
        (toggle.Picture, toggle.Mark) = (off, on);
        place.Add<TabButtonSound>();
        return toggle;
    }
}
