using System.Numerics;
using BenchmarkDotNet.Attributes;
using Quarvel.Art.Interface;
using Quarvel.Engine;

/// What a full screen of 250 pictures and 250 texts costs a frame, before the graphics device has its turn.
[MemoryDiagnoser]
public class CanvasBenchmarks
{
    private readonly Nowhere painter = new();
    private SceneObject screen = null!;
    private int frame;

    [GlobalSetup]
    public void FillTheScreen()
    {
        GameLoop.Reset();
        GameLoop.Draw = () => DrawOrder.Draw(painter);
        Font.Default = new(() => FontFiles.Inter("Bold"));
        screen = SceneObject.Rect("Canvas");
        screen.Add<Canvas>().Camera = SceneObject.Create("Camera").Add<Camera>();
        screen.Enter();
        var grid = screen.With(SceneObject.Rect("Grid"));
        grid.RectTransform.Stretch();
        grid.Add<GridLayout>().CellSize = new(70, 50);
        var sprite = new Sprite(new Texture(64, 64, new byte[64 * 64 * 4])) with { Border = new(8) };
        for (var i = 0; i < 250; i++)
        {
            var tile = grid.With(SceneObject.Rect("Tile"));
            tile.Add<Image>().Sprite = sprite;
            var text = tile.With(SceneObject.Rect("Text"));
            text.RectTransform.Stretch();
            text.Add<Label>().Text = $"Tile {i}";
        }
        for (var i = 0; i < 5; i++) GameLoop.Frame(0.016f);
    }

    [Benchmark]
    public void Resting() => GameLoop.Frame(0.016f);

    [Benchmark]
    public void AllMoving()
    {
        screen.Children[0].RectTransform.AnchoredPosition = new(frame++ % 2, 0);
        GameLoop.Frame(0.016f);
    }

    [Benchmark]
    public void OneSwitched()
    {
        screen.Children[0].Children[7].SetActive(frame++ % 2 == 0);
        GameLoop.Frame(0.016f);
    }

    private sealed class Nowhere : Painter
    {
        private Vector2 last;

        public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend) => last += a.At;
        public override void Clip(Box world) { }
        public override void Unclip() { }
    }
}
