namespace Quarvel.Simulation;

/// Shoots from afar.
public class Troop1001Entity : BaseRangerTroopEntity;
