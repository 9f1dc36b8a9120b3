using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// A drop of lamp-fire on its way to a castle.
public sealed class ManaDropOnBattlefield : Component
{
    public MoveToTargetBlock moveToTargetBlock = null!;

    public void Init(Vector3 originPosition, Vector3 targetPosition) => moveToTargetBlock.Move(originPosition, targetPosition);
}
