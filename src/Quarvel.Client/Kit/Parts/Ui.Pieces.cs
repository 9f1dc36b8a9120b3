using System.Numerics;
using Quarvel.Art.Interface;
using static System.FormattableString;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// A piece of the kit, stretched to that size; its shadow falls outside.
    public static Image Piece(this SceneObject parent, string name, string piece, float x, float y, float width, float height)
    {
        var place = parent.Part(name, x, y, width, height);
        return place.Face(piece);
    }

    /// A piece of the kit that fills an object. What lies on it comes with it.
    public static Image Face(this SceneObject thing, string piece)
    {
        var face = thing.With(SceneObject.Rect("Face"));
        face.RectTransform.Stretch(-KitPrints.Margin);
        var image = face.Add<Image>();
        (image.Sprite, image.Carries) = (Resources.Load<Sprite>("GUI/Kit/" + piece), true);
        if (image.Sprite is null) image.Alpha = 0;
        return image;
    }

    /// Paper on a wooden board. What lies on it is its child.
    public static SceneObject Panel(this SceneObject parent, string name, float x, float y, float width, float height) =>
        parent.Piece(name, Board(height), x, y, width, height).Owner.Parent!;

    internal static string Board(float height) => height < 200 ? $"Panel_{MathF.Round(height)}" : "Panel";

    /// One line of a list.
    public static SceneObject Row(this SceneObject parent, string name, float x, float y, float width, float height, bool chosen = false) =>
        parent.Piece(name, chosen ? "RowChosen" : "Row", x, y, width, height).Owner.Parent!;

    /// A plank for things to stand on; they stand at `y`.
    public static Image Shelf(this SceneObject parent, string name, float x, float y, float width)
    {
        var shelf = parent.Piece(name, "Shelf", x, y - 11, width, 46);
        shelf.BlocksTouches = false;
        return shelf;
    }

    /// A picture behind a whole screen: one of GUI/LobbyBackground, or a wall of the kit.
    public static Image Backdrop(this SceneObject screen, string path)
    {
        var wall = screen.With(SceneObject.Rect("Backdrop"));
        wall.RectTransform.Sized(Backdrops.Width, Backdrops.Height);
        var image = wall.Add<Image>();
        (image.Sprite, image.IsOpaque) = (Resources.Load<Sprite>(path), true);
        wall.MoveToBack();
        return image;
    }

    /// An icon by its name in GUI/Icons, or any picture by its path.
    public static Image Icon(this SceneObject parent, string icon, float x, float y, float size)
    {
        var picture = parent.Picture(icon.Contains('/') ? "Icon" : icon, icon.Contains('/') ? icon : "GUI/Icons/" + icon, x, y, new Vector2(size));
        picture.PreservesAspect = true;
        return picture;
    }

    /// A word on a paper slip: a price, a time, a rarity in its colour.
    public static Label Tag(this SceneObject parent, string name, float x, float y, float width, float height, string? icon = null, string tone = "Slip")
    {
        var slip = parent.Piece(name, Invariant($"Tag_{tone}_{height}"), x, y, width, height);
        slip.BlocksTouches = false;
        var (tag, left) = (slip.Owner.Parent!, height * (icon is null ? 0.44f : 1));
        if (icon is not null) tag.Icon(icon, height * 0.46f, height / 2, height * 0.96f);
        return tag.Text("Text", left + (width - left - height * 0.16f) / 2, height / 2, width - left - height * 0.16f, height, Letters.OnSign with { Size = height * 0.56f }, tone is "Slip" or "Cream" or "Gold" ? Letters.Ink : Letters.Chalk);
    }

    /// How many things wait there; it hangs at a corner.
    public static Label Badge(this SceneObject parent, string name, float x, float y, string tone = "Red")
    {
        var plate = parent.Piece(name, "Badge_" + tone, x, y, 38, 30);
        plate.BlocksTouches = false;
        return plate.Owner.Parent!.Text("Text", 19, 15, 30, 28, Letters.OnSign with { Size = 20 }, Letters.Chalk);
    }

    /// A tube that fills from the left, with what it holds written on it.
    public static CustomProgressBar Bar(this SceneObject parent, string name, float x, float y, float width, float height, string tone = "Lamp")
    {
        var progress = parent.Tube(name, x, y, width, height, tone);
        var bar = progress.Owner;
        foreach (var end in new[] { 0, width }) bar.Piece("Cap", "Cap", end, height / 2, 12, height + 7).BlocksTouches = false;
        progress.textProgress = bar.Text("Text", width / 2, height / 2 + 1, width - 30, height + 10, Letters.OverPictures with { Size = height * 0.82f, Wraps = false }, Color.White).Block();
        return progress;
    }

    /// The same without brass and numbers, for thin ones.
    public static CustomProgressBar Tube(this SceneObject parent, string name, float x, float y, float width, float height, string tone = "Lamp")
    {
        var tube = parent.Part(name, x, y, width, height);
        var empty = tube.Face(Invariant($"Bar_Empty_{height}"));
        var fill = tube.Part("Fill", 0, height / 2, width, height);
        fill.RectTransform.Pivot = new(0, 0.5f);
        var light = fill.Face(Invariant($"Bar_{tone}_{height}"));
        (empty.BlocksTouches, light.BlocksTouches) = (false, false);
        var progress = tube.Add<CustomProgressBar>();
        (progress.background, progress.fill, progress.fillImage, progress.maxFillValue) = (tube.RectTransform, fill.RectTransform, light, width);
        return progress;
    }

    /// A title on cloth that folds around the left edge of a panel; it grows with its text.
    public static SetTextBlock Ribbon(this SceneObject panel, float most, string tone = "Red")
    {
        var ribbon = panel.With(SceneObject.Rect("Ribbon"));
        ribbon.RectTransform.At(0, 1, -14, 24);
        return ribbon.Add<Ribbon>().Make(most, tone);
    }

    /// Somebody who looks over a panel's edge.
    public static Guest Guest(this SceneObject panel, string who) => panel.With(SceneObject.Rect("Guest")).Add<Guest>().Make(who);

    public static PageDots PageDots(this SceneObject parent, string name, float x, float y, float width = 300) => parent.Part(name, x, y, width, 28).Add<PageDots>();

    /// A pack on the point where it stands. Size: of most packs; giant ones are larger.
    public static PackFigure Pack(this SceneObject parent, string name, float x, float y, float size) => parent.Part(name, x, y, 0, 0).Add<PackFigure>().Make(size);

    /// Flames that chase each other while the player waits.
    public static SceneObject Spinner(this SceneObject parent, float size = 120)
    {
        var spinner = parent.With(SceneObject.Rect("Spinner"));
        spinner.RectTransform.Sized(size, size);
        spinner.Face("Spinner").BlocksTouches = false;
        spinner.Add<Spin>();
        return spinner;
    }
}
