namespace Quarvel.Client.Battle;

/// A piece of data on an entity of the battle world. The accessors of each kind are generated from its class.
public interface IComponent;
