/*
 * Moves test shots, either straight or in an arch. ProjectileViewController calls Init once and
 * then Update in each frame while activeShot is true. Each Update places and turns the shot, and
 * ends by calling OnFinish when the target is near or the time is up. OnFinish hands control back
 * to the shot, which leaves its marks and returns to the pool.
 */
using System.Numerics;
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// The way of a test shot. Unlike the missiles of a battle it has a speed, and may miss.
public abstract class BaseTrajectoryController(float originSpeed)
{
    /// Squared: near enough to hit.
    protected const float mindis = 0.04f;

    protected Vector3 originPosition, targetPosition;
    private ProjectileViewController _viewController = null!;
    private CharacterMediator _enemy = null!;

    public bool activeShot { get; private set; }

    protected float OriginSpeed => originSpeed;
    /// <summary>
    /// Takes the height Z of the shot's start, so distances are measured in one plane. That is why
    /// Init sets originPosition before it reads this.
    /// </summary>
    protected Vector3 EnemyPosition => _enemy.GetCharacterPartPos(CharacterPartType.BehitPos) with { Z = originPosition.Z };

    protected Vector3 Position { get => _viewController.Transform.Position; set => _viewController.Transform.Position = value; }

    public virtual void Init(ProjectileViewController viewController, CharacterMediator enemy)
    {
        (_viewController, _enemy, activeShot) = (viewController, enemy, true);
        originPosition = Position;
        targetPosition = EnemyPosition;
    }

    public abstract void Update(float dt);

    /// <summary>
    /// In degrees, counted from the right: a way of (0, 1) gives 90, (-1, 0) gives 180.
    /// </summary>
    protected void SetRotationFollowDirection(Vector3 way) => _viewController.Transform.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI));

    protected void OnFinish()
    {
        // Set before the shot is recycled, so that a pooled shot is no longer moved.
        activeShot = false;
        _viewController.OnProjectileHitTarget();
    }
}

/// Turns after its target, but flies no longer than the way was at first.
public sealed class StraightProjectileViewController(float originSpeed) : BaseTrajectoryController(originSpeed)
{
    private float moveTime;

    public override void Init(ProjectileViewController viewController, CharacterMediator enemy)
    {
        base.Init(viewController, enemy);
        // Six units at speed 3 give 2 seconds. The speed must be above zero.
        moveTime = Vector3.Distance(originPosition, targetPosition) / OriginSpeed;
    }

    public override void Update(float dt)
    {
        moveTime -= dt;
        targetPosition = EnemyPosition;
        // Measured from the starting point to where the target is now, not from the shot's present
        // place.
        var way = targetPosition - originPosition;
        // Normalizing a way of length zero would give NaN and lose the shot's position.
        if (way != default) Position += Vector3.Normalize(way) * (OriginSpeed * dt);
        SetRotationFollowDirection(way);
        // Running out of time ends the shot like a hit, marks included.
        if (moveTime <= 0 || Vector3.DistanceSquared(Position, targetPosition) <= mindis) OnFinish();
    }
}

/// Follows its target only over the last half unit.
public sealed class ProjectileParabolViewController(float originSpeed) : BaseTrajectoryController(originSpeed)
{
    /// <summary>
    /// Squared, as it is compared with a squared distance: 0.5 × 0.5.
    /// </summary>
    private const float zdis = 0.25f;

    private Vector3 midPoint;
    private float estimatedDuration, movingDuration;

    public override void Init(ProjectileViewController viewController, CharacterMediator enemy)
    {
        base.Init(viewController, enemy);
        (estimatedDuration, movingDuration) = (Vector3.Distance(originPosition, targetPosition) / OriginSpeed, 0);
        midPoint = (originPosition + targetPosition) / 2;
        // Lies 0.7 to 1 above the higher of both ends. The shot itself stays lower, as the curve
        // is only drawn towards this point.
        midPoint.Y = Math.Max(originPosition.Y, targetPosition.Y) + 0.7f + 0.3f * Random.Shared.NextSingle();
    }

    public override void Update(float dt)
    {
        movingDuration += dt;
        if (Vector3.DistanceSquared(Position, targetPosition) <= zdis) targetPosition = EnemyPosition;
        // A target at the very start gives a duration of 0; the shot then arrives at once instead
        // of dividing by zero.
        var progress = estimatedDuration > 0 ? Math.Min(1, movingDuration / estimatedDuration) : 1;
        // A quadratic Bézier curve by repeated blending. Halfway, the shot is at a quarter of the
        // start, half of the middle point and a quarter of the target: with both ends at height 0
        // and the middle point at 0.8, it flies at 0.4.
        var (p1, p2) = (Vector3.Lerp(originPosition, midPoint, progress), Vector3.Lerp(midPoint, targetPosition, progress));
        // The line from p1 to p2 touches the curve at the shot's place, so it gives the direction
        // of flight.
        SetRotationFollowDirection(p2 - p1);
        Position = Vector3.Lerp(p1, p2, progress);
        if (progress >= 1 || Vector3.DistanceSquared(Position, targetPosition) <= mindis) OnFinish();
    }
}
