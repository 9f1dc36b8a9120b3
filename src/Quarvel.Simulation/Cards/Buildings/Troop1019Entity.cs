namespace Quarvel.Simulation;

/// Sends out a new group every few seconds.
public class Troop1019Entity : Troop1018Entity
{
    public override bool CanSummonOneLastTimeBeforeDead() => false;
}
