/*
 * Summons companions when its deployment completes and knocks each of them away from itself. It
 * uses the spawning call that returns the new entities, because the knockback is applied to each
 * one.
 */
namespace Quarvel.Simulation;

/// Her geese run ahead as soon as she has arrived.
public class Troop1041Entity : BaseRangerTroopEntity
{
    private const float PushRadius = 99999;
    private const float PushDistance = 0.4f;
    private const float PushDuration = 1.2f;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        var geese = new SpawnEntityBlock().SpawnSummonAndReturnData(
            _battleSimulator,
            (int)SkillValue(SkillValueType.CardID), cardLevel, (int)SkillValue(SkillValueType.Count), (int)SkillValue(SkillValueType.FormationID),
            TeamId, Position, true);
        foreach (var goose in geese)
        {
            // Runs from her position to the goose's, so the place in the formation decides the way
            // each goose goes.
            var away = GameVector.GetNormalizedDirectionVector(Position, goose.Position);
            goose.TakeEffect(new KnockbackEffect(goose, this, PushRadius, away, PushDistance, PushDuration));
        }
    }
}
