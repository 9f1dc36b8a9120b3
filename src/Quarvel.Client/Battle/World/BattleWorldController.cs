/*
 * Sets up the battle's contexts and services, runs the systems every frame, and takes it all down
 * with the scene. `OnCreated` resets the shared contexts, registers the services and only then
 * initialises the systems, which can rely on them. `OnUpdate` cuts the frame into small equal
 * steps, and the time service holds the length of the current one.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Owns the battle world while its scene lives, and runs it.
[Runs(-50)]
public sealed class BattleWorldController : Component
{
    // Pairs of snapshots begin on a step: with fine steps no drawn frame is left without movement.
    private const float LongestStep = 1f / 300;

    private readonly EngineTimeService time = new();
    private Contexts _contexts = null!;
    private RootSystems? _rootSystems;

    protected override void OnCreated()
    {
        BattleSetup.Begin();
        if (!BattleSetup.Now.IsOffline) BrokenBattle.Begin();
        _contexts = Contexts.sharedInstance;
        _contexts.Reset();
        var config = Owner.GetOrAdd<EngineConfigService>();
        config.Init();
        var meta = _contexts.meta;
        meta.SetApplicationService(new EngineApplicationService());
        meta.SetInputService(new EngineInputService(_contexts.input));
        meta.SetObjectPoolService(new PoolService());
        meta.SetConfigService(config);
        meta.SetViewService(new EngineViewService(meta));
        meta.SetCameraService(new EngineCameraService());
        meta.SetTimeService(time);
        meta.SetDebugServiceComponet(new EngineDebugService());
        _rootSystems = new(_contexts);
        _rootSystems.Initialize();
    }

    protected override void OnStart() => SnapShotDataReceiver.Instance.Init(_contexts);

    protected override void OnUpdate()
    {
        if (_rootSystems is null) return;
        // A frame of 0.016 seconds gives 4.8, so five steps of 0.0032. A frame of no length still
        // runs one step.
        var steps = Math.Max(1, (int)MathF.Ceiling(Time.Delta / LongestStep));
        time.Step = Time.Delta / steps;
        // A failure is logged and ends the remaining steps of this frame; the next frame runs
        // again.
        try
        {
            for (; steps > 0; steps--)
            {
                _rootSystems.Execute();
                _rootSystems.Cleanup();
            }
        }
        catch (Exception failure)
        {
            LogMessage.LogError(failure.ToString());
        }
    }

    protected override void OnDestroyed()
    {
        try
        {
            _rootSystems?.TearDown();
        }
        catch (Exception failure)
        {
            LogMessage.LogError(failure.ToString());
        }
        finally
        {
            // In `finally`, so that the shared contexts are emptied for the next battle even if
            // the teardown fails.
            _rootSystems?.DeactivateReactiveSystems();
            _contexts.Reset();
            BattleSetup.End();
        }
    }
}
