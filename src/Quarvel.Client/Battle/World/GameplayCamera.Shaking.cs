/*
 * Shakes the camera when a ShakeCameraEvent arrives, and listens only while enabled.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

public sealed partial class GameplayCamera
{
    private readonly Bag _shakes = new();

    protected override void OnEnabled() => MessageBus.Subscribe<ShakeCameraEvent>(Shake).AddTo(_shakes);
    protected override void OnDisabled() => _shakes.Clear();

    private void Shake(ShakeCameraEvent shake)
    {
        var preset = shake.shakePreset;
        Transform.ShakePosition(preset.duration, preset.strength, preset.vibrato, preset.randomness, preset.fadeOut).OnComplete(() =>
        {
            // Checked when the shake ends, not when it begins: if the state has left Playing by
            // then, no reset happens here.
            if (shake.resetPosition && GameplayCacheData.Now.gameState == GameState.Playing) Transform.LocalPosition = default;
        });
    }
}
