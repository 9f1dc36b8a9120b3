/*
 * Advances the shown snapshot's clock by the step times the catch-up speed; SnapshotProcessSystem
 * ends the pair by it.
 */
namespace Quarvel.Client.Battle;

public sealed class UpdateSnapshotTimeSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (contexts.game.snapshotSet.snap0 is { } shown) shown.Time += contexts.meta.deltaTime.Value * contexts.game.snapshotProcessSpeed.value;
    }
}
