/*
 * Reads its summons when deployment completes and spawns them where it dies; clearing the field
 * makes a repeated OnDead spawn nothing.
 */
namespace Quarvel.Simulation;

/// Bursts into smaller units when it dies.
public class Troop1027Entity : BaseMeleeTroopEntity
{
    private Summons? summons;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        summons = new Summons(this, _battleSimulator, CardId);
    }

    public override void OnDead()
    {
        base.OnDead();
        summons?.Spawn(Position);
        summons = null;
    }
}
