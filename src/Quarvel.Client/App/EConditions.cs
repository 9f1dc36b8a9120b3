namespace Quarvel.Client.App;

/// <summary>What the first scene waits for before the player gets in.</summary>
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
