namespace Quarvel.Engine;

/// Stays a fixed number of orders before or behind another renderer.
[Runs(100)]
public sealed class SmartSortingLayerDepend : Component
{
    public int Offset { get; set; }
    public Renderer? MainRenderer { get; set; }
    public Renderer? TargetRenderer { get; set; }

    protected override void OnCreated() => MainRenderer ??= Get<Renderer>();

    protected override void OnLateUpdate() => SetSortingDepend();

    public void SetSortingDepend()
    {
        if (MainRenderer is { } own && TargetRenderer.OrNull() is { } target) own.Order = target.Order + Offset;
    }
}
