namespace Quarvel.Simulation;

/// Walks up and strikes.
public class Troop1000Entity : BaseMeleeTroopEntity;
