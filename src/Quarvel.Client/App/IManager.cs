namespace Quarvel.Client.App;

/// <summary>Something of the game that lives for the whole run, owned by <see cref="GameSingleton"/>.</summary>
public interface IManager
{
    /// <summary>Builds its own state; other managers may not be ready.</summary>
    void Init();

    /// <summary>Comes when every manager has had its Init.</summary>
    void PosInit();

    void OnDisable();
}
