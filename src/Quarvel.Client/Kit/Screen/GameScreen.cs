using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public enum ScreenRatioType { r_169, r_189, r_34, r_199 }

/// The screen as layouts see it: in canvas units, whatever the window's pixels are.
public static class GameScreen
{
    /// How much of the height is left when a notch is tried out.
    private const float TestedHeight = 0.85f;

    public static Vector2 GetScreenSize() => Canvas.Reference;

    /// Without what a notch or rounded corners take.
    public static Vector2 GetScreenSafeSize()
    {
        var size = GetScreenSize();
        return GameSingleton.Instance.ReadWriteDataSetting.GetNotchSetting()
            ? size with { Y = MathF.Round(size.Y * TestedHeight, MidpointRounding.ToEven) }
            : size * Device.SafeArea.Size;
    }

    public static float GetScreenRatio() => GetScreenSize() is var size ? size.X / size.Y : 0;

    public static ScreenRatioType GetRatioType() => GetScreenRatio() switch
    {
        > 0.7f => ScreenRatioType.r_34,
        > 0.55f => ScreenRatioType.r_169,
        >= 0.5f => ScreenRatioType.r_189,
        _ => ScreenRatioType.r_199,
    };

    /// How far the upper edge has to move down.
    public static float GetNotchSize() => (GetScreenSize().Y - GetScreenSafeSize().Y) * 0.5f;
}
