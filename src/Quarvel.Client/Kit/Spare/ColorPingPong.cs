namespace Quarvel.Client.Kit;

/// A text whose colour goes to and fro.
public sealed class ColorPingPong : Component
{
    public Color originColor = Color.White, targetColor = Color.Hex("#FFB12E");
    public float timeInterval = 1;
    public WorldLabel? text;
    public Label? textUi;

    /// Up to the length and back again.
    public static float PingPong(double time, float length) => length <= 0 ? 0 : length - MathF.Abs((float)(time % (2 * length)) - length);

    protected override void OnUpdate()
    {
        var color = Color.Lerp(originColor, targetColor, Math.Min(1, PingPong(Time.Now, timeInterval)));
        if (text is not null) text.Color = color;
        if (textUi is not null) textUi.Color = color;
    }
}
