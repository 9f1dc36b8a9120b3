namespace Quarvel.Simulation;

/// A lamp guard, who fights like any troop.
public class Skill5Entity : Troop1000Entity;
