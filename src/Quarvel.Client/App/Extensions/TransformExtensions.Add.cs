/*
 * Moves, turns and resizes a transform by an amount added to what it has now. The methods with x,
 * y and z read the whole vector, add to it and write it back; those for one axis call them with 0
 * for the other two. World angles go through WorldAngles and Turn, which the Set and Clamp methods
 * use too, while the rest work on the transform's own properties.
 */
using System.Numerics;

namespace Quarvel.Client.App;

public static partial class TransformExtensions
{
    public static void AddPosition(this Transform self, float x, float y, float z) => self.Position = self.Position + new Vector3(x, y, z);
    public static void AddPositionX(this Transform self, float x) => self.AddPosition(x, 0, 0);
    public static void AddPositionY(this Transform self, float y) => self.AddPosition(0, y, 0);
    public static void AddPositionZ(this Transform self, float z) => self.AddPosition(0, 0, z);

    public static void AddLocalPosition(this Transform self, float x, float y, float z) => self.LocalPosition = self.LocalPosition + new Vector3(x, y, z);
    public static void AddLocalPositionX(this Transform self, float x) => self.AddLocalPosition(x, 0, 0);
    public static void AddLocalPositionY(this Transform self, float y) => self.AddLocalPosition(0, y, 0);
    public static void AddLocalPositionZ(this Transform self, float z) => self.AddLocalPosition(0, 0, z);

    /// <summary>
    /// The sum starts from X and Y of LocalAngles and from Angle for Z. It isn't wrapped here: 350
    /// plus 20 goes to Turn as 370.
    /// </summary>
    public static void AddEulerAngles(this Transform self, float x, float y, float z) => Turn(self, WorldAngles(self) + new Vector3(x, y, z));
    public static void AddEulerAnglesX(this Transform self, float x) => self.AddEulerAngles(x, 0, 0);
    public static void AddEulerAnglesY(this Transform self, float y) => self.AddEulerAngles(0, y, 0);
    public static void AddEulerAnglesZ(this Transform self, float z) => self.AddEulerAngles(0, 0, z);

    public static void AddLocalEulerAngles(this Transform self, float x, float y, float z) => self.LocalAngles = self.LocalAngles + new Vector3(x, y, z);
    public static void AddLocalEulerAnglesX(this Transform self, float x) => self.AddLocalEulerAngles(x, 0, 0);
    public static void AddLocalEulerAnglesY(this Transform self, float y) => self.AddLocalEulerAngles(0, y, 0);
    public static void AddLocalEulerAnglesZ(this Transform self, float z) => self.AddLocalEulerAngles(0, 0, z);

    /// <summary>
    /// Adds and doesn't multiply: 0.5 takes a scale of 2 to 2.5, not to 1.
    /// </summary>
    public static void AddLocalScale(this Transform self, float x, float y, float z) => self.LocalScale = self.LocalScale + new Vector3(x, y, z);
    public static void AddLocalScaleX(this Transform self, float x) => self.AddLocalScale(x, 0, 0);
    public static void AddLocalScaleY(this Transform self, float y) => self.AddLocalScale(0, y, 0);
    public static void AddLocalScaleZ(this Transform self, float z) => self.AddLocalScale(0, 0, z);
}
