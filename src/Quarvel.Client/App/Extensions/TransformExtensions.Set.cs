/*
 * Writes new values for a transform's place, angles and scale, in world or local terms. A method
 * that leaves an axis alone takes the current vector, replaces the named parts and assigns the
 * whole vector back. WorldAngles and Turn are the pair that reads and writes world angles for the
 * whole class: the Add and Clamp methods change what WorldAngles gives and hand the result on to
 * Turn, and LookAt2D and ResetRotation reach Turn through SetEulerAngles.
 */
using System.Numerics;

namespace Quarvel.Client.App;

/// Changes one axis of a place, an angle or a size and keeps the others.
public static partial class TransformExtensions
{
    public static void SetPosition(this Transform self, float x, float y, float z) => self.Position = new(x, y, z);
    /// <summary>
    /// Z stays, where the method with three numbers replaces it.
    /// </summary>
    public static void SetPosition(this Transform self, float x, float y) => self.Position = self.Position with { X = x, Y = y };
    public static void SetPositionX(this Transform self, float x) => self.Position = self.Position with { X = x };
    public static void SetPositionY(this Transform self, float y) => self.Position = self.Position with { Y = y };
    public static void SetPositionZ(this Transform self, float z) => self.Position = self.Position with { Z = z };

    public static void SetLocalPosition(this Transform self, float x, float y, float z) => self.LocalPosition = new(x, y, z);
    public static void SetLocalPosition(this Transform self, float x, float y) => self.LocalPosition = self.LocalPosition with { X = x, Y = y };
    public static void SetLocalPositionX(this Transform self, float x) => self.LocalPosition = self.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Transform self, float y) => self.LocalPosition = self.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Transform self, float z) => self.LocalPosition = self.LocalPosition with { Z = z };

    public static void SetEulerAngles(this Transform self, float x, float y, float z) => Turn(self, new(x, y, z));
    public static void SetEulerAnglesX(this Transform self, float x) => Turn(self, WorldAngles(self) with { X = x });
    public static void SetEulerAnglesY(this Transform self, float y) => Turn(self, WorldAngles(self) with { Y = y });
    public static void SetEulerAnglesZ(this Transform self, float z) => Turn(self, WorldAngles(self) with { Z = z });

    public static void SetLocalEulerAngles(this Transform self, float x, float y, float z) => self.LocalAngles = new(x, y, z);
    public static void SetLocalEulerAnglesX(this Transform self, float x) => self.LocalAngles = self.LocalAngles with { X = x };
    public static void SetLocalEulerAnglesY(this Transform self, float y) => self.LocalAngles = self.LocalAngles with { Y = y };
    public static void SetLocalEulerAnglesZ(this Transform self, float z) => self.LocalAngles = self.LocalAngles with { Z = z };

    public static void SetLocalScale(this Transform self, float x, float y, float z) => self.LocalScale = new(x, y, z);
    public static void SetLocalScaleX(this Transform self, float x) => self.LocalScale = self.LocalScale with { X = x };
    public static void SetLocalScaleY(this Transform self, float y) => self.LocalScale = self.LocalScale with { Y = y };
    public static void SetLocalScaleZ(this Transform self, float z) => self.LocalScale = self.LocalScale with { Z = z };

    /// <summary>
    /// Z alone has a world value here, Angle. X and Y are the local ones, so in the world methods
    /// too they are relative to the parent.
    /// </summary>
    private static Vector3 WorldAngles(Transform self) => self.LocalAngles with { Z = self.Angle };

    private static void Turn(Transform self, Vector3 worldAngles)
    {
        self.LocalAngles = worldAngles;
        // Has to come after LocalAngles, whose assignment writes Z as well: the other way round,
        // the world Z would be left standing as a local one.
        self.Angle = worldAngles.Z;
    }
}
