/*
 * Dresses a figure as a tinted deploy preview, and later hands it back to the pool; ResetData
 * comes first in both.
 */
namespace Quarvel.Client.Battle;

/// Figures that only show where somebody will stand.
internal static class GhostLook
{
    private const float Seconds = 1;

    public static void LookLikeGhost(this CharacterMediator figure, Color tint)
    {
        figure.ResetData();
        figure.SetToDeployVisual();
        figure.SetCharacterColor(tint, Seconds);
    }

    public static void LeaveGhost(this CharacterMediator figure)
    {
        figure.ResetData();
        Pool.Recycle(figure.Owner);
    }
}
