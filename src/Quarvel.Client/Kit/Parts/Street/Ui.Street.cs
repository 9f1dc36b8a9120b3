/*
 * Builds two ways to move about the lobby: a signpost with arms as buttons, and a row of drawers
 * as toggles. Both return their controls in the order of the arguments, so a caller can match them
 * by index.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// A post with arms that point the way, each a button.
    public static Button[] Signpost(this SceneObject parent, float x, float foot, float top, params (string Name, string Icon, string Key)[] arms)
    {
        const float Step = 88, Wide = 196, Tall = 68;
        // Piece takes a centre and a size: a post from foot 100 to top 500 has its centre at 300
        // and is 400 high.
        parent.Piece("Post", "Post", x, (foot + top) / 2, 22, top - foot).BlocksTouches = false;
        parent.Piece("Knob", "Knob", x, top + 4, 28, 28).BlocksTouches = false;
        return [.. arms.Select((arm, i) =>
        {
            // The first arm hangs 60 below the top and the next ones 88 apart. Each reaches from
            // 24 left of the post's centre to 172 right of it.
            var place = parent.Part(arm.Name, x + 74, top - 60 - i * Step, Wide, Tall);
            // Nobody nails them on quite straight.
            place.Transform.LocalAngles = new Vector3(0, 0, i % 2 == 0 ? 2 : -1.5f);
            var button = place.Plate("Arm");
            place.Icon(arm.Icon, 36, Tall / 2, 52);
            place.Text("Text", 116, Tall / 2, 104, Tall - 12, Letters.OnSign with { Size = 25, Align = TextAlign.Left, Wraps = true }, Letters.Ink).Says(arm.Key);
            return button;
        })];
    }

    /// The chest of drawers along the lower edge: the open one is where the player is.
    public static Toggle[] Drawers(this SceneObject screen, params (string Name, string Icon, string Key)[] drawers)
    {
        var chest = screen.With(SceneObject.Rect("Drawers"));
        (chest.RectTransform.AnchorMin, chest.RectTransform.AnchorMax, chest.RectTransform.Pivot) = (Vector2.Zero, new(1, 0), new(0.5f, 0));
        // The anchors span the screen's width, so a width of 0 here means exactly as wide as the
        // screen.
        chest.RectTransform.SizeDelta = new(0, Drawer.Height);
        var wood = chest.With(SceneObject.Rect("Chest"));
        wood.RectTransform.Stretch(-10, -30, -10, 0);
        wood.Face("Chest");
        var row = chest.With(SceneObject.Rect("Row"));
        row.RectTransform.Sized(720, Drawer.Height);
        var group = row.Add<ToggleGroup>();
        return [.. drawers.Select((drawer, i) =>
        {
            // Position and width are provisional; the drawer's own Arrange replaces them.
            var place = row.Part(drawer.Name, 0, 0, 100, Drawer.Height);
            place.Add<Drawer>().Make(i, drawers.Length, drawer.Icon, drawer.Key);
            // The toggle is added by Make, so it can be fetched only after that call.
            var toggle = place.Get<Toggle>()!;
            toggle.Group = group;
            return toggle;
        })];
    }
}
