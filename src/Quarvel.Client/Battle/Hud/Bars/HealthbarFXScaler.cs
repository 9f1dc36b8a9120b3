using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// A bar flashes from end to end when something about its unit changed.
public sealed class HealthbarFXScaler : Component
{
    private const float Seconds = 0.75f;

    /// How much longer than the bar its light is.
    private const float Rim = 0.33f;

    public AutoDisableBlock flash = null!;
    public SpriteRenderer bar = null!, light = null!;

    public void Init()
    {
        // A bar that is hidden now would flash later, when it is shown for another reason.
        if (!Owner.Active) return;
        var length = bar.Size!.Value.X;
        light.Transform.LocalPosition = new(length / 2, 0, 0);
        light.Size = new(length + Rim, light.Size!.Value.Y);
        flash.Init(Seconds);
    }

    protected override void OnDisabled() => flash.Show(false);
}
