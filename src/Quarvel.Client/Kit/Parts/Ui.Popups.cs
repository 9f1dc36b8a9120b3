using System.Numerics;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// Begins a popup on a panel.
    /// `height`: 0 for as high as its parts need.
    public static PopupBuilder<T> Popup<T>(float width = 600, float height = 0) where T : BasePopup, new() => new(width, height);

    /// Makes a popup's panel higher or lower at its foot; its parts stay where they are below the title.
    public static void GrowPanel(this SceneObject panel, float by)
    {
        panel.RectTransform.SizeDelta += new Vector2(0, by);
        foreach (var part in panel.Children.Where(part => part.Name == "Part")) part.RectTransform.AnchoredPosition += new Vector2(0, by);
    }

    /// A tap beside the panel closes its popup, one on the panel doesn't.
    public static void ClosesOutside(this SceneObject panel, BasePopup popup)
    {
        var paper = panel.With(SceneObject.Rect("Paper"));
        paper.RectTransform.Stretch();
        paper.TouchArea();
        paper.MoveToBack();
        var around = panel.With(SceneObject.Rect("Outside"));
        around.RectTransform.Sized(2000, 3000);
        around.TouchArea();
        around.Add<Button>().Clicked += popup.OnCloseWithScreenCover;
        around.MoveToBack();
    }

    /// Begins a screen that fills the window.
    /// `top`, `bottom`: What a header and the drawers cover.
    /// `side`: Free room at both sides of the parts.
    public static ScreenBuilder<T> Screen<T>(float top = 24, float bottom = 24, float side = 24) where T : Component, new() => new(top, bottom, side);

    /// Begins a popup that fills the screen. Put a backdrop on it, and a panel in the middle for what must not touch the edges.
    public static SceneObject FullScreen<T>(out T popup) where T : BasePopup, new()
    {
        var screen = SceneObject.Rect(typeof(T).Name);
        screen.RectTransform.Stretch();
        popup = screen.Add<T>();
        return screen;
    }
}
