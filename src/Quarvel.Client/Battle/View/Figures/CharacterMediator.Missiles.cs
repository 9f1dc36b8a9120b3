/*
 * Turns a figure's projectile blocks into missiles. CreateProjectiles picks the blocks that fit
 * currentAttackType, so the attack has to be played before the shot, and CreateProjectile chooses
 * the class by the block's trajectory.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// What the figure throws.
public sealed partial class CharacterMediator
{
    public void CreateProjectileInGame(GameEntity? targetEntity, float duration, Vector3 startPosition, Vector3 targetPosition) =>
        CreateProjectiles(new(this, targetEntity, duration, startPosition, targetPosition), true);

    /// One for each missile of the present attack.
    public List<BaseProjectileMediator> CreateProjectiles(ProjectileMediatorData shot, bool createProjOfChildMediatorsAsWell)
    {
        var missiles = new List<BaseProjectileMediator>();
        // Each block gets its own data made from the shot, as CreateProjectile writes the caster
        // into what it is given.
        foreach (var block in characterAttributeBlocks)
            if (block.characterAttributeType == CharacterAttributeType.ProjectileBlock && block.IsOf(currentAttackType) && CreateProjectile(block, new(block, shot)) is { } missile) missiles.Add(missile);
        // Companions choose by their own blocks and attack type; false keeps them from asking
        // their companions in turn.
        if (createProjOfChildMediatorsAsWell)
            foreach (var child in childCharacterMediators) missiles.AddRange(child.CreateProjectiles(shot, false));
        return missiles;
    }

    /// Null when the card's own picture lets it fly.
    public BaseProjectileMediator? CreateProjectile(CharacterAttributeBlock block, ProjectileMediatorData shot)
    {
        shot.casterMediator = this;
        // A figure without an entity, as one shown outside a battle, still throws; its missiles
        // are merely told so.
        var isInBattle = _gameEntity is not null;
        return block.projectileTrajectoryType switch
        {
            CharacterProjectileTrajectoryType.Straight => new StraightProjectileMediator(shot, isInBattle),
            CharacterProjectileTrajectoryType.Parabol => new ParabolProjectileMediator(shot, isInBattle),
            CharacterProjectileTrajectoryType.Troop1033 => new Troop1033ProjectileMediator(shot, isInBattle),
            CharacterProjectileTrajectoryType.Troop1038 => new Troop1038Projectile(shot, isInBattle),
            _ => null,
        };
    }
}
