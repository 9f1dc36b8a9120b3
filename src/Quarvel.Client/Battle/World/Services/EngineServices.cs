/*
 * Thin adapters let battle code reach the device, object pool, camera and clock through the
 * service interfaces.
 */
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

public sealed class EngineApplicationService : IApplicationService
{
    public void QuitApplication() => Device.Quit();
}

public sealed class PoolService : IPoolService
{
    public SceneObject? Spawn(string path, SceneObject? parent, Vector3? position, Vector3? angles) => Pool.Spawn(path, parent, position, angles);
    public T? Spawn<T>(string path, SceneObject? parent, Vector3? position, Vector3? angles) where T : Component => Spawn(path, parent, position, angles)?.Get<T>();
    public void Recycle(SceneObject? thing) => Pool.Recycle(thing);
}

public sealed class EngineCameraService : ICameraService
{
    /// <summary>
    /// Without a camera the answer is the zero vector, which looks like a real place.
    /// </summary>
    public Vector2 ScreenToWorldPoint(Vector2 screenPos) => GameplayCamera.Existing?.Camera.ToWorld(screenPos) ?? default;

    public void Shake(string shakePreset)
    {
        if (Resources.Load<ShakePreset>(shakePreset) is { } preset) MessageBus.Publish(new ShakeCameraEvent(preset, true));
    }
}

/// The battle runs in small steps, several to a drawn frame.
public sealed class EngineTimeService : ITimeService
{
    /// Seconds of the running step.
    public float Step { get; set; }

    /// <summary>
    /// Step has to be set before a step runs, as UpdateInputSystem and UpdateTimeSystem read it
    /// here.
    /// </summary>
    public float Detatime() => Step;
    /// <summary>
    /// Unscaled, so TimeScale neither slows nor stops it.
    /// </summary>
    public float TimeFromStart() => (float)Time.UnscaledNow;
    public float TimeScale { get => Time.Scale; set => Time.Scale = value; }
}
