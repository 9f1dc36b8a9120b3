/*
 * Keeps a transform's place, angles or scale within bounds, both ends included. The methods for a
 * whole vector clamp it axis by axis and write it back; those for one axis clamp that number and
 * pass it to the matching Set method, which keeps the other two. The value is clamped once per
 * call, so a transform that moves later has to be clamped again.
 */
using System.Numerics;

namespace Quarvel.Client.App;

public static partial class TransformExtensions
{
    public static void ClampPosition(this Transform self, Vector3 min, Vector3 max) => self.Position = Vector3.Clamp(self.Position, min, max);
    /// <summary>
    /// Z gets the whole range of finite floats as its bounds and so stays as it is: (5, 5, 9)
    /// between (0, 0) and (3, 3) becomes (3, 3, 9).
    /// </summary>
    public static void ClampPosition(this Transform self, Vector2 min, Vector2 max) => self.ClampPosition(new Vector3(min, float.MinValue), new Vector3(max, float.MaxValue));
    /// <summary>
    /// Math.Clamp throws ArgumentException when min is above max, here and in the other methods for
    /// one axis; Vector3.Clamp, used for whole vectors, doesn't throw.
    /// </summary>
    public static void ClampPositionX(this Transform self, float min, float max) => self.SetPositionX(Math.Clamp(self.Position.X, min, max));
    public static void ClampPositionY(this Transform self, float min, float max) => self.SetPositionY(Math.Clamp(self.Position.Y, min, max));
    public static void ClampPositionZ(this Transform self, float min, float max) => self.SetPositionZ(Math.Clamp(self.Position.Z, min, max));

    public static void ClampLocalPosition(this Transform self, Vector3 min, Vector3 max) => self.LocalPosition = Vector3.Clamp(self.LocalPosition, min, max);
    public static void ClampLocalPosition(this Transform self, Vector2 min, Vector2 max) => self.ClampLocalPosition(new Vector3(min, float.MinValue), new Vector3(max, float.MaxValue));
    public static void ClampLocalPositionX(this Transform self, float min, float max) => self.SetLocalPositionX(Math.Clamp(self.LocalPosition.X, min, max));
    public static void ClampLocalPositionY(this Transform self, float min, float max) => self.SetLocalPositionY(Math.Clamp(self.LocalPosition.Y, min, max));
    public static void ClampLocalPositionZ(this Transform self, float min, float max) => self.SetLocalPositionZ(Math.Clamp(self.LocalPosition.Z, min, max));

    /// <summary>
    /// Angles are compared as plain numbers, with no wrap at 360: between 0 and 90, an angle of 350
    /// becomes 90, though it points the same way as -10, which would become 0.
    /// </summary>
    public static void ClampEulerAngles(this Transform self, Vector3 min, Vector3 max) => Turn(self, Vector3.Clamp(WorldAngles(self), min, max));
    public static void ClampEulerAnglesX(this Transform self, float min, float max) => self.SetEulerAnglesX(Math.Clamp(WorldAngles(self).X, min, max));
    public static void ClampEulerAnglesY(this Transform self, float min, float max) => self.SetEulerAnglesY(Math.Clamp(WorldAngles(self).Y, min, max));
    public static void ClampEulerAnglesZ(this Transform self, float min, float max) => self.SetEulerAnglesZ(Math.Clamp(WorldAngles(self).Z, min, max));

    /// <summary>
    /// Z is the one in LocalAngles here, where ClampEulerAngles takes it from Angle.
    /// </summary>
    public static void ClampLocalEulerAngles(this Transform self, Vector3 min, Vector3 max) => self.LocalAngles = Vector3.Clamp(self.LocalAngles, min, max);
    public static void ClampLocalEulerAnglesX(this Transform self, float min, float max) => self.SetLocalEulerAnglesX(Math.Clamp(self.LocalAngles.X, min, max));
    public static void ClampLocalEulerAnglesY(this Transform self, float min, float max) => self.SetLocalEulerAnglesY(Math.Clamp(self.LocalAngles.Y, min, max));
    public static void ClampLocalEulerAnglesZ(this Transform self, float min, float max) => self.SetLocalEulerAnglesZ(Math.Clamp(self.LocalAngles.Z, min, max));

    public static void ClampLocalScale(this Transform self, Vector3 min, Vector3 max) => self.LocalScale = Vector3.Clamp(self.LocalScale, min, max);
    public static void ClampLocalScaleX(this Transform self, float min, float max) => self.SetLocalScaleX(Math.Clamp(self.LocalScale.X, min, max));
    public static void ClampLocalScaleY(this Transform self, float min, float max) => self.SetLocalScaleY(Math.Clamp(self.LocalScale.Y, min, max));
    public static void ClampLocalScaleZ(this Transform self, float min, float max) => self.SetLocalScaleZ(Math.Clamp(self.LocalScale.Z, min, max));
}
