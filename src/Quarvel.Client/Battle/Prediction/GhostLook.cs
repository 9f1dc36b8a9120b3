namespace Quarvel.Client;

/// <summary>Figures that only show where somebody will stand.</summary>
internal static class GhostLook
{
    public static void LookLikeGhost(this CharacterMediator figure, Color tint)
    {
        foreach (var part in figure.Owner.GetAllInChildren<ITinted>()) part.Color = tint;
    }

    public static void LeaveGhost(this CharacterMediator figure)
    {
        foreach (var part in figure.Owner.GetAllInChildren<ITinted>()) part.Color = Color.White;
        Pool.Recycle(figure.Owner);
    }
}
