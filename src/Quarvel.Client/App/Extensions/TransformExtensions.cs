/*
 * Gives transforms helpers for resetting, measuring distance, turning toward a point, finding
 * children, checking directions, noticing moves and starting scale tweens. Small private methods
 * do the shared arithmetic: Place chooses the local or world position, XY and XZ flatten it, and
 * IsToward is the test behind the six angle checks. The HasChanged methods read and clear one flag
 * per transform, so two callers that ask about the same transform take its moves from each other.
 */
using System.Numerics;

namespace Quarvel.Client.App;

public static partial class TransformExtensions
{
    /// <summary>
    /// Radians times this give degrees, and degrees divided by it give radians.
    /// </summary>
    private const float Degrees = 180 / MathF.PI;

    /// Null for what has no rectangle.
    public static RectTransform? RectTransform(this Component component) => component.Transform as RectTransform;

    public static T? GetComponentNoAlloc<T>(this SceneObject self) where T : class => self.Get<T>();
    public static T? GetComponentNoAlloc<T>(this Transform self) where T : class => self.Owner.Get<T>();

    public static void SetParentAndResetTransform(this RectTransform rect, Transform parent)
    {
        rect.Owner.SetParent(parent.Owner, false);
        // Scale and place are reset after the new parent is set, as they are relative to it. The
        // angles aren't reset here.
        rect.LocalScale = Vector3.One;
        rect.AnchoredPosition3D = Vector3.Zero;
    }

    public static void ResetTransform(this Transform self, bool worldSpace)
    {
        self.ResetPosition(worldSpace);
        self.ResetRotation(worldSpace);
        self.ResetLocalScale();
    }

    public static void ResetPosition(this Transform self, bool worldSpace)
    {
        if (worldSpace) self.Position = Vector3.Zero;
        else self.LocalPosition = Vector3.Zero;
    }

    public static void ResetRotation(this Transform self, bool worldSpace)
    {
        if (worldSpace) self.SetEulerAngles(0, 0, 0);
        else self.LocalAngles = Vector3.Zero;
    }

    public static void ResetLocalScale(this Transform self) => self.LocalScale = Vector3.One;

    public static Vector2 GetVector2PositionXY(this Transform self) => XY(self.Position);
    public static Vector2 GetVector2LocalPositionXY(this Transform self) => XY(self.LocalPosition);
    /// <summary>
    /// The Y of the result holds the Z of the position.
    /// </summary>
    public static Vector2 GetVector2PositionXZ(this Transform self) => XZ(self.Position);
    public static Vector2 GetVector2LocalPositionXZ(this Transform self) => XZ(self.LocalPosition);

    /// `angel`: In degrees, from the right and upwards.
    public static Vector3 GetPositionOnEdgeOfCircle(Vector3 center, float angel, float radius)
    {
        var (sin, cos) = MathF.SinCos(angel / Degrees);
        // Around (1, 1) with radius 2, 90 degrees gives about (1, 3). Z is 0 whatever the center
        // has.
        return new(center.X + cos * radius, center.Y + sin * radius, 0);
    }

    public static void LookAt2D(this Transform self, Transform target, float angle = 0) => self.LookAt2D(XY(target.Position), Vector3.UnitZ, angle);
    public static void LookAt2D(this Transform self, Transform target, Vector3 axis, float angle = 0) => self.LookAt2D(XY(target.Position), axis, angle);
    public static void LookAt2D(this Transform self, Vector2 target, float angle = 0) => self.LookAt2D(target, Vector3.UnitZ, angle);

    public static void LookAt2D(this Transform self, Vector2 target, Vector3 axis, float angle = 0)
    {
        var way = target - XY(self.Position);
        // A target up and to the right by equal amounts gives 45 degrees, and `angle` is added for
        // a picture that doesn't face right: -90 for one that faces up. The axis spreads the turn
        // over X, Y and Z, so with UnitZ the X and Y angles become 0. A target at the same place
        // counts as 0 degrees.
        var turn = axis * (MathF.Atan2(way.Y, way.X) * Degrees + angle);
        self.SetEulerAngles(turn.X, turn.Y, turn.Z);
    }

