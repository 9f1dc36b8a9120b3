namespace Quarvel.Client;

/// <summary>Takes the player's inputs to whoever runs the battle.</summary>
public sealed class ClientInOutManager : IManager
{
    /// <summary>The battle is played against the server inside the game.</summary>
    public bool runningOffline;

    public void Init() { }
    public void PosInit() { }
    public void OnDisable() { }
}
