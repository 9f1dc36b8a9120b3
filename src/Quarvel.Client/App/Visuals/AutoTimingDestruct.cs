namespace Quarvel.Client.App;

/// Goes back to the pool after a while.
public sealed class AutoTimingDestruct : Component
{
    public float delay = 2;
    private float countdown;

    protected override void OnEnabled() => countdown = delay;

    protected override void OnUpdate()
    {
        countdown -= Time.Delta;
        if (countdown <= 0) Pool.Recycle(Owner);
    }
}
