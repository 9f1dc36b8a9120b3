/*
 * Delivers hits that wait on their own entities: once a hit's delay has run out, its targets'
 * troop views are told of the damage and the hit entity is marked destroyed.
 */
namespace Quarvel.Client.Battle;

/// Lets units feel a hit when it lands.
public sealed class CharacterBehitSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> hits = contexts.game.GetGroup(GameMatcher.BeHit);
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        foreach (var entity in hits.GetEntities(_buffer))
        {
            // Zero still waits, so a hit created with delay 0 lands one pass later, once a delta
            // has taken it below zero.
            if (entity.beHit.delay < 0)
            {
                // Targets that are gone or have no troop view are passed over.
                foreach (var uid in entity.beHit.listTargetEntity)
                    if (contexts.game.GetEntityWithEntityUID(uid) is { hasTroopView: true } target) target.troopView.instance.OnTakeDamage();
                entity.isDestroyed = true;
            }
            entity.beHit.delay -= contexts.meta.deltaTime.Value;
        }
    }
}
