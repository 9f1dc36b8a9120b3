namespace Quarvel.Simulation;

/// A building that shoots.
public class Troop1005Entity : Troop1002Entity;
