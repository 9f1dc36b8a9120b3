/*
 * Gives spells a type of their own, with BaseGameEntity's behaviour unchanged.
 */
namespace Quarvel.Simulation;

public class SpellEntity : BaseGameEntity;
