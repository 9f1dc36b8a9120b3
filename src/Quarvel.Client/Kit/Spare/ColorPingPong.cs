namespace Quarvel.Client.Kit;

/// A text or a picture whose colour goes to and fro.
public sealed class ColorPingPong : Component
{
    public Color originColor = Color.White, targetColor = Color.Hex("#FFB12E");
    public float timeInterval = 1;

    /// The one on its own object unless another is given.
    public ITinted? target;

    /// Up to the length and back again.
    public static float PingPong(double time, float length) => length <= 0 ? 0 : length - MathF.Abs((float)(time % (2 * length)) - length);

    protected override void OnCreated() => target ??= Get<ITinted>();

    protected override void OnUpdate() => target?.Color = Color.Lerp(originColor, targetColor, Math.Min(1, PingPong(Time.Now, timeInterval)));
}
