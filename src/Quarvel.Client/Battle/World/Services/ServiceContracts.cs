/*
 * Contracts between the battle and the engine; systems such as UpdateInputSystem get the services
 * from the meta context and needn't know what stands behind them.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

public interface IApplicationService
{
    void QuitApplication();
}

public interface IInputService
{
    bool IsTouch { get; }
    /// <summary>
    /// IsReleased and IsTouchHold answer from the last call, so it has to come before them in a
    /// step; RootSystems puts it first.
    /// </summary>
    void Update(float dt);

    /// Only in the frame in which a hold ended.
    bool IsReleased();

    bool IsTouchDown();
    bool IsTouchHold();
    void DispatchInputEvent(InputFilterData inputFilterData);
    /// <summary>
    /// Each call uses up a number of that team.
    /// </summary>
    int GetUid(int teamId);
}

public interface IPoolService
{
    SceneObject? Spawn(string path, SceneObject? parent = null, Vector3? position = null, Vector3? angles = null);
    /// <summary>
    /// Null also when the spawned object has no T.
    /// </summary>
    T? Spawn<T>(string path, SceneObject? parent = null, Vector3? position = null, Vector3? angles = null) where T : Component;
    void Recycle(SceneObject? thing);
}

public interface ICameraService
{
    Vector2 ScreenToWorldPoint(Vector2 screenPos);

    /// Nothing for an unknown or empty preset.
    void Shake(string shakePreset);
}

public interface ITimeService
{
    float Detatime();
    float TimeFromStart();
    float TimeScale { get; set; }
}

public interface IViewService
{
    void CreateView(Contexts contexts, GameEntity entity);
    void CreateEffectView(int effectId, Contexts contexts, GameEntity entity);

    /// A unit's picture without a unit.
    CharacterMediator? CreateTroopView(int cardId, SceneObject? parent, Vector3 position);
}
