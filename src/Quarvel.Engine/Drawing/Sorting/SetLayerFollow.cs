/*
 * Copies the layer of the target's object to this renderer's object in each late update, since
 * Renderer.IsSeenBy checks the owner's layer; if either renderer is missing, nothing changes.
 */
namespace Quarvel.Engine;

/// Is seen by the cameras that see another renderer.
[Runs(100)]
public sealed class SetLayerFollow : Component
{
    public Renderer? TargetRenderer { get; set; }
    public Renderer? ThisRenderer { get; set; }

    protected override void OnCreated() => ThisRenderer ??= Get<Renderer>();

    protected override void OnLateUpdate()
    {
        if (TargetRenderer.OrNull() is { } target) SetRendererLayer(target.Owner.Layer);
    }

    public void SetRendererLayer(int layerId)
    {
        if (ThisRenderer is { } renderer) renderer.Owner.Layer = layerId;
    }
}
