namespace Quarvel.Engine.Tests;

/// Takes notes instead of drawing.
internal sealed class NotingPainter : Painter
{
    public List<(Corner From, Corner To)> Quads { get; } = [];

    /// By the red of each quad, so that tests can tell them apart.
    public List<string> Notes { get; } = [];

    public override void Look(Camera camera) => Notes.Add(camera.Owner.Name);

    public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend)
    {
        Quads.Add((a, c));
        Notes.Add($"{a.Color.R:0}");
    }

    public override void Clip(Box world) { }
    public override void Unclip() { }
}

internal sealed class SilentPainter : Painter
{
    public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend) { }
    public override void Clip(Box world) { }
    public override void Unclip() { }
}
