using System.Numerics;

namespace Quarvel.Client.Kit;

public enum FigureAct { Stand, Run, Hit }

public static class FigureMovements
{
    /// Turns a figure outside of a battle there; it stands, runs on its place, or strikes once.
    /// `shape`: Of those who have several, "_Human".
    public static void Look(this FigureImage figure, Vector2 way, FigureAct act = FigureAct.Stand, string shape = "")
    {
        figure.FlipX = way.X < 0;
        var side = way.Y > 0 ? "Back" : way.Y < 0 ? "Front" : "Side";
        figure.Player.Play(side + (act switch { FigureAct.Run => "_Run", FigureAct.Hit => "_Attack", _ => "_Idle" }) + shape);
    }
}
