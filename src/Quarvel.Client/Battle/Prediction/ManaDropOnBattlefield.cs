using System.Numerics;

namespace Quarvel.Client;

/// <summary>A drop of lamp-fire on its way to a castle.</summary>
public sealed class ManaDropOnBattlefield : Component
{
    public MoveToTargetBlock moveToTargetBlock = null!;

    public void Init(bool isAlly, Vector3 originPosition, Vector3 targetPosition) => moveToTargetBlock.Move(originPosition, targetPosition);
}
