namespace Quarvel.Client.Kit;

/// Turns like a clock's hand, also while the game stands still.
public sealed class Spin : Component
{
    public float rotateSpd = 180;

    protected override void OnUpdate() => Transform.Rotate(-rotateSpd * Time.UnscaledDelta);
}
