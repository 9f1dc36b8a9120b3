/*
 * Turns a call on a transform or a tinted thing into a tween. Calls that lead a value to an end go
 * through Make, which pairs a getter and a setter with the ValueKind that mixes the values in
 * between. Punches and shakes have Swings work out their turns first and then go through Swing,
 * while jumps and paths build tween classes of their own. A ValueTween reads its start in Begin,
 * not when it is made here, so a move made in between still counts.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// What can be tweened on what.
public static class TweenExtensions
{
    public static Tween MoveTo(this Transform on, Vector3 to, float seconds) => Make(on, t => t.Position, (t, v) => t.Position = v, to, seconds, ValueKinds.Vector3);
    /// <summary>
    /// Reads the whole position again at each step and replaces Y alone, so X and Z stay free for
    /// other code or another tween meanwhile. MoveTo writes all three and would overwrite this
    /// one's Y.
    /// </summary>
    public static Tween MoveYTo(this Transform on, float to, float seconds) => Make(on, t => t.Position.Y, (t, v) => t.Position = t.Position with { Y = v }, to, seconds, ValueKinds.Float);

    public static Tween MoveLocalTo(this Transform on, Vector3 to, float seconds) => Make(on, t => t.LocalPosition, (t, v) => t.LocalPosition = v, to, seconds, ValueKinds.Vector3);
    /// <summary>
    /// From X = 4 to 10 with an even ease, halfway gives 4 + (10 - 4) * 0.5 = 7.
    /// </summary>
    public static Tween MoveLocalXTo(this Transform on, float to, float seconds) => Make(on, t => t.LocalPosition.X, (t, v) => t.LocalPosition = t.LocalPosition with { X = v }, to, seconds, ValueKinds.Float);
    public static Tween MoveLocalYTo(this Transform on, float to, float seconds) => Make(on, t => t.LocalPosition.Y, (t, v) => t.LocalPosition = t.LocalPosition with { Y = v }, to, seconds, ValueKinds.Float);

    /// <summary>
    /// Leads the distance from the anchors, so the goal keeps its meaning when the parent's size
    /// changes; a goal for LocalPosition would not.
    /// </summary>
    public static Tween MoveAnchoredTo(this RectTransform on, Vector2 to, float seconds) => Make(on, t => t.AnchoredPosition, (t, v) => t.AnchoredPosition = v, to, seconds, ValueKinds.Vector2);
    public static Tween MoveAnchoredXTo(this RectTransform on, float to, float seconds) => Make(on, t => t.AnchoredPosition.X, (t, v) => t.AnchoredPosition = t.AnchoredPosition with { X = v }, to, seconds, ValueKinds.Float);
    public static Tween MoveAnchoredYTo(this RectTransform on, float to, float seconds) => Make(on, t => t.AnchoredPosition.Y, (t, v) => t.AnchoredPosition = t.AnchoredPosition with { Y = v }, to, seconds, ValueKinds.Float);

    /// Hops there in arcs of the given height, at an even pace.
    public static Tween JumpTo(this Transform on, Vector3 to, float height, int jumps, float seconds) => new JumpTween(on, false, to, height, jumps, seconds);

    /// <summary>
    /// The true passed here asks for local coordinates; JumpTo passes false.
    /// </summary>
    public static Tween JumpLocalTo(this Transform on, Vector3 to, float height, int jumps, float seconds) => new JumpTween(on, true, to, height, jumps, seconds);

    /// Straight from point to point at an even pace.
    /// `onPoint`: Hears the number of each point, from 0, when it is reached.
    public static Tween FollowPath(this Transform on, IReadOnlyList<Vector3> points, float seconds, Action<int>? onPoint = null) => new PathTween(on, false, points, seconds, onPoint);

    /// <summary>
    /// As with the jumps, only the flag differs from FollowPath; the list is handed on as it is,
    /// not copied here.
    /// </summary>
    public static Tween FollowLocalPath(this Transform on, IReadOnlyList<Vector3> points, float seconds, Action<int>? onPoint = null) => new PathTween(on, true, points, seconds, onPoint);

    /// <summary>
    /// One number for all three axes, Z too.
    /// </summary>
    public static Tween ScaleTo(this Transform on, float to, float seconds) => on.ScaleTo(new Vector3(to), seconds);
    public static Tween ScaleTo(this Transform on, Vector3 to, float seconds) => Make(on, t => t.LocalScale, (t, v) => t.LocalScale = v, to, seconds, ValueKinds.Vector3);
    public static Tween ScaleXTo(this Transform on, float to, float seconds) => Make(on, t => t.LocalScale.X, (t, v) => t.LocalScale = t.LocalScale with { X = v }, to, seconds, ValueKinds.Float);
    public static Tween ScaleYTo(this Transform on, float to, float seconds) => Make(on, t => t.LocalScale.Y, (t, v) => t.LocalScale = t.LocalScale with { Y = v }, to, seconds, ValueKinds.Float);

    /// To these local angles the short way round. For a whole turn use `Tweens.Value`.
    public static Tween RotateTo(this Transform on, Vector3 angles, float seconds) => Make(on, t => t.LocalAngles, (t, v) => t.LocalAngles = v, angles, seconds, ValueKinds.Angles);

    /// <summary>
    /// Writes alpha as well, so beside a running FadeTo the one that steps later decides the
    /// opacity.
    /// </summary>
    public static Tween ColorTo(this ITinted on, Color to, float seconds) => Make(on, t => t.Color, (t, v) => t.Color = v, to, seconds, ValueKinds.Color);
    /// <summary>
    /// Takes only alpha from the current colour and keeps the red, green and blue it finds at each
    /// step.
    /// </summary>
    public static Tween FadeTo(this ITinted on, float opacity, float seconds) => Make(on, t => t.Color.A, (t, v) => t.Color = t.Color with { A = v }, opacity, seconds, ValueKinds.Float);

    /// Throws it out by a strength and lets it swing back. A new punch ends the one before.
    /// `vibrato`: Swings a second; 0 goes out and back once.
    /// `elasticity`: How far it swings to the other side, from 0 to 1.
    public static Tween PunchScale(this Transform on, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Swing(on, t => t.LocalScale, SetScale, Swings.Punch(strength, seconds, vibrato, elasticity), seconds);

    /// <summary>
    /// The strength is in degrees, as angles here wrap at 360.
    /// </summary>
    public static Tween PunchAngles(this Transform on, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Swing(on, t => t.LocalAngles, SetAngles, Swings.Punch(strength, seconds, vibrato, elasticity), seconds);

    public static Tween PunchPosition(this Transform on, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Swing(on, t => t.LocalPosition, SetPosition, Swings.Punch(strength, seconds, vibrato, elasticity), seconds);

    /// `randomness`: 0 shakes along one line, 90 every way.
    public static Tween ShakePosition(this Transform on, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fades = true) =>
        Swing(on, t => t.LocalPosition, SetPosition, Swings.Shake(strength, seconds, vibrato, randomness, fades), seconds, fades);

    /// <summary>
    /// Shared by the punches and shakes, and free of captured state because the transform comes in
    /// as an argument.
    /// </summary>
    private static readonly Action<Transform, Vector3> SetScale = (t, v) => t.LocalScale = v, SetAngles = (t, v) => t.LocalAngles = v, SetPosition = (t, v) => t.LocalPosition = v;

    /// <summary>
    /// The transform goes in twice: as the target by which Tweens.Kill can find the tween, and as
    /// the thing that get and set work on. Only ShakePosition passes slows, from its own fades;
    /// punches keep the default.
    /// </summary>
    private static Tween Swing(Transform on, Func<Transform, Vector3> get, Action<Transform, Vector3> set, Vector3[] turns, float seconds, bool slows = true) =>
        new SwingTween<Transform>(on, on, get, set, turns, seconds, slows);

    /// <summary>
    /// Also passes the object as both target and subject. With zero seconds ValueTween doesn't
    /// divide: it places the end at once, or the start when it runs backwards.
    /// </summary>
    private static Tween Make<TOn, T>(TOn on, Func<TOn, T> get, Action<TOn, T> set, T to, float seconds, ValueKind<T> kind) =>
        new ValueTween<TOn, T>(on, on, get, set, to, seconds, kind);
}
