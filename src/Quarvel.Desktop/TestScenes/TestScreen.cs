using Quarvel.Client.Kit;
using Quarvel.Engine;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Desktop.TestScenes;

/// What test scenes stand on.
internal static class TestScreen
{
    /// Fills the window. It sleeps until it enters the game with all that lies on it.
    public static SceneObject Canvas(string sky = "#000000")
    {
        var canvas = SceneObject.Rect("Canvas");
        var camera = canvas.Add<Canvas>().Camera = SceneObject.Create("Camera").Add<Camera>();
        camera.Background = Color.Hex(sky);
        return canvas;
    }

    /// As large as screens are made, whatever the window's size.
    public static SceneObject Screen(this SceneObject canvas)
    {
        var screen = canvas.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        return screen;
    }

    /// Signs that do something, three in a row.
    public static void Menu(this SceneObject screen, float top, params ReadOnlySpan<(string Name, Action Press)> signs)
    {
        for (var i = 0; i < signs.Length; i++)
            screen.Sign(signs[i].Name, Meaning.Neutral, 126 + i % 3 * 234, top - i / 3 * 90, 222).Set(signs[i].Name).Clicked += signs[i].Press;
    }

    public static Button Set(this Button sign, string text)
    {
        sign.Caption().Set(text);
        return sign;
    }
}
