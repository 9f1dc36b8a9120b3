namespace Quarvel.Client.Kit;

/// Hides its object some time after each appearance.
public sealed class AutoDisActivateAfterTimeBlock : Component
{
    public float delay = 1;

    protected override void OnEnabled() => CallAfter(delay, () => Owner.SetActive(false));
}
