using System.Numerics;

namespace Quarvel.Client.Battle;

/// A ray that flares up, thins out and is gone.
public sealed class LazerParticleController : Component
{
    private const float Seconds = 0.45f, Flare = 0.12f;

    // Pieces of the template, from the widest to the brightest
    public LineRenderer[] lines = [];

    private float time;

    public void InitFireLine(Vector2 startPos, Vector2 endPos)
    {
        time = 0;
        foreach (var line in lines) line.SetPoints(startPos, endPos);
        SetWidth();
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        SetWidth();
        if (time >= Seconds) Pool.Recycle(Owner);
    }

    private void SetWidth()
    {
        var width = time < Flare ? 0.4f + 0.6f * time / Flare : Math.Max(0, 1 - (time - Flare) / (Seconds - Flare));
        foreach (var line in lines) line.WidthFactor = width;
    }
}
