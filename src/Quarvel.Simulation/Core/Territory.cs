using System.Numerics;

namespace Quarvel.Simulation;

/// Where a side may play its cards: on land that its buildings claim, and not where a building stands.
/// Players ask it for the cells of their grid, the simulator for the point at which a card arrives.
public static class Territory
{
    /// A player sees the field a little late and in small steps.
    private const float Tolerance = 0.3f;

    /// The distance that everybody keeps from a building.
    private const float Margin = 2 * BattleConfigs.OFFSET_X / 32;

    public static bool Shapes(TroopType type) => type is TroopType.Tower or TroopType.Castle or TroopType.ManaSpring;

    /// `offset` leads from the building to the place, seen from the side of the player who asks: own castle at the bottom.
    public static bool IsClaimed(CardConfigData building, Vector2 offset, GameplayMode mode)
    {
        if (building.TROOPTYPE == TroopType.ManaSpring)
            return false;
        if (mode != GameplayMode.LongCastle)
            return IsWithin(offset, Math.Max(building.Buildablerange, building.Collisionradius));
        return building.TROOPTYPE == TroopType.Castle
            ? MathF.Abs(offset.Y) <= building.Buildablerange
            : IsWithin(offset, building.Collisionradius);
    }

    public static bool IsHeld(CardConfigData building, Vector2 offset, GameplayMode mode, float margin = Margin)
    {
        if (mode != GameplayMode.LongCastle)
            return IsWithin(offset, building.Collisionradius + margin);
        return building.TROOPTYPE switch
        {
            // It spans the field, so that there is nothing behind it.
            TroopType.Castle => MathF.Abs(offset.Y) <= building.Buildablerange && offset.Y < building.Collisionradius,
            TroopType.Tower => IsWithin(offset, building.Collisionradius + margin),
            _ => false,
        };
    }

    public static bool Allows(DeployRules rule, bool isClaimed, bool isHeld, bool isGround) => rule switch
    {
        DeployRules.Global => true,
        DeployRules.GlobalGround => !isHeld && isGround,
        DeployRules.InTerritory => isClaimed,
        DeployRules.InTerritoryGround => isClaimed && !isHeld && isGround,
        _ => false,
    };

    /// Whether a player's card may land there now.
    public static bool Allows(BattleSimulator battle, int team, int cardId, Vector2 position)
    {
        if (battle.ConfigManager.GetDeployRule(cardId) is not { } rule)
            return false;
        if (rule == DeployRules.Global)
            return true;
        var (isClaimed, isHeld) = (false, false);
        foreach (var unit in battle.EntityDataList)
        {
            // The long castle changes its own row, but players know only the sheet's.
            if (!Shapes(unit.TroopType) || battle.ConfigManager.GetCardConfigData(unit.CardId) is not { } building)
                continue;
            var offset = team == 0 ? position - unit.Position : unit.Position - position;
            isClaimed |= unit.TeamId == team && unit.State != CharacterState.Deploy && IsClaimed(building, Shorten(offset), battle.gameMode);
            isHeld |= IsHeld(building, offset, battle.gameMode, Margin - Tolerance);
        }
        return Allows(rule, isClaimed, isHeld, !battle.gameMovement.IsDeepInObstacle(position, Tolerance));
    }

    private static Vector2 Shorten(Vector2 offset) =>
        offset.LengthSquared() <= Tolerance * Tolerance ? Vector2.Zero : offset - Tolerance * Vector2.Normalize(offset);

    private static bool IsWithin(Vector2 offset, float range) => offset.LengthSquared() < range * range;
}
