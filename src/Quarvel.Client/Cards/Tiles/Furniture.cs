namespace Quarvel.Client.Cards;

internal static class Furniture
{
    /// Walnut wood from so far below the middle of the screen down to its lower edge.
    public static void Bench(this SceneObject screen, float below)
    {
        var bench = screen.With(SceneObject.Rect("Bench")).RectTransform;
        (bench.AnchorMin, bench.AnchorMax) = (new(0.5f, 0), new(0.5f, 0.5f));
        (bench.OffsetMin, bench.OffsetMax) = (new(-480, -10), new(480, -below));
        var wood = bench.Owner.Add<Image>();
        (wood.Sprite, wood.BlocksTouches) = (Resources.Load<Sprite>("GUI/Kit/Bench"), false);
    }
}
