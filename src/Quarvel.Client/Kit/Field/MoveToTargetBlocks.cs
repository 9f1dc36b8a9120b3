using System.Numerics;

namespace Quarvel.Client.Kit;

/// Flies from where it is to a target and goes back to the pool there.
public abstract class MoveToTargetBlock : Component
{
    public float durationMin = 0.6f, durationMax = 0.8f, delayMin, delayMax;
    public PoolingSupportBlock? poolingSupportBlock;

    public void Move(Vector3 originPosition, Vector3 targetPosition)
    {
        var (duration, delay) = (Between(durationMin, durationMax), Between(delayMin, delayMax));
        CallAfter(delay, () => Fly(targetPosition, duration).OnComplete(() => poolingSupportBlock?.ReturnPool(0)));
    }

    protected abstract Tween Fly(Vector3 target, float duration);

    protected static float Between(float least, float most) => float.Lerp(least, most, Random.Shared.NextSingle());

    protected override void OnCreated() => poolingSupportBlock ??= Get<PoolingSupportBlock>();
    protected override void OnDisabled() => Tweens.Kill(Transform);
}

/// In one or several leaps.
public sealed class MoveToTargetWithParabolPath : MoveToTargetBlock
{
    public float jumpPowerMin = 0.6f, jumpPowerMax = 1;
    public int jumpNum = 1;

    protected override Tween Fly(Vector3 target, float duration) => Transform.JumpTo(target, Between(jumpPowerMin, jumpPowerMax), jumpNum, duration).Eased(Ease.InQuad);
}
