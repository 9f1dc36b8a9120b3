namespace Quarvel.Simulation;

/// Shoots from afar.
public class Troop2001Entity : BaseRangerTroopEntity;
