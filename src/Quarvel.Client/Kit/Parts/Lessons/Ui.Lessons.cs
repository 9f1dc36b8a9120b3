/*
 * Builds the helpers of a lesson as extension methods: cover, glove and trail are hung on a
 * screen, while a bubble takes a place, a size and the speaker's mouth, which its Make turns into
 * a tip.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// A cover with a hole, hidden until it is shown around something.
    public static Nightfall Nightfall(this SceneObject screen) => screen.With(SceneObject.Rect("Nightfall")).Add<Nightfall>().Make();

    /// Hidden until it points at something.
    public static Glove Glove(this SceneObject screen)
    {
        var glove = screen.With(SceneObject.Rect("Glove"));
        glove.RectTransform.Sized(0, 0);
        return glove.Add<Glove>().Make();
    }

    public static Trail Trail(this SceneObject screen)
    {
        var trail = screen.With(SceneObject.Rect("Trail"));
        trail.RectTransform.Sized(0, 0);
        // Starts inactive; Trail.Show sets the ends and switches it on.
        trail.SetActive(false);
        return trail.Add<Trail>();
    }

    public static SpeechBubble Bubble(this SceneObject parent, string name, float x, float y, float width, float height, Vector2 mouth, float textSize = 29) =>
        parent.Part(name, x, y, width, height).Add<SpeechBubble>().Make(mouth, textSize);
}
