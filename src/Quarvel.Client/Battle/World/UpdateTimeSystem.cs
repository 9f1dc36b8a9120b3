/*
 * Copies the step's length into the meta context at the head of GameSystems, so later systems
 * share one value.
 */
namespace Quarvel.Client.Battle;

public sealed class UpdateTimeSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    public void Initialize() => contexts.meta.ReplaceDeltaTime(0);

    public void Execute() => contexts.meta.deltaTime.Value = contexts.meta.timeService.instance.Detatime();
}
