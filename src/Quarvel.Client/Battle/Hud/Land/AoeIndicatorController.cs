namespace Quarvel.Client;

/// <summary>Marks for a moment where a blow splashed.</summary>
public sealed class AoeIndicatorController : Component
{
    private const float Seconds = 0.4f;

    private float countdown;

    protected override void OnEnabled() => countdown = Seconds;

    protected override void OnUpdate()
    {
        countdown -= Time.Delta;
        if (countdown <= 0) Pool.Recycle(Owner);
    }
}
