/*
 * Draws a beam whose caller gives both ends and the heat anew at each call; heat alone drives its
 * colour and the size of the far spark.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// A beam between a lamp and whom it burns.
public sealed class LazerController : Component
{
    private static readonly Color Cool = Color.Hex("#FFF3C2"), Hot = Color.Hex("#FF7A2E");

    // Pieces of the template
    public LineRenderer glow = null!, core = null!;
    public SceneObject originSpark = null!, targetSpark = null!;

    public void ShowFireLine(bool enable) => Owner.SetActive(enable);

    /// `heat`: From 0 to 1.
    public void InitFireLine(Vector3 originPos, Vector3 targetPos, float heat)
    {
        foreach (var line in (ReadOnlySpan<LineRenderer>)[glow, core])
        {
            line.SetPoints(originPos.AsVector2(), targetPos.AsVector2());
            // The width is about 0.3 when cold and 1.4 at full heat, and flickers by 0.08 either
            // way nearly five times a second.
            line.WidthFactor = 0.3f + 1.1f * heat + 0.08f * MathF.Sin((float)Time.Now * 30);
        }
        glow.StartColor = glow.EndColor = Color.Lerp(Cool, Hot, heat).Faded(0.55f);
        originSpark.Transform.Position = originPos;
        targetSpark.Transform.Position = targetPos;
        targetSpark.Transform.LocalScale = new(0.5f + heat);
    }
}
