namespace Quarvel.Simulation;

/// Shoots from afar.
public class Troop1003Entity : BaseRangerTroopEntity;
