/*
 * Tests whether two shapes overlap, given their centres. World positions are first turned into a
 * space where an ellipse is a circle, so that one radius is enough; callers already in that space
 * enter at the second method. The pair of shape types picks the test, and a pair without one, such
 * as two rectangles, never collides.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public static class CollideTool
{
    public static bool CheckCollide_WorldCoordinate(Vector2 centerPos1, Shape shape1, Vector2 centerPos2, Shape shape2) =>
        CheckCollider_CircleCoordinate(centerPos1.Vector2InCirSystem(), shape1, centerPos2.Vector2InCirSystem(), shape2);

    public static bool CheckCollider_CircleCoordinate(Vector2 centerPos1, Shape shape1, Vector2 centerPos2, Shape shape2) =>
        (shape1, shape2) switch
        {
            (ElipseShape one, ElipseShape other) => CheckElipseCollideElipse(centerPos1, one, centerPos2, other),
            (ElipseShape elipse, RectShape rect) => CheckElipseCollideRect(centerPos1, elipse, centerPos2, rect),
            (RectShape rect, ElipseShape elipse) => CheckElipseCollideRect(centerPos2, elipse, centerPos1, rect),
            _ => false,
        };

    public static bool CheckElipseCollideElipse(Vector2 elipsePos1, ElipseShape elipse1, Vector2 elipsePos2, ElipseShape elipse2)
    {
        // Compared as squares, which spares the root. Touching counts: radii 1 and 2 collide at
        // distance 3.
        var reach = elipse1.radius + elipse2.radius;
        return Vector2.DistanceSquared(elipsePos1, elipsePos2) <= reach * reach;
    }

    /// Generous at the corners.
    public static bool CheckElipseCollideRect(Vector2 elipsePos, ElipseShape elipse, Vector2 rectCentPos, RectShape rect) =>
        MathF.Abs(elipsePos.X - rectCentPos.X) < elipse.radius + rect.halfWidthX
        && MathF.Abs(elipsePos.Y - rectCentPos.Y) <= elipse.radius + rect.halfHeightY * BattleConfigs.Ellipse2CirScaleValue;
}
