/*
 * Lists the kinds of input; InputRules refuses None, SpawnTroop and Surrender from players.
 */
namespace Quarvel.Simulation;

public enum UserInputType
{
    None = 0,
    SpawnTroop = 1,
    Retreat = 2,
    CancelRetreat = 3,
    Surrender = 4,
    DeployCardInHand = 5,
}
