using System.Numerics;

namespace Quarvel.Client.Battle;

/// A beam that flares up, trembles, thins out and is gone: soft outside, white within.
public sealed class LazerControllerType2 : Component
{
    private const float Flare = 0.08f, Narrow = 0.45f;

    /// Width and light of each layer, from the heart to the outside.
    private static readonly (float Width, float Light, float White)[] Layers = [(0.3f, 1, 1), (0.6f, 0.8f, 0.7f), (1.05f, 0.5f, 0.3f), (1.7f, 0.24f, 0.1f), (2.6f, 0.16f, 0)];

    // Pieces of the template
    public LineRenderer lineRenderer = null!;
    public LineRenderer[] halos = [];
    public float originalWidth = 0.3f, targetWidth = 0.02f, scaleTime = 0.55f;

    private float timeTracking;

    public LazerControllerType2 Built()
    {
        var lines = Layers.Select((_, depth) =>
        {
            var line = Owner.With(new("Light") { Layer = Owner.Layer }).Add<LineRenderer>();
            (line.SortingLayer, line.Order) = (SortingLayer.Effects, -depth);
            return line;
        }).ToArray();
        (lineRenderer, halos) = (lines[0], lines[1..]);
        return this;
    }

    public void InitFireLine(Color light, Vector3 originPos, Vector3 targetPos)
    {
        for (var i = 0; i < Layers.Length; i++)
        {
            var (width, strong, white) = Layers[i];
            var line = i == 0 ? lineRenderer : halos[i - 1];
            line.SetPoints(originPos.AsVector2(), targetPos.AsVector2());
            (line.StartWidth, line.EndWidth) = (originalWidth * width * Narrow, originalWidth * width);
            line.StartColor = line.EndColor = Color.Lerp(light with { A = 1 }, Color.White, white).Faded(strong);
        }
        timeTracking = 0;
        SetWidth();
        Show(true);
    }

    public void Show(bool enable) => Owner.SetActive(enable);

    protected override void OnUpdate()
    {
        timeTracking += Time.Delta;
        SetWidth();
        if (timeTracking >= scaleTime) Show(false);
    }

    private void SetWidth()
    {
        var end = targetWidth / originalWidth;
        var left = 1 - Math.Clamp((timeTracking - Flare) / (scaleTime - Flare), 0, 1);
        var width = Math.Min(1, 0.3f + timeTracking / Flare) * (end + (1 - end) * left) * (1 + 0.12f * MathF.Sin(timeTracking * 90));
        lineRenderer.WidthFactor = width;
        foreach (var halo in halos) halo.WidthFactor = width;
    }
}
