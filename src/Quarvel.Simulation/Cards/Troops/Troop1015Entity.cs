/*
 * Releases its summons once, at its first blow or at its death, whichever comes first. The summons
 * are read when deployment completes, and a subclass switches off either reaction to a blow by
 * overriding the two predicates.
 */
namespace Quarvel.Simulation;

/// Springs open at its first blow: others jump out, and it is gone.
public class Troop1015Entity : BaseMeleeTroopEntity
{
    private Summons? summons;
    private bool hasSpawned;

    public virtual bool IsSpawnTroopOnDealDamage() => true;

    public virtual bool IsDieInstantAfterDealDamage() => true;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        summons = new Summons(this, _battleSimulator, CardId);
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        base.OnDealdam(elapsedTimeFromStartOfFrame, targetUid);
        if (IsSpawnTroopOnDealDamage())
            TrySpawnChildren();
        if (IsDieInstantAfterDealDamage())
            SetHp(0);
    }

    public override void OnDead()
    {
        base.OnDead();
        TrySpawnChildren();
    }

    private void TrySpawnChildren()
    {
        // A blow that ends in SetHp(0) can be followed by OnDead; hasSpawned keeps that from
        // spawning twice.
        if (hasSpawned || summons is null)
            return;
        hasSpawned = true;
        summons.Spawn(Position);
    }
}
