namespace Quarvel.Client;

/// <summary>A missile that the client lets fly; the simulation decides what it does.</summary>
public abstract class BaseProjectileMediator : Component
{
    /// <summary>Still on its way.</summary>
    public abstract bool IsActive { get; }

    public abstract void OnUpdate(float dt);
}
