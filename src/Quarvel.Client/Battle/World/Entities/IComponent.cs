namespace Quarvel.Client.Battle;

/// <summary>A piece of data on an entity of the battle world. The accessors of each kind are generated from its class.</summary>
public interface IComponent;
