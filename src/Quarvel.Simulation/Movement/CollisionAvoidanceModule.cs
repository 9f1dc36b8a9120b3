/*
 * Turns the moves that units want into moves that keep them apart. Ground and air units come in
 * separate calls; each call sorts its units by weight, copies them into bodies, shifts the wished
 * positions in several passes and writes the result back as the preferred move vector. The passes
 * rely on the sorting to stop early. Buffers and the direction counter live on between calls, so
 * calls on one instance must not overlap, and their order affects the result.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Keeps units apart: lighter ones give way to heavier ones, buildings push walkers out, nobody leaves the field.
public class CollisionAvoidanceModule(GameMovement gameMovement, GameplayMode gameplayMode)
{
    // Stands in for a random direction, so that battles can be repeated.
    private static readonly Vector2[] randomCircle =
    [
        new(-1, 0), new(-0.8f, 0.6f), new(-0.6f, 0.8f), new(-0.4f, 0.9165151f), new(-0.2f, 0.9797959f),
        new(0, 1), new(0.2f, 0.9797959f), new(0.4f, 0.9165152f), new(0.6f, 0.8f), new(0.8f, 0.6f),
    ];

    private Body[] bodies = new Body[64];
    private (int weight, BaseGameEntity unit)[] order = new (int, BaseGameEntity)[64];
    private int randomCount;

    /// What the pairs need of a unit, side by side in memory.
    private struct Body
    {
        public BaseGameEntity unit;
        public Vector2 next;
        public float radius;
        /// <summary>
        /// The unit's current weight decides the order and who can be moved at all; the card's
        /// weight decides how a push is shared.
        /// </summary>
        public int weight;
        public int cardWeight;
        public TroopType type;
    }

    public void AdjustEntityMovement(List<BaseGameEntity> entities, bool isGround)
    {
        var count = entities.Count;
        if (count == 0)
            return;
        if (bodies.Length < count)
        {
            bodies = new Body[count * 2];
            order = new (int, BaseGameEntity)[count * 2];
        }
        for (var i = 0; i < count; i++)
            order[i] = (entities[i].Weight, entities[i]);
        OrderByWeight(order.AsSpan(0, count));
        for (var i = 0; i < count; i++)
            bodies[i] = GetBody(order[i].unit, order[i].weight);
        var units = bodies.AsSpan(0, count);

        SeparatePairs(units);
        if (isGround)
        {
            KeepOutOfBuildings(units);
            KeepOutOfCastleRows(units);
        }
        // Clamped last, because each pass above may carry a unit over the border. The unit's
        // position stays as it was; only its wish changes.
        foreach (ref var body in units)
        {
            body.next.X = Math.Clamp(body.next.X, -BattleConfigs.OFFSET_X, BattleConfigs.OFFSET_X);
            body.next.Y = Math.Clamp(body.next.Y, -BattleConfigs.OFFSET_Y, BattleConfigs.OFFSET_Y);
            body.unit.EntityStat.moveData.preferredMoveVector = body.next - body.unit.Position;
        }
    }

    private static Body GetBody(BaseGameEntity unit, int weight) => new()
    {
        unit = unit,
        next = unit.Position + unit.EntityStat.moveData.preferredMoveVector,
        radius = unit.GetCollisionRange(),
        weight = weight,
        cardWeight = unit.EntityStat.configData.Weight,
        type = unit.TroopType,
    };

    /// Heaviest first. The order of equal weights decides who moves, so this exact exchange is part of the game.
    private static void OrderByWeight(Span<(int weight, BaseGameEntity unit)> units)
    {
        // Swapping over a distance can turn equal weights round: A1, B2, C2 comes out as C, B, A.
        // A stable sort would give B, C, A, and so another battle.
        for (var i = units.Length - 1; i >= 0; i--)
            for (var j = i - 1; j >= 0; j--)
                if (units[j].weight < units[i].weight)
                    (units[i], units[j]) = (units[j], units[i]);
    }

    private void SeparatePairs(Span<Body> units)
    {
        // Lightest first, each against the next heavier ones. Bodies are changed by reference, so
        // a later pair sees the pushes of the earlier ones.
        for (var i = units.Length - 1; i >= 0; i--)
        {
            ref var light = ref units[i];
            if (light.weight >= BattleConfigs.maxWeight)
                continue;
            for (var j = i - 1; j >= 0; j--)
            {
                ref var heavy = ref units[j];
                // The units are sorted, so those further ahead are at least as heavy.
                if (heavy.weight >= BattleConfigs.maxWeight)
                    break;
                var reach = light.radius + heavy.radius * (heavy.type is TroopType.ManaSpring or TroopType.Tower ? 0.5f : 1);
                var v = heavy.next - light.next;
                var squared = v.X * v.X + v.Y * v.Y;
                if (squared < reach * reach)
                    Separate(ref light, ref heavy, v, squared, reach);
            }
        }
    }

    private void Separate(ref Body light, ref Body heavy, Vector2 v, float squared, float reach)
    {
        var distance = SimulatorTools.Sqrt(squared);
        // Under about 0.07 apart there is no useful direction, and at zero the division would not
        // give a number.
        var away = squared < 0.005f ? GetRandomCircle() : -v / distance;
        var overlap = reach - distance;
        // Card weights 3 and 1 give a share of 0.75. With an overlap of 0.2 and the heavy card
        // below maxWeight, the light unit moves 0.105 and the heavy one 0.02 plus a nudge of 0.01,
        // so an overlap shrinks over several frames.
        var share = heavy.cardWeight / (float)Math.Max(heavy.cardWeight + light.cardWeight, 1);
        light.next += away * (share * overlap * (heavy.cardWeight < BattleConfigs.maxWeight ? 0.7f : 1));
        if (heavy.cardWeight < BattleConfigs.maxWeight)
            heavy.next += -away * (overlap * 0.4f * (1 - share)) + GetRandomCircle() * 0.01f;
    }

    private static void KeepOutOfBuildings(Span<Body> units)
    {
        for (var b = 0; b < units.Length && units[b].weight >= BattleConfigs.maxWeight; b++)
        {
            ref var building = ref units[b];
            if (building.type == TroopType.Troop)
                continue;
            var isCastle = building.type == TroopType.Castle;
            var radius = building.radius * (isCastle ? 0.85f : 0.35f) + 0.2f;
            for (var k = b + 1; k < units.Length; k++)
            {
                ref var walker = ref units[k];
                if (walker.weight >= BattleConfigs.maxWeight)
                    continue;
                var v = walker.next - building.next;
                var squared = v.X * v.X + v.Y * v.Y;
                if (squared >= radius * radius)
                    continue;
                var distance = SimulatorTools.Sqrt(squared);
                // A castle of radius 1 has its rim at 1.05: a walker at 0.9 overlaps by 0.15 and
                // is moved 0.08 outward, to 0.98. Another building of that radius lets walkers
                // come as near as 0.38.
                var overlap = radius - distance - (isCastle ? 0 : 0.1f);
                if (overlap > 0.07f)
                    walker.next += v / distance * (overlap - 0.07f);
            }
        }
    }

    private void KeepOutOfCastleRows(Span<Body> units)
    {
        if (gameplayMode is not (GameplayMode.LongCastle or GameplayMode.Classic))
            return;
        // AddTower fills these, so both castles must have been added before.
        var home = gameMovement.castlePos[0];
        var away = gameMovement.castlePos[1];
        var r = gameMovement.castleRadius;
        foreach (ref var unit in units)
        {
            if (unit.weight >= BattleConfigs.maxWeight)
                continue;
            ref var p = ref unit.next;
            if (gameplayMode == GameplayMode.LongCastle)
            {
                // Only part of the excess is taken back in one call: with the limit at 7, a unit
                // at 7.5 goes to 7.1.
                if (p.Y > away.Y - r)
                    p.Y += (away.Y - r - p.Y) * 0.8f;
                else if (p.Y < home.Y + r)
                    p.Y += (home.Y + r - p.Y) * 0.8f;
            }
            else if (p.X >= home.X - r && p.X <= home.X + r && (p.Y > away.Y || p.Y < home.Y))
            {
                var edge = p.X > away.X ? home.X + r : home.X - r;
                p.X += (edge - p.X) * 0.9f;
            }
        }
    }

    /// All of them point up the field. Every second round turns them about, or the upper team would win more often.
    private Vector2 GetRandomCircle()
    {
        // The count is not reset between frames, so one extra call anywhere changes the directions
        // that follow.
        randomCount = (randomCount + 1) % (2 * randomCircle.Length);
        return randomCount < randomCircle.Length ? randomCircle[randomCount] : -randomCircle[randomCount - randomCircle.Length];
    }
}
