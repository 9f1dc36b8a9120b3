namespace Quarvel.Client.Kit;

/// Shows its object for a while; without a while, not at all.
public sealed class AutoDisableBlock : Component
{
    private float timeTracking;

    public void Init(float duration)
    {
        timeTracking = duration;
        Show(true);
    }

    public void Show(bool enable) => Owner.SetActive(enable);

    protected override void OnUpdate()
    {
        if (timeTracking > 0) timeTracking -= Time.Delta;
        if (timeTracking <= 0) Show(false);
    }
}
