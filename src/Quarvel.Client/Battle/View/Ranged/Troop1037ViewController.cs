/*
 * Draws a ray of fixed length from the attacker through the target's position, and a burn on each
 * enemy the ray touches. OnStartAttack shows the light gathering; CreateProjectile later lays the
 * line, hands it to the LazerParticleController and walks through FindVictims.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// The lens grinder gathers light, and burns everybody on one line.
public sealed class Troop1037ViewController : BaseRangerTroopViewController
{
    private const float Beyond = 0.9f;

    public override void OnStartAttack(float speed)
    {
        base.OnStartAttack(speed);
        if (characterMediator is { } figure) HideWithUnit(poolService.Spawn("Prefabs/FX/LightGathers", null, figure.GetCharacterPartPos(CharacterPartType.AttackPos)));
    }

    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed)
    {
        var start = startPosition.AsVector2();
        // The target gives the direction alone: with a skill distance of 4 the ray is 4.9 long,
        // however near the target stands.
        var end = start + GameVector.GetNormalizedDirectionVector(start, targetPosition) * (SkillValue(SkillValueType.Distance) + Beyond);
        poolService.Spawn<LazerParticleController>("Prefabs/FX/GrinderRay")?.InitFireLine(start, end);
        foreach (var victim in FindVictims(start, end)) poolService.Spawn("Prefabs/FX/RayBurns", null, GetHitPlace(victim));
    }

    private IEnumerable<GameEntity> FindVictims(Vector2 start, Vector2 end)
    {
        foreach (var unit in contexts.game.entityList.ListActivEntity)
        {
            // Own units are passed over, and so are those without a troop view or a card, whose
            // radius is needed below.
            if (unit.TeamId == entity!.entityData.value.teamId || contexts.game.GetEntityWithEntityUID(unit.EntityId) is not { hasView: true, view.instance: BaseTroopViewController { CardConfig: { } card } view } victim) continue;
            var (reach, place) = (SkillValue(SkillValueType.ProjectileSize) + card.Collisionradius, GameTools.PlaceFor(end, card, view.Position.AsVector2()));
            // Both sides are squared, which saves a root: a reach of 0.5 asks for less than 0.25.
            if (GameVector.SquareDistancePointSegment(place.X, place.Y, start.X, start.Y, end.X, end.Y) < reach * reach) yield return victim;
        }
    }
}