    /// The first below it with that name, each child before its own children and its next sibling.
    public static Transform? FindInChildren(this Transform self, string name)
    {
        foreach (var child in self.Owner.Children)
            if (child.Name == name) return child.Transform;
            else if (child.Transform.FindInChildren(name) is { } found) return found;
        return null;
    }

    /// <summary>
    /// Local positions compare well under the same parent; under different ones they are measured
    /// from different origins.
    /// </summary>
    public static float Distance(this Transform self, Transform other, bool localPosition = false) => Vector3.Distance(Place(self, localPosition), Place(other, localPosition));
    public static float DistanceXY(this Transform self, Transform other, bool localPosition = false) => Vector2.Distance(XY(Place(self, localPosition)), XY(Place(other, localPosition)));
    public static float DistanceXZ(this Transform self, Transform other, bool localPosition = false) => Vector2.Distance(XZ(Place(self, localPosition)), XZ(Place(other, localPosition)));

    /// <summary>
    /// `checkAngle` is the limit to either side, in degrees: 45 accepts a cone 90 wide.
    /// </summary>
    public static bool IsFrontAngle(this Transform self, Vector3 target, float checkAngle) => IsToward(self, target, Forward(self), checkAngle);
    public static bool IsBackAngle(this Transform self, Vector3 target, float checkAngle) => IsToward(self, target, -Forward(self), checkAngle);
    public static bool IsRightAngle(this Transform self, Vector3 target, float checkAngle) => IsToward(self, target, self.Right, checkAngle);
    public static bool IsLeftAngle(this Transform self, Vector3 target, float checkAngle) => IsToward(self, target, -self.Right, checkAngle);
    public static bool IsUpAngle(this Transform self, Vector3 target, float checkAngle) => IsToward(self, target, self.Up, checkAngle);
    public static bool IsDownAngle(this Transform self, Vector3 target, float checkAngle) => IsToward(self, target, -self.Up, checkAngle);

    /// Tells once of each move since the last question.
    public static void HasChanged(this Transform self, Action<Transform> changed)
    {
        if (!self.HasChanged) return;
        // Cleared before the call, so that a move made inside `changed` is still told next time.
        self.HasChanged = false;
        changed(self);
    }

    public static void HasChanged(this Transform self, Action changed) => self.HasChanged(_ => changed());

    public static void HasChangedInChildren(this Transform self, Action<Transform> changed)
    {
        self.HasChanged(changed);
        foreach (var child in self.Owner.Children) child.Transform.HasChangedInChildren(changed);
    }

    public static void HasChangedInParent(this Transform self, Action<Transform> changed)
    {
        // The transform itself comes first, then its parents up to the top.
        for (var at = self; at is not null; at = at.Parent) at.HasChanged(changed);
    }

    /// <summary>
    /// Ends at scale 1, whatever the scale was before the punch.
    /// </summary>
    public static Tween RectTranDoPunchEffect(this Transform self, Vector3 value, float duration, int vibrato, float elasticity, Ease ease) =>
        self.PunchScale(value, duration, vibrato, elasticity).Eased(ease).OnComplete(self.ResetLocalScale);

    public static Tween RectTranDoScale(this Transform self, Vector3 value, float duration, Ease ease) => self.ScaleTo(value, duration).Eased(ease);

    private static Vector2 XY(Vector3 v) => new(v.X, v.Y);
    private static Vector2 XZ(Vector3 v) => new(v.X, v.Z);
    private static Vector3 Place(Transform self, bool isLocal) => isLocal ? self.LocalPosition : self.Position;
    /// <summary>
    /// TransformNormal leaves out the position, and Normalize takes out the scale.
    /// </summary>
    private static Vector3 Forward(Transform self) => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, self.World));

    private static bool IsToward(Transform self, Vector3 target, Vector3 direction, float checkAngle)
    {
        var way = target - self.Position;
        // A target at the transform's own place counts as being in the direction asked for.
        // Rounding can take the dot product just past 1, where Acos gives NaN and the comparison
        // would be false, hence the clamp. For the direction (1, 0, 0) and a way of (1, 1, 0) the
        // angle is about 45, which passes a limit of 60 and not one of 30.
        return way == Vector3.Zero || MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(way), direction), -1, 1)) * Degrees <= checkAngle;
    }
}
