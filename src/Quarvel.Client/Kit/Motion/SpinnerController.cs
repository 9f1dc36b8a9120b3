namespace Quarvel.Client.Kit;

/// Turns on its own. After a push it has another speed for a while and then falls back to its usual one.
public sealed class SpinnerController : Component
{
    private const float defaultSpeed = 15;
    private const int defaultDirection = 1;

    private float speed = defaultSpeed, rotateDuration, rotateDurationTracking, rotateValue;
    private int direction = defaultDirection;
    private Tween? tween;

    /// Speeds are degrees in a second; direction: 1, or -1 for clockwise.
    public void SelfRotateWithIncrement(float duration, float originSpeed, float targetSpeed, int direction)
    {
        tween?.Kill();
        (this.direction, rotateDuration, rotateDurationTracking) = (direction, duration, 0);
        tween = Tweens.Value(originSpeed, targetSpeed, duration, value => speed = value).Eased(Ease.Linear).For(this);
    }

    public void SetDefaultData()
    {
        tween?.Kill();
        (speed, direction, rotateDuration) = (defaultSpeed, defaultDirection, 0);
    }

    protected override void OnUpdate()
    {
        if (rotateDuration > 0 && (rotateDurationTracking += Time.Delta) >= rotateDuration) SetDefaultData();
        rotateValue = (rotateValue + Time.Delta * speed * direction) % 360;
        Transform.LocalAngles = new(0, 0, rotateValue);
    }

    protected override void OnDisabled() => SetDefaultData();
}
