namespace Quarvel.Engine.Tests;

/// A painter that only counts and remembers.
internal sealed class Notebook : Painter
{
    public int Quads { get; private set; }
    public int Clips { get; private set; }
    public int OpenClips { get; private set; }

    /// Around the last thing drawn.
    public Box Last { get; private set; }

    /// The pictures of this drawing in their order, with their opacity; null for plain colour.
    public List<(Texture? Texture, float Alpha)> Drawn { get; } = [];

    public override void Look(Camera camera)
    {
        (Quads, Clips) = (0, 0);
        Drawn.Clear();
    }

    public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend = Blend.Normal)
    {
        Quads++;
        Drawn.Add((texture, a.Color.A));
        Last = new(a.At, c.At - a.At);
    }

    public override void Clip(Box world)
    {
        Clips++;
        OpenClips++;
    }

    public override void Unclip() => OpenClips--;
}
