using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// A bar flashes when something about its unit changed.
public sealed class HealthbarFXScaler : Component
{
    private const float Seconds = 0.75f;

    public AutoDisableBlock flash = null!;

    public void Init() => flash.Init(Seconds);

    protected override void OnDisabled() => flash.Show(false);
}
