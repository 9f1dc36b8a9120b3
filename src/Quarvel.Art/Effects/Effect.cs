using Quarvel.Art.Film;
using Quarvel.Art.Interface;
using Quarvel.Art.Light;
using Quarvel.Art.Shapes;
using SkiaSharp;

namespace Quarvel.Art.Effects;

/// A short film of something that flies, bursts or glows; time runs from 0 to 1 through it.
public sealed record Effect(int Frames, float Seconds, bool Loops, Func<float, float, Picture> Draw)
{
    private static readonly View Air = new(0, 20);

    /// Something with a body, anchored at its origin.
    public static Effect Solid(int frames, float seconds, Func<float, Model> model, bool loops = false) =>
        new(frames, seconds, loops, (time, scale) => new Scene(Air).Add(model(time)).Undyed(scale));

    /// Something that does not change; the game moves and turns it.
    public static Effect Solid(Func<Model> model) => Solid(1, 1, _ => model(), true);

    /// Light, smoke or marks on the ground, anchored in the middle of the canvas.
    /// `sharp`: Soft things need fewer pixels.
    public static Effect Painted(int frames, float seconds, float wide, float tall, Action<SKCanvas, float> paint, bool loops = false, float sharp = 0.6f) => new(frames, seconds, loops, (time, scale) =>
    {
        var picture = Sketch.Draw(wide, tall, scale * sharp, canvas =>
        {
            canvas.Translate(wide / 2, tall / 2);
            paint(canvas, time);
        }, 0);
        return picture with { AnchorX = picture.Width / 2f, AnchorY = picture.Height / 2f };
    });

    internal Clip Shoot(Reel reel, float scale) =>
        new(reel.Add(Enumerable.Range(0, Frames).Select(i => Draw(Loops ? (float)i / Frames : (i + 0.5f) / Frames, scale))), Seconds, Loops);
}
