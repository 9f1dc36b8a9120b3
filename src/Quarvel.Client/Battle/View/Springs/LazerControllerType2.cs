using System.Numerics;

namespace Quarvel.Client.Battle;

/// <summary>A beam that thins out and is gone.</summary>
public sealed class LazerControllerType2 : Component
{
    private const float CoreWidth = 0.36f;

    // Pieces of the template
    public LineRenderer lineRenderer = null!, core = null!;
    public float originalWidth = 0.34f, targetWidth = 0.02f, scaleTime = 0.5f;

    private float timeTracking;

    public void InitFireLine(Color light, Vector3 originPos, Vector3 targetPos)
    {
        foreach (var line in (LineRenderer[])[lineRenderer, core]) line.SetPoints(new(originPos.X, originPos.Y), new(targetPos.X, targetPos.Y));
        lineRenderer.StartColor = lineRenderer.EndColor = light.Faded(0.75f);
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
        lineRenderer.StartWidth = lineRenderer.EndWidth = targetWidth + Math.Max(0, 1 - timeTracking / scaleTime) * (originalWidth - targetWidth);
        core.StartWidth = core.EndWidth = lineRenderer.StartWidth * CoreWidth;
    }
}
