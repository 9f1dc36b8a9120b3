using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Everything that happens in a step of the battle world, in its order.
public sealed class RootSystems : Feature
{
    public RootSystems(Contexts contexts)
    {
        Add(new UpdateInputSystem(contexts));
        Add(new GameSystems(contexts));
        Add(new GameEventSystems(contexts));
        Add(new GameTeardownSystem());
    }
}

/// Units take over a new pair of snapshots in the step after it was formed; pictures come in the step of their entity.
public sealed class GameSystems : Feature
{
    public GameSystems(Contexts contexts)
    {
        Add(new UpdateTimeSystem(contexts));
        Add(new GameInitSystem(contexts));
        Add(new ResetGameSystem(contexts));
        Add(new SpawnEntitySystem(contexts));
        Add(new TimerActionSystem(contexts));
        Add(new SuggestCardSystem(contexts));
        Add(new InterpolatePositionSystem(contexts));
        Add(new UpdateManaValueSystem(contexts));
        Add(new UpdateEntityDataSystem(contexts));
        Add(new InterpolateHpSystem(contexts));
        Add(new TransformUpdateSystem(contexts));
        Add(new CharacterBehitSystem(contexts));
        Add(new SnapshotProcessSystem(contexts));
        Add(new UpdateSnapshotTimeSystem(contexts));
        Add(new CreateViewSystem(contexts));
        Add(new CreateMapFxViewSystem(contexts));
        Add(new SpawnMapFxSystem(contexts));
        Add(new ShadowFogSystem(contexts));
        Add(new UpdateProjectileSystem(contexts));
        Add(new FollowTargetSystem(contexts));
        Add(new UpdateViewSystem(contexts));
        Add(new AutoDestroySystem(contexts));
        Add(new DestroySystem(contexts));
    }
}

public sealed class UpdateInputSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute() => contexts.meta.inputService.instance.Update(contexts.meta.timeService.instance.Detatime());
}

/// Lets go of the player's inputs.
public sealed class GameTeardownSystem : ITearDownSystem
{
    public void TearDown() => GameSingleton.Existing?.ClientInOutManager.Teardown();
}
