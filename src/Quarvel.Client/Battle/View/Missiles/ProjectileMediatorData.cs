using System.Numerics;

namespace Quarvel.Client.Battle;

/// One shot: who throws what at whom.
public sealed class ProjectileMediatorData
{
    public CharacterMediator? casterMediator;

    /// Who is aimed at where there is no battle.
    public CharacterMediator? targetMediator;

    public GameEntity? targetEntity;
    public CharacterAttributeBlock? projectileBlock;
    public Vector3 startPos, targetPos;

    /// Seconds of flight.
    public float projDuration;

    // Ends at the first enemy that it touches
    public bool stopWhenCollideTarget;
    public int enemyTeamID;
    public float projectileSize;

    /// Shown where it lands; null leaves that to the caster.
    public List<CharacterAttributeBlock>? beHitEffectBlocks;

    /// A shot in a battle.
    public ProjectileMediatorData(CharacterMediator casterMediator, GameEntity? targetEntity, float projDuration, Vector3 startPos, Vector3 targetPos)
    {
        (this.casterMediator, this.targetEntity, this.projDuration, this.startPos, this.targetPos) = (casterMediator, targetEntity, projDuration, startPos, targetPos);
        beHitEffectBlocks = casterMediator.characterAttributeBlocks.FindAll(block => block.characterAttributeType == CharacterAttributeType.BehitFxBlock);
    }

    /// A shot at somebody without a unit.
    /// `projDuration`: 0 to go by the missile's speed.
    public ProjectileMediatorData(CharacterAttributeBlock projectileBlock, CharacterMediator casterMediator, CharacterMediator targetMediator, float projDuration, Vector3 startPos)
    {
        (this.projectileBlock, this.casterMediator, this.targetMediator, this.startPos) = (projectileBlock, casterMediator, targetMediator, startPos);
        targetPos = targetMediator.GetCharacterPartPos(projectileBlock.characterPart);
        this.projDuration = DurationOf(projectileBlock, projDuration);
    }

    /// The same shot for one of the missiles that fly in it.
    public ProjectileMediatorData(CharacterAttributeBlock projectileBlock, ProjectileMediatorData shot)
    {
        (this.projectileBlock, casterMediator, targetMediator, targetEntity, startPos) = (projectileBlock, shot.casterMediator, shot.targetMediator, shot.targetEntity, shot.startPos);
        targetPos = shot.targetMediator?.GetCharacterPartPos(projectileBlock.characterPart) ?? shot.targetPos;
        (stopWhenCollideTarget, enemyTeamID, projectileSize, beHitEffectBlocks) = (shot.stopWhenCollideTarget, shot.enemyTeamID, shot.projectileSize, shot.beHitEffectBlocks);
        projDuration = DurationOf(projectileBlock, shot.projDuration);
    }

    private float DurationOf(CharacterAttributeBlock block, float given)
    {
        if (given > 0 || block.value <= 0 || casterMediator is null) return given;
        var way = targetPos - casterMediator.Transform.Position;
        return way.AsVector2().Length() / block.value;
    }
}
