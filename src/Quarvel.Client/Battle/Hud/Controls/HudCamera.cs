namespace Quarvel.Client.Battle;

/// Sees as much as the field's camera at rest, so that cards carried over the screen stay under the finger.
public sealed class HudCamera : Component
{
    protected override void OnUpdate() => Get<Camera>()!.Size = GameplayCamera.HalfHeight;
}
