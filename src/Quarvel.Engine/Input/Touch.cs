using System.Numerics;

namespace Quarvel.Engine;

public enum TouchPhase { Began, Held, Ended }

/// A finger on the screen, or the mouse with its button down. It lives until the frame after its end.
public sealed class Touch(int id)
{
    public int Id => id;
    public TouchPhase Phase { get; internal set; }

    /// From (0, 0), the lower left corner of the game's picture, to (1, 1).
    public Vector2 Position { get; internal set; }

    /// Where it began.
    public Vector2 Origin { get; internal init; }

    /// Canvas units between here and where it began.
    public float Way => ((Position - Origin) * Canvas.Reference).Length();

    /// The way since the last frame, in world units.
    public Vector2 Step { get; internal set; }

    /// The camera that showed what it began on.
    public Camera? Camera { get; internal set; }

    public Vector2 World => Camera.Exists() ? Camera.ToWorld(Position) : default;

    /// The topmost object under it; a dragged one doesn't count.
    public SceneObject? Over { get; internal set; }

    public SceneObject? Dragged { get; internal set; }

    public bool IsOverUi { get; internal set; }

    /// Something has answered it: no click follows, though it may still drag.
    public bool IsUsed { get; private set; }

    /// What is to be dragged from now on, whether or not the finger has moved.
    internal SceneObject? Lifted { get; private set; }

    /// What it pressed springs back, and nothing is clicked.
    public void Use() => IsUsed = true;

    /// Takes that object up at once, as after a long press.
    public void Lift(SceneObject thing)
    {
        Use();
        Lifted = thing;
    }
}
