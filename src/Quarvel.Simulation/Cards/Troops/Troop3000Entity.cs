namespace Quarvel.Simulation;

/// Shoots from afar.
public class Troop3000Entity : Troop1001Entity;
