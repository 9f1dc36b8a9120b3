using System.Numerics;

namespace Quarvel.Client;

/// <summary>A drop of lamp-fire on its way to a castle.</summary>
public sealed class ManaDropOnBattlefield : Component
{
    private const float Seconds = 0.7f, Height = 0.8f;

    public void Init(bool isAlly, Vector3 originPosition, Vector3 targetPosition) =>
        Transform.JumpTo(targetPosition, Height, 1, Seconds).Eased(Ease.InQuad).OnComplete(() => Pool.Recycle(Owner));

    protected override void OnDisabled() => Tweens.Kill(Transform);
}
