using System.Numerics;

namespace Quarvel.Engine.Tests;

/// A game without a window: a camera, a canvas on the screen and a finger.
public abstract class Stage : IDisposable
{
    protected Stage()
    {
        GameLoop.Reset();
        Camera = SceneObject.Create("Camera").Add<Camera>();
        var root = SceneObject.Rect("Canvas");
        root.Add<Canvas>().Camera = Camera;
        Root = root.Enter();
    }

    protected Camera Camera { get; }
    protected SceneObject Root { get; }

    public void Dispose() => GameLoop.Reset();

    protected static void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) GameLoop.Frame(0.02f);
    }

    /// A rectangle in canvas units around the middle of its parent.
    protected SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var made = SceneObject.Rect(name);
        made.RectTransform.Sized(width, height).AnchoredPosition = new(x, y);
        return made.Enter(parent ?? Root);
    }

    /// A point in canvas units around the middle of the screen.
    protected static void Touch(float x, float y, bool down = true, int id = 0)
    {
        Pointer.Feed(new Vector2(x, y) / Canvas.Reference + new Vector2(0.5f), down, id);
        Frames();
    }

    protected static void Click(SceneObject thing)
    {
        var place = Pointer.PlaceOf(thing);
        Pointer.Feed(place, true);
        Frames();
        Pointer.Feed(place, false);
        Frames();
    }

    protected static void Drag(Vector2 from, Vector2 to, int steps = 8)
    {
        for (var i = 0; i <= steps; i++)
        {
            var at = Vector2.Lerp(from, to, (float)i / steps);
            Touch(at.X, at.Y);
        }
        Touch(to.X, to.Y, false);
    }
}
