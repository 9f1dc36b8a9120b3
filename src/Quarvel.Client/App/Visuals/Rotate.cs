namespace Quarvel.Client.App;

/// Turns around its upright axis, as a coin on a string does.
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    protected override void OnUpdate() => Transform.AddLocalEulerAnglesY(DegreesPerSecond * Time.Delta);
}
