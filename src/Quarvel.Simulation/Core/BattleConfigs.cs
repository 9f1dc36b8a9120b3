using System.Numerics;

namespace Quarvel.Simulation;

/// The battlefield's fixed sizes and the clock.
public static class BattleConfigs
{
    /// The field is seen at a slant: ranges are circles in circle space and flattened by this on the field.
    public const float Cir2EllipseScaleValue = 0.92f;
    public const float Ellipse2CirScaleValue = 1 / Cir2EllipseScaleValue;

    /// Friends and casual players fight with everything at this level.
    public const int FullLevel = 9;

    public const int SERVER_FPS = 5;
    public const float FRAME_DELTATIME = 1f / SERVER_FPS;
    public const int MAX_GAME_FRAME = SERVER_FPS * 360;

    public const float CASTLE_POS_Y = -3.8f;
    public const float CASTLE_POS_Y_CLASSIC = -4.05f;

    public const float OFFSET_X = 3f;
    public const float OFFSET_Y = 4.7f;
    public const float reverseWidth = 1 / (2 * OFFSET_X);
    public const float reverseHeight = 1 / (2 * OFFSET_Y);

    /// Seconds that a unit waits between two path searches.
    public const float delayFindPath = 2f;

    /// From this weight on nothing pushes a unit.
    public const int maxWeight = 9999;
    public const int attackBonusWeight = 20;

    public const float rawMapCellLen = 0.32f;
    public const int rawMapWidth = 19;
    public const int rawMapHeight = 29;

    /// A unit with a smaller share of its hit points counts as dead.
    public const float minHpPercent = 1f / 256;

    public static readonly Vector2 MapCenterPoint = Vector2.Zero;

    /// From the simulation's position to the client's scene position.
    public static readonly Vector2 LocalCenter = new(0, 0.7f);
}
