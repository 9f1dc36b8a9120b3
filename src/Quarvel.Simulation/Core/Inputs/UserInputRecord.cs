/*
 * Keeps one input as flat values with its frame; GetUserInput rebuilds a DeployTroop for every
 * input type.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public readonly record struct UserInputRecord(
    int frameId, UserInputType InputType, int TeamId, int TroopId = 0, int UId = 0, float posX = 0, float posY = 0)
{
    public UserInput GetUserInput() => new DeployTroop(InputType, TeamId, TroopId, UId, new Vector2(posX, posY));
}
