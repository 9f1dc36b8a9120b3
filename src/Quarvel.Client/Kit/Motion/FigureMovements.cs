using System.Numerics;

namespace Quarvel.Client.Kit;

public static class FigureMovements
{
    /// Turns a figure outside of a battle there; it stands, or runs on its place.
    public static void Look(this FigureImage figure, Vector2 way, bool runs = false)
    {
        figure.FlipX = way.X < 0;
        figure.Player.Play((way.Y > 0 ? "Back" : way.Y < 0 ? "Front" : "Side") + (runs ? "_Run" : "_Idle"));
    }
}
