using System.Numerics;

namespace Quarvel.Engine;

/// A band that an object leaves behind where it went.
public sealed class TrailRenderer : Renderer
{
    /// World units between two points.
    private const float StepLength = 0.08f;

    private readonly List<(Vector2 At, float Born)> _steps = [];
    private RibbonPoint[] _ribbon = [];
    private float _now;

    /// Seconds until a piece is gone.
    public float Life { get; set; } = 0.3f;

    public float StartWidth { get; set; } = 0.2f;
    public float EndWidth { get; set; }
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.Clear;

    /// Off, it leaves nothing new, and what is there fades away.
    public bool Emits { get; set; } = true;

    public void Clear() => _steps.Clear();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        _now += Time.Delta;
        var gone = 0;
        while (gone < _steps.Count && _now - _steps[gone].Born > Life) gone++;
        _steps.RemoveRange(0, gone);
        if (Emits && (_steps.Count == 0 || Vector2.Distance(_steps[^1].At, Here) >= StepLength)) _steps.Add((Here, _now));
    }

    public override void Draw(Painter painter, Camera camera)
    {
        var count = _steps.Count;
        if (count == 0) return;
        if (_ribbon.Length <= count) _ribbon = new RibbonPoint[count * 2 + 8];
        for (var i = 0; i < count; i++) _ribbon[i] = Point(_steps[i].At, (_now - _steps[i].Born) / Life);
        if (Emits)
        {
            // Two points that all but touch would twist its tip.
            if (Vector2.Distance(_steps[^1].At, Here) < StepLength / 2 && count > 1) count--;
            _ribbon[count++] = Point(Here, 0);
        }
        Ribbon.Draw(painter, null, _ribbon.AsSpan(0, count), Blend.Normal);
    }

    private Vector2 Here => new(Transform.Position.X, Transform.Position.Y);

    private RibbonPoint Point(Vector2 at, float age) =>
        new(at, (StartWidth + (EndWidth - StartWidth) * age) / 2, Color.Lerp(StartColor, EndColor, age), age);
}
