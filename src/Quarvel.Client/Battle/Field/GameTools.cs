/*
 * Answers which units match a team, a type or a range, and which way a unit faces for a direction.
 * It keeps no state of its own and reads the units from its arguments or from the shared game
 * context, and their cards from the card manager. CanBeHit filters the targets of effects, and
 * PlaceFor shifts a long castle level with the asker. HasEntityInRange measures in plain field
 * coordinates, the other range queries after Vector2InCirSystem, so their ranges aren't
 * interchangeable.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// Questions about the units that are shown.
public static partial class GameTools
{
    private const float LeftFrom = 115;
    private const float Steep = 45;

    /// The local team's who can be called; buildings count only when asked for.
    public static int GetTroopsAmount(List<BaseGameEntity> listEntities, bool isAlly, bool idIncludeManaSpring, bool isIncludeTower, bool isIncludeCastle)
    {
        var cards = GameSingleton.Instance.CardManager;
        var team = isAlly ? GameSingleton.Instance.TeamId : GameSingleton.Instance.EnemyTeamID;
        // A unit without card data falls through to false. Heroes and troops wait until Deploy is
        // over, whereas buildings count even during it.
        return listEntities.Count(unit => unit.TeamId == team && cards.GetCardConfigData(unit.CardId, false)?.TROOPTYPE switch
        {
            TroopType.Hero or TroopType.Troop => unit.CurrentState != CharacterState.Deploy,
            TroopType.Tower => isIncludeTower,
            TroopType.ManaSpring => idIncludeManaSpring,
            TroopType.Castle => isIncludeCastle,
            _ => false,
        });
    }

    /// Whether a missile at this point touches an enemy.
    public static bool HasEntityInRange(List<BaseGameEntity> units, int enemyTeamId, Vector2 center, float range)
    {
        foreach (var unit in units)
        {
            if (unit.TeamId != enemyTeamId || unit.CurrentState == CharacterState.Deploy) continue;
            if (GameSingleton.Instance.CardManager.GetCardConfigData(unit.CardId, false) is not { } card || !CanBeHit(card)) continue;
            // Both circles count: with a radius of 0.5 and a range of 0.3, a centre 0.7 away still
            // touches. Comparing squares saves the root.
            var reach = card.Collisionradius + range;
            if (Vector2.DistanceSquared(center, PlaceFor(center, card, unit.Position)) <= reach * reach) return true;
        }
        return false;
    }

    /// Lenses, lamps and spells belong to a team only by their number.
    private static bool CanBeHit(CardConfigData card) => card.ATTACKTYPE != AttackType.Spell && !PickTargetModule.IsNeverATarget(card.TROOPTYPE);

    /// Where a unit is for whoever stands there: a long hall is right before everybody.
    public static Vector2 PlaceFor(Vector2 center, CardConfigData card, Vector2 place) =>
        card.TROOPTYPE == TroopType.Castle && BattleSetup.Now.Mode == GameplayMode.LongCastle ? place with { X = center.X } : place;

    /// <summary>
    /// Without card data the unit's own place is returned unchanged.
    /// </summary>
    public static Vector2 PlaceFor(Vector2 center, GameEntity unit) =>
        GameSingleton.Instance.CardManager.GetCardConfigData(unit.entityData.value.cardId, false) is { } card ? PlaceFor(center, card, unit.transform.Place) : unit.transform.Place;

    /// <summary>
    /// The group is read at the call, but the filter runs when the result is enumerated, and again
    /// each time, with the positions of that moment. The card's own radius doesn't widen the range
    /// here, and without matchTypes nothing matches.
    /// </summary>
    public static IEnumerable<BaseViewController> GetBaseViewControllersInRange(int targetTeamID, Vector2 center, float range, params TroopType[] matchTypes) =>
        GetAllBaseViewControllers().Where(view =>
            view.Entity is { hasEntityData: true } unit && unit.entityData.value.teamId == targetTeamID
            && view.CardConfig is { } card && matchTypes.Contains(card.TROOPTYPE) && CanBeHit(card)
            && Vector2.DistanceSquared(center.Vector2InCirSystem(), PlaceFor(center, card, view.Position.AsVector2()).Vector2InCirSystem()) <= range * range);

    /// <summary>
    /// PositionInCirSystem goes in as it is, so only the centre is converted. A spring exactly at
    /// the range is left out, unlike in the query above.
    /// </summary>
    public static IEnumerable<BaseViewController> GetManaSpringInRange(Vector2 center, float range) =>
        GetAllBaseViewControllers().Where(view =>
            view.IsManaSpring && Vector2.DistanceSquared(center.Vector2InCirSystem(), view.PositionInCirSystem) < range * range);

    /// The units that an effect around a point reaches, by the same measure as the simulation.
    public static List<int> GetListEntityIdInRange(Contexts contexts, int targetTeamId, Vector3 center, float range)
    {
        var found = new List<int>();
        foreach (var unit in contexts.game.entityList.ListActivEntity)
        {
            // The position comes from the troop view, so a unit without one can't be found.
            if (unit.TeamId != targetTeamId || contexts.game.GetEntityWithEntityUID(unit.EntityId) is not { hasTroopView: true } entity) continue;
            if (GameSingleton.Instance.CardManager.GetCardConfigData(unit.CardId, false) is not { } card || !CanBeHit(card)) continue;
            // The ground part is asked for with the direction from the unit to the centre.
            // PlaceFor isn't used here.
            var feet = entity.troopView.instance.GetCharacterPartPosition(CharacterPartType.OnGround, center - entity.transform.position);
            var reach = card.Collisionradius + range;
            if (new Vector2(feet.X - center.X, feet.Y - center.Y).Vector2InCirSystem().LengthSquared() <= reach * reach) found.Add(unit.EntityId);
        }
        return found;
    }

    /// <summary>
    /// Up and down fold onto the same angle from 0 to 180. The turn comes at 115, not 90, so a unit
    /// walking nearly straight up doesn't flicker: (−0.2, 1) is about 101 and stays, (−1, 1) is 135
    /// and flips. Without a direction the old state holds.
    /// </summary>
    public static bool IsFlipX(Vector2 direction, bool isCurrentFlipX) => direction == default ? isCurrentFlipX : AngleFromRight(direction) >= LeftFrom;

    /// <summary>
    /// Within 45 degrees of the horizontal it is the side: (1, 0.5) is about 27 and gives Side,
    /// (0.5, 1) is about 63 and gives Back, (0.5, −1) gives Front. Without a direction the old side
    /// holds, and an unset one becomes Side.
    /// </summary>
    public static CharacterSide GetSideByDirection(Vector2 direction, CharacterSide side)
    {
        if (direction == default) return side == 0 ? CharacterSide.Side : side;
        if (AngleFromRight(direction) is <= Steep or >= 180 - Steep) return CharacterSide.Side;
        return direction.Y > 0 ? CharacterSide.Back : CharacterSide.Front;
    }

    private static float AngleFromRight(Vector2 direction) => MathF.Abs(MathF.Atan2(direction.Y, direction.X)) * (180 / MathF.PI);

    /// <summary>
    /// OfType drops views of other kinds, so callers needn't test for them.
    /// </summary>
    public static IEnumerable<BaseViewController> GetAllBaseViewControllers() =>
        Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.Transform, GameMatcher.View)).GetEntities()
            .Select(entity => entity.view.instance).OfType<BaseViewController>();
}
