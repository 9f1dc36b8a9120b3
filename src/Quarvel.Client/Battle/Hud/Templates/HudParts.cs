namespace Quarvel.Client;

/// <summary>How the battle's controls are written.</summary>
internal static class HudParts
{
    public const int HudLayer = 5;

    public static readonly TextStyle OverStreet = new() { Size = 26, SmallestSize = 12, Wraps = false, Outline = 3, OutlineColor = Color.Hex("#2B1B2E") };
    public static readonly TextStyle OnSign = new() { Size = 24, SmallestSize = 12, Wraps = false };
    public static readonly Color Chalk = Color.Hex("#FFF6E2"), Ink = Color.Hex("#4A2F2C");
}
