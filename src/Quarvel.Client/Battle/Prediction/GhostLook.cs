namespace Quarvel.Client;

/// <summary>Figures that only show where somebody will stand.</summary>
internal static class GhostLook
{
    public static void LookLikeGhost(this CharacterMediator figure, Color tint)
    {
        figure.SetToDeployVisual();
        figure.SetRendererColor(tint);
    }

    public static void LeaveGhost(this CharacterMediator figure)
    {
        figure.ResetData();
        Pool.Recycle(figure.Owner);
    }
}
