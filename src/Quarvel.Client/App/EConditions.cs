namespace Quarvel.Client.App;

/// What the first scene waits for before the player gets in.
public enum EConditions
{
    InitSingletons,
    GameConfigs,
    UserLogin,
    MapData,
    ConfirmHero,
    SeasonReady,
}

public interface IInitChecker
{
    EConditions ConditionId { get; }
    bool IsInitialized();
}
