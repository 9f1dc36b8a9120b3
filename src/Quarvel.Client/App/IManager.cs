namespace Quarvel.Client.App;

/// Something of the game that lives for the whole run, owned by `GameSingleton`.
public interface IManager
{
    /// Builds its own state; other managers may not be ready.
    void Init();

    /// Comes when every manager has had its Init.
    void PosInit();

    void OnDisable();
}
