namespace Quarvel.Simulation;

/// What a unit is doing. The numbers travel in snapshots.
public enum CharacterState
{
    None = 0,
    Deploy = 1,
    Enagage = 2,
    ApproachingEnemy = 3,
    Attack = 4,
    UnderControlled = 5,
    Retreat = 6,
    Dead = 7,
}

public enum CharacterTrigger
{
    TDeploy = 0,
    TEngage = 1,
    TChaseEnemey = 2,
    TAttack = 3,
    TGetHardCC = 4,
    TRetreat = 5,
    TDead = 6,
}
