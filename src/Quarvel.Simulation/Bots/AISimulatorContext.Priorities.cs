/*
 * Scoring one card of the bot's deck against the places its file prefers yields a priority and a
 * spot in the bot's view. `CalculateCardPriority` walks the places, `Rate` turns each into a score
 * and a spot, and the finders behind it search the battle's units or the bridges. A score of 0 or
 * less means that the place is no use now. Random draws choose offsets, settle near ties and
 * decide on bridge play, so two calls in the same situation can differ.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// How much the bot wants to play a card now, and where.
public sealed partial class AISimulatorContext
{
    /// <summary>
    /// Added to the score of an enemy inside the warning zone. At equal priority and combo bonus,
    /// one that is locking a target outranks one that is not by 11.
    /// </summary>
    private const float CloseToAttacker = 21;
    private const float CloseToWalker = 10;
    private const float LookAhead = 0.7f;

    /// <summary>
    /// Filled at the first successful search and kept, since ownership is asked anew at each use.
    /// </summary>
    private readonly CrystalArcaneEntity?[] bridges = new CrystalArcaneEntity?[2];

    /// −1 when it has no good place.
    public float CalculateCardPriority(int cardIndex, bool isOffensiveDeploy, out Vector2 maxPrioritySpawnPos)
    {
        // Callers get the castle's position along with −1, so the spot means something only when
        // the result is positive.
        maxPrioritySpawnPos = CastlePosition;
        var card = deck[cardIndex];
        var isSkill = SimulatorTools.IsSkillId(card.cardId);
        // Skills have no card row here, so they can't count as towers, and `row!` below is reached
        // only for a tower, whose row exists.
        var row = isSkill ? null : configManager.GetCardConfigData(card.cardId);
        var isTower = row?.TROOPTYPE == TroopType.Tower;
        if (hasBuildingLimit && isTower && CountBuildings(teamId) >= buildingLimit)
            return -1;

        var places = isOffensiveDeploy ? card.preferOffensivePosList : card.preferDefensivePosList;
        var bonus = isOffensiveDeploy ? 0 : card.defPriorityBonus;
        var best = -1f;
        AISpawnPosData? chosen = null;
        for (var i = places.Count - 1; i >= 0; i--)
        {
            var place = places[i];
            // A positive priority of the place replaces the card's own, and the defensive bonus
            // with it. For a card at 30 with bonus 5, a place at 0 starts from 35 in defence and a
            // place at 50 from 50.
            var priority = Rate(card, place, place.priority > 0 ? place.priority : card.priority + bonus, isOffensiveDeploy, out var spot);
            // Buildability is asked in field coordinates, hence the turn back from the bot's view.
            if (priority <= 0 || (isTower && !battleSimulator.ValidateBuildablePosition(Turned(spot), row!.Collisionradius, TroopType.Tower)))
                continue;
            var isBetter = priority > best;
            // Priorities less than 0.1 apart are settled by weight: a place of weight 3 against a
            // chosen one of weight 1 wins three draws in four. The winner's priority becomes
            // `best`, even if it is slightly lower.
            if (!isBetter && Math.Abs(priority - best) < 0.1f && chosen is not null)
                isBetter = _rngFast.GetInt(0, place.posWeight + chosen.posWeight) < place.posWeight;
            if (!isBetter)
                continue;
            maxPrioritySpawnPos = KeepInReach(spot);
            best = priority;
            chosen = place;
        }
        return best;
    }

    private float Rate(AICardConfig card, AISpawnPosData place, float priority, bool isOffensiveDeploy, out Vector2 spot)
    {
        // A filled offset list takes the place of the single offset, with one entry drawn at each
        // rating.
        var offset = place.offsetList is { Count: > 0 } offsets ? offsets[_rngFast.GetInt(0, offsets.Count)] : place.offset;
        var reach = castleConfig.Buildablerange;
        // The boost reaches the places below except those of the default branch, which passes on
        // the plain priority.
        var boosted = priority + boosts.GetPriorityBoost(card.cardId, isOffensiveDeploy, place.pos);
        switch (place.pos)
        {
            case AISpawnPosEnum.FrontOfCastle:
                spot = InFrontOfCastle + offset;
                return boosted;
            case AISpawnPosEnum.FarRightOfCastle_xMin:
                spot = CastlePosition + new Vector2(0.1f - BattleConfigs.OFFSET_X, -0.5f) + offset;
                return boosted;
            case AISpawnPosEnum.FarLeftOfCastle_xMax:
                spot = CastlePosition + new Vector2(BattleConfigs.OFFSET_X - 0.1f, -0.5f) + offset;
                return boosted;
            case AISpawnPosEnum.FarFrontOfCastle:
                // The castle is at the top of the bot's view, so forward is down: this is 0.4
                // short of the castle's buildable range, before the offset.
                spot = CastlePosition + new Vector2(0, 0.4f - reach) + offset;
                return boosted;
            case AISpawnPosEnum.InFrontOfAlly or AISpawnPosEnum.BehindAlly:
                return FindBestComboPriority(card, teamId, place, reach, reach, boosted, offset, false, out spot);
            case AISpawnPosEnum.OnEnemyHead or AISpawnPosEnum.InFrontOfEnemy or AISpawnPosEnum.BehindEnemy:
                // The warning zone extends 1.5 past the castle's range, so enemies count as close
                // a little before they enter it.
                return FindBestComboPriority(card, 1 - teamId, place, reach, reach + 1.5f, boosted, offset, false, out spot);
            case AISpawnPosEnum.AllyThatAtking or AISpawnPosEnum.EnemyThatAtking:
                return FindBestComboPriority(card, 1 - teamId, place, reach, reach + 1.5f, boosted, offset, true, out spot);
            case AISpawnPosEnum.Anticipate:
                return FindAnticipateBattlePriority(card, place, reach + 1.4f, boosted, offset, out spot);
            default:
                return RateBridge(place.pos, priority, offset, out spot);
        }
    }

    private float RateBridge(AISpawnPosEnum pos, float priority, Vector2 offset, out Vector2 spot)
    {
        spot = default;
        // Outside the bridge mode the result is 0, which the caller drops. Inside it, a proportion
        // of 0.3 lets about three ratings in ten through.
        if (battleSimulator.gameMode != GameplayMode.BridgeOfDeath || _rngFast.GetFloat(true) >= winByBridgeStrategyProportion)
            return 0;
        if (pos == AISpawnPosEnum.SplitBridges)
        {
            spot = CastlePosition + new Vector2(0, -0.5f) + offset;
            return priority;
        }
        // When no bridge is left to take, the place drops out too.
        if (pos != AISpawnPosEnum.InvadeBridge || FindBridgeToTake() is not { } bridge)
            return 0;
        spot = Turned(bridge.Position) + offset;
        return priority;
    }

    private CrystalArcaneEntity? FindBridgeToTake()
    {
        // The scan is repeated only while no bridge has been found.
        if (bridges[0] is null)
        {
            var found = 0;
            var units = battleSimulator.EntityDataList;
            for (var i = units.Count - 1; i >= 0 && found < bridges.Length; i--)
                if (units[i] is CrystalArcaneEntity crystal)
                    bridges[found++] = crystal;
        }
        // One bridge is tried at random and the other only if the bot already owns the first, so
        // the bot does not favour a side.
        var first = _rngFast.GetInt(0, bridges.Length);
        return Free(bridges[first]) ?? Free(bridges[1 - first]);

        CrystalArcaneEntity? Free(CrystalArcaneEntity? bridge) => bridge is not null && !bridge.IsOwnedBy(teamId) ? bridge : null;
    }

    /// The best place beside a unit of the target team that the card goes well with, or well against.
    private float FindBestComboPriority(
        AICardConfig card, int targetTeamId, AISpawnPosData place, float validDisFromAICastle, float warningZoneRadius,
        float defaultPriority, Vector2 offset, bool targetMustBeAttacking, out Vector2 spot)
    {
        // If no unit fits, the spot stays at the castle and the score at −1, which makes the
        // caller skip the place.
        spot = CastlePosition;
        var best = -1f;
        var mayBeAnywhere = configManager.IsSkillSpell(card.cardId);
        var units = battleSimulator.EntityDataList;
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var unit = units[i];
            if (unit.TeamId != targetTeamId || !IsValidTargetEntity(place, unit) || (targetMustBeAttacking && !unit.isLockingTarget))
                continue;
            var candidate = KeepInReach(Turned(unit.Position) + new Vector2(0, LeadOf(unit)) + offset);
            var squaredDistance = Vector2.DistanceSquared(candidate, CastlePosition);
            // Spells may land anywhere, and a card beside an own tower is not bound to the
            // castle's range. Other cards must stay within it.
            if (!mayBeAnywhere && !IsBesideOwnTower(unit, offset) && squaredDistance > validDisFromAICastle * validDisFromAICastle)
            {
                // A spot out of range in the far half is given up; one in the bot's own half is
                // pulled back below.
                if (candidate.Y <= 0)
                    continue;
                // Keeps X and moves Y onto the edge of the range by Pythagoras: with a range of 5
                // and X = 3 the spot lies 4 in front of the castle. `Abs` keeps the root real when
                // X alone exceeds the range.
                var depth = MathF.Sqrt(Math.Abs(validDisFromAICastle * validDisFromAICastle - candidate.X * candidate.X));
                candidate.Y = CastlePosition.Y - depth;
            }

            var score = defaultPriority + GetComboBonus(place, unit);
            // The distance is that of the spot before it was pulled back, so a distant enemy gains
            // nothing from the pull.
            if (targetTeamId != teamId && squaredDistance <= warningZoneRadius * warningZoneRadius)
                score += unit.isLockingTarget ? CloseToAttacker : CloseToWalker;
            // On equal scores the unit met first stays, which is the later one in the entity list.
            if (score <= best)
                continue;
            best = score;
            spot = candidate;
        }
        return best;
    }

    /// <summary>
    /// The offset is the card's distance from the tower, so it is held against the tower's build
    /// range, not the castle's.
    /// </summary>
    private bool IsBesideOwnTower(BaseGameEntity unit, Vector2 offset) =>
        unit.TeamId == teamId && unit.TroopType == TroopType.Tower
        && offset.LengthSquared() <= unit.GetBuildRange() * unit.GetBuildRange();

    private float GetComboBonus(AISpawnPosData place, BaseGameEntity unit)
    {
        var bonus = place.GetCardIdToPriorityComboBonus(unit.CardId);
        // Only a card that already has a combo bonus against the unit can get the bridge bonus,
        // and the draw is made anew for each such unit.
        if (bonus > 0 && battleSimulator.gameMode == GameplayMode.BridgeOfDeath
            && place.pos is AISpawnPosEnum.OnEnemyHead or AISpawnPosEnum.InFrontOfEnemy
            && _rngFast.GetFloat(true) < winByBridgeStrategyProportion)
            bonus += bonusForBridgeInvation;
        return bonus;
    }

    /// Where a unit will be when the card has arrived.
    private float LeadOf(BaseGameEntity unit)
    {
        // An attacking unit is taken to stand still, so the lead is a fixed 0.1 towards the bot's
        // castle.
        if (unit.State == CharacterState.Attack)
            return 0.1f;
        // Own units walk down the view and enemies up it: at speed 2 the lead is −1.4 for an ally
        // and +1.4 for an enemy.
        var way = unit.EntityStat.MoveSpeed * LookAhead;
        return unit.TeamId == teamId ? -way : way;
    }

    /// A card that is put to the side where an enemy will arrive.
    private float FindAnticipateBattlePriority(
        AICardConfig card, AISpawnPosData place, float validDisFromAICastle, float defaultPriority, Vector2 offset, out Vector2 spot)
    {
        spot = CastlePosition;
        // A card without a row, or one that does not move, can't walk to a meeting and is refused.
        var speed = configManager.GetCardConfigData(card.cardId) is { } row ? configManager.GetMoveSpeed(row.MOVESPEEDLEVEL, battleSimulator.gameMode) : 0;
        if (speed <= 0)
            return -1;
        var best = -1f;
        var units = battleSimulator.EntityDataList;
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var unit = units[i];
            if (unit.TeamId == teamId || !IsValidTargetEntity(place, unit) || unit.EntityStat.moveData.originalSpeed <= 0)
                continue;
            var position = Turned(unit.Position);
            // Enemies already inside the range have arrived, so there is nothing left to
            // anticipate.
            if (Vector2.DistanceSquared(position, CastlePosition) <= validDisFromAICastle * validDisFromAICastle)
                continue;
            // The card's share of the gap, enlarged by its own speed, at which both meet. With
            // both speeds 1 and a gap of 8 that is 1 × 9 / 2 = 4.5 from the castle; a result
            // beyond the range is passed over.
            var meeting = speed * (speed + CastlePosition.Y - position.Y) / (speed + unit.EntityStat.moveData.originalSpeed);
            var score = defaultPriority + place.GetCardIdToPriorityComboBonus(unit.CardId);
            if (meeting > validDisFromAICastle || score <= best)
                continue;
            best = score;
            // The card waits 1.2 to the side of the castle on which the enemy stands; X = 0 counts
            // as left.
            spot = CastlePosition + offset + new Vector2(position.X > 0 ? 1.2f : -1.2f, 0);
        }
        return best;
    }

    private static bool IsValidTargetEntity(AISpawnPosData place, BaseGameEntity unit)
    {
        // Map objects have ids from 10000 up and are no targets, whatever the place allows.
        if (unit.CardId >= FirstMapObjectId)
            return false;
        if (unit.TroopType == TroopType.Tower)
            return place.building;
        return unit.EntityStat.configData.Isground ? place.groundUnit : place.airUnit;
    }

    /// In front of the castle, and on the field.
    private Vector2 KeepInReach(Vector2 spot)
    {
        // Y is held at least 0.4 in front of the castle and, at the far end, 0.15 inside the
        // field. X is left as it is.
        spot.Y = Math.Min(spot.Y, CastlePosition.Y - 0.4f);
        if (spot.Y < -BattleConfigs.OFFSET_Y)
            spot.Y = 0.15f - BattleConfigs.OFFSET_Y;
        return spot;
    }
}
