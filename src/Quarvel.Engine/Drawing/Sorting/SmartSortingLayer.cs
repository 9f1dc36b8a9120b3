namespace Quarvel.Engine;

/// Keeps its renderer in front of what stands higher on the screen.
public sealed class SmartSortingLayer : Component
{
    private int? _applied;

    /// The one on its own object unless another is given.
    public Renderer? MainRenderer { get; set; }

    protected override void OnCreated() => MainRenderer ??= Get<Renderer>();

    protected override void OnEnabled() => SetSortingOrder();

    protected override void OnLateUpdate() => SetSortingOrder();

    private void SetSortingOrder()
    {
        var order = Renderer.OrderAt(Transform.Position.Y);
        if (order == _applied || MainRenderer is not { } renderer) return;
        _applied = renderer.Order = order;
    }
}
