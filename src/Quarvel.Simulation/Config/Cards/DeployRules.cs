/*
 * Numbers the deploy rules from 0, so one inserted midway shifts those after it.
 */
namespace Quarvel.Simulation;

public enum DeployRules
{
    Global,
    GlobalGround,
    InTerritory,
    InTerritoryGround,
}
