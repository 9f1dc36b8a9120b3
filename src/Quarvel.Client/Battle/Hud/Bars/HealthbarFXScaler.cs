namespace Quarvel.Client.Battle;

/// A bar flashes when something about its unit changed.
public sealed class HealthbarFXScaler : Component
{
    private const float Seconds = 0.75f;

    public SceneObject flash = null!;

    private float left;

    public void Init()
    {
        left = Seconds;
        flash.SetActive(true);
    }

    protected override void OnUpdate()
    {
        if (left <= 0) return;
        left -= Time.Delta;
        if (left <= 0) flash.SetActive(false);
    }

    protected override void OnDisabled()
    {
        left = 0;
        flash.SetActive(false);
    }
}
