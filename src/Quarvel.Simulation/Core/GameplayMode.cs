namespace Quarvel.Simulation;

public enum GameplayMode
{
    Classic = 0,
    LongCastle = 1,
    FogOfWar = 2,
    BridgeOfDeath = 3,
    FriendlyBattle = 4,
}
