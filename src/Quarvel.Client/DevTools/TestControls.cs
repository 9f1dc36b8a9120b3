/*
 * Builds the labelled controls that developers' screens share: signs, drop-downs, switches and
 * number fields. Each method adds its parts to the screen it is called on and returns the control,
 * so that the caller can attach its handlers. Titles are written as they are given, without a look
 * into the game's texts.
 */
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// What only developers' screens are made of: their texts are in one language.
internal static class TestControls
{
    private static readonly TextStyle Small = Letters.OnSign with { Size = 22 };

    public static Button Named(this Button sign, string text)
    {
        sign.Caption().Set(text);
        return sign;
    }

    public static DropDown Choice(this SceneObject screen, string title, float y, Color? ink = null)
    {
        screen.ChoiceTitle(title, y, ink);
        // The title also names the row, so it should be used once per screen if the row is looked
        // up by name.
        var box = screen.Row(title, 470, y, 380, 62);
        var choice = box.Add<DropDown>();
        choice.Caption = box.Text("Caption", 190, 33, 340, 50, Small, Letters.Ink);
        var list = choice.List = box.Panel("List", 190, -210, 400, 440);
        // The list scrolls within its panel. BuildRow is handed over as a method, to make rows
        // from, and isn't called here.
        var rows = list.Scroll("Rows", 200, 220, 350, 390, 0);
        (choice.Rows, choice.Row) = (rows.Content!.Owner, BuildRow);
        list.SetActive(false);
        return choice;
    }

    /// <summary>
    /// The ink also picks the style: without one the title is lettered for lying over the street,
    /// with one for paper.
    /// </summary>
    public static void ChoiceTitle(this SceneObject screen, string title, float y, Color? ink = null) =>
        screen.Text(title + "Title", 140, y, 220, 50, (ink is null ? HudParts.OverStreet : Letters.OnPaper) with { Size = 24, Align = TextAlign.Right }, ink).Text = title;

    public static Toggle TitledSwitch(this SceneObject screen, string title, float x, float y)
    {
        screen.Text(title + "Title", x + 165, y, 220, 50, Letters.OnPaper with { Size = 22, Align = TextAlign.Left }, Letters.Ink).Text = title;
        // The switch's name loses its spaces: `Bad line` becomes `Badline`.
        return screen.Switch(title.Replace(" ", ""), x, y);
    }

    /// For digits only. What is typed takes the place of what stood there.
    public static TextInput Number(this SceneObject screen, string name, float x, float y, float width, float height)
    {
        var field = screen.Field(name, x, y, width, height);
        (field.Accepts, field.BeginsAnew) = (char.IsAsciiDigit, true);
        // Left empty, it has its last number again.
        var last = "";
        // Remembers the last text that wasn't empty: after 12 is typed and wiped out, ending
        // brings 12 back. If no number ever came through Changed, the field stays empty.
        field.Changed += text => last = text == "" ? last : text;
        field.Ended += text =>
        {
            if (text == "") field.Text = last;
        };
        return field;
    }

    private static SceneObject BuildRow()
    {
        var row = SceneObject.Rect("Row");
        row.RectTransform.Sized(350, 52);
        // The row has only text and no picture, so the button gets an area to be touched.
        row.TouchArea();
        row.Add<Button>();
        row.Text("Text", 175, 26, 330, 50, Small, Letters.Ink);
        return row;
    }
}
