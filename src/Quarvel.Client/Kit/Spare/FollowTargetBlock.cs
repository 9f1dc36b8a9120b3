/*
 * Copies a target's position plus a fixed offset onto this object, once in Init and again on each
 * update, until Clear drops the target.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// Stays beside somebody.
public sealed class FollowTargetBlock : Component
{
    private Transform? target;
    private Vector2 offsetTarget;

    public void Init(Transform target, Vector2 offset)
    {
        (this.target, offsetTarget) = (target, offset);
        Follow();
    }

    public void Clear() => (target, offsetTarget) = (null, default);

    protected override void OnUpdate() => Follow();

    private void Follow()
    {
        // With no target, or a destroyed one, the object stays where it last stood.
        if (target is { Owner.IsDestroyed: false }) Transform.Position = new(target.Position.X + offsetTarget.X, target.Position.Y + offsetTarget.Y, 0);
    }
}
