using System.Numerics;
using BenchmarkDotNet.Attributes;
using Quarvel.Engine;

/// What the main thread does for the pictures of a frame, without the graphics device.
/// With it: `./play --scene sprites` tells its frame rate. Budgets: docs/architecture.md.
[MemoryDiagnoser]
public class DrawingBenchmarks
{
    private readonly Corners painter = new();
    private readonly List<Transform> places = [];

    private sealed class Corners : Painter
    {
        public Vector2 Sum;

        public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend) => Sum += a.At + b.At + c.At + d.At;
        public override void Clip(Box world) { }
        public override void Unclip() { }
    }

    [Params(100, 2000)]
    public int Figures;

    [GlobalSetup]
    public void FillTheField()
    {
        GameLoop.Reset();
        places.Clear();
        SceneObject.Create("Camera").Add<Camera>();
        var frames = Enumerable.Repeat(new Sprite(new Texture(64, 64, [])), 8).ToArray();
        var sheet = new FigureSheet(frames, new Dictionary<string, FigureClip> { ["Run"] = new([0, 1, 2, 3, 4, 5, 6, 7], 0.6f, true) });
        for (var i = 0; i < Figures; i++)
        {
            var figure = SceneObject.Create("Figure").Add<FigureRenderer>();
            figure.Player.Sheet = sheet;
            figure.Player.Play("Run");
            figure.Owner.Add<SmartSortingLayer>();
            places.Add(figure.Transform);
        }
    }

    [Benchmark]
    public Vector2 FrameOfRunningFigures()
    {
        for (var i = 0; i < places.Count; i++) places[i].LocalPosition = new(i % 9 - 4, MathF.Sin(i + Time.FrameCount * 0.1f) * 6, 0);
        GameLoop.Frame(0.016f);
        DrawOrder.Draw(painter);
        return painter.Sum;
    }
}
