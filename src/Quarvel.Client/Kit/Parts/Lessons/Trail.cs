/*
 * Runs sparks along a bent path between two points: Show sets the ends and reuses the sparks it
 * has, making only those that are missing, and OnUpdate then moves the active ones on unscaled
 * time.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Sparks that run from one place to another.
public sealed class Trail : Component
{
    private const float Size = 30, Gap = 30, GapsASecond = 3, Bend = 40;

    private readonly List<Image> _sparks = [];
    private Vector2 _from, _to;
    private float _passed;

    public void Show(Vector2 from, Vector2 to)
    {
        Owner.SetActive(true);
        (_from, _to, _passed) = (from, to, 0);
        var count = (int)(Vector2.Distance(from, to) / Gap);
        while (_sparks.Count < count)
        {
            var spark = Owner.Picture("Spark", "GUI/Kit/LampOn", 0, 0, new(Size));
            spark.BlocksTouches = false;
            _sparks.Add(spark);
        }
        for (var i = 0; i < _sparks.Count; i++) _sparks[i].Owner.SetActive(i < count);
        OnUpdate();
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnUpdate()
    {
        _passed += Time.UnscaledDelta;
        var count = _sparks.Count(spark => spark.Owner.ActiveSelf);
        var aside = new Vector2(_from.X < _to.X ? -Bend : Bend, 0);
        for (var i = 0; i < count; i++)
        {
            // Neighbours stay one gap apart and wrap at the end: with 10 sparks, a second adds 3
            // gaps, or 0.3 of the way. With a count of 0 the loop doesn't run, so nothing is
            // divided by it.
            var part = (i + _passed * GapsASecond) % count / count;
            _sparks[i].RectTransform.AnchoredPosition = Vector2.Lerp(_from, _to, part) - aside * MathF.Sin(part * MathF.PI);
            // Fades in over the first sixth of the way and out over the last, which hides the jump
            // back to the start.
            _sparks[i].Alpha = Math.Min(1, 6 * Math.Min(part, 1 - part));
        }
    }
}
