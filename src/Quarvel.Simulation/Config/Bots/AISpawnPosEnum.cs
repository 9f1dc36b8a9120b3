/*
 * Names the places, around castles, units and bridges, that a bot's position can ask for.
 */
namespace Quarvel.Simulation;

public enum AISpawnPosEnum
{
    FrontOfCastle,
    FarRightOfCastle_xMin,
    FarLeftOfCastle_xMax,
    InFrontOfAlly,
    BehindAlly,
    OnEnemyHead,
    InFrontOfEnemy,
    BehindEnemy,
    FarFrontOfCastle,
    Anticipate,
    AllyThatAtking,
    EnemyThatAtking,
    AnyPos,
    SplitBridges,
    InvadeBridge,
    /// <summary>
    /// Equals the number of places while it stays last.
    /// </summary>
    length,
}
