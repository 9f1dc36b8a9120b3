using System.Numerics;

namespace Quarvel.Engine;

/// A band through two or more points.
public sealed class LineRenderer : Renderer
{
    private RibbonPoint[] _ribbon = [];

    /// In the world, wherever its object is.
    public List<Vector2> Points { get; } = [];

    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;

    /// Of both ends, for effects that swell and thin out.
    public float WidthFactor { get; set; } = 1;

    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public Texture? Texture { get; set; }

    /// World units that one texture covers before it repeats; 0 stretches it over the whole line.
    public float TileLength { get; set; }

    /// Textures a second that flow from the first point to the last.
    public float Scroll { get; set; }

    public Blend Blend { get; set; }

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    public override void Draw(Painter painter, Camera camera)
    {
        var count = Points.Count;
        if (count < 2) return;
        if (_ribbon.Length < count) _ribbon = new RibbonPoint[count];
        var length = 0f;
        for (var i = 0; i < count; i++)
        {
            var at = Points[i];
            if (i > 0) length += Vector2.Distance(at, _ribbon[i - 1].At);
            _ribbon[i] = new(at, 0, default, length);
        }
        if (length == 0) return;
        var flow = (float)(Time.Now * Scroll % 1);
        var tiles = TileLength > 0 ? length / TileLength : 1;
        for (var i = 0; i < count; i++)
        {
            ref var point = ref _ribbon[i];
            var part = point.Along / length;
            point.Half = (StartWidth + (EndWidth - StartWidth) * part) * WidthFactor / 2;
            point.Color = Color.Lerp(StartColor, EndColor, part);
            point.Along = part * tiles - flow;
        }
        Ribbon.Draw(painter, Texture, _ribbon.AsSpan(0, count), Blend);
    }
}
