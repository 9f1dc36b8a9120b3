/*
 * Turns a pointer position into the cell on which a card lands. The cell under the pointer wins if
 * the card fits there, otherwise the whole grid is searched for the closest one that fits. Both
 * ways read the claim counts and held flags in the cells, so the land must have been rebuilt after
 * the last change.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Finds the cell on which a card lands.
public sealed partial class BattleFieldManager
{
    private const int CellsUnderTower = 9;
    private const int CellsUnderTroop = 3;
    private const int FineGrid = 1024;

    /// The nearest place where the card can land.
    public Vector2? FindLandingPlace(Vector2 pos, int teamId, CardConfigData? card) =>
        GetCellById(GetNearestValidCellId(pos, teamId, card)) is { } cell ? cell.Center.AsVector2() : null;

    /// −1 when the card can land nowhere. Asked in every frame of a drag: it allocates nothing.
    public int GetNearestValidCellId(Vector2 pos, int teamId, CardConfigData? cardConfigData)
    {
        if (cardConfigData is not { } card)
        {
            LogMessage.Log("cardConfigData Nulll");
            return None;
        }
        if (GameSingleton.Instance.GameConfigManager.GetDeployRuleConfigsData(card.Id)?.DEPLOYRULES is not { } rule)
        {
            LogMessage.LogError("deployRule is null!");
            return None;
        }
        if (GetCellAtPos(new(pos, 0)) is { } under && CanLand(under, teamId, card, rule)) return under.id;

        MapCell? nearest = null;
        var best = float.MaxValue;
        var needsLand = rule is DeployRules.InTerritory or DeployRules.InTerritoryGround;
        for (var y = 0; y < _configData.Rows; y++)
            for (var x = 0; x < _configData.Collums; x++)
            {
                var cell = Cells[x, y];
                if (needsLand && cell.BuildAreaCount[teamId] == 0) continue;
                var distance = Vector2.DistanceSquared(pos, cell.Center.AsVector2());
                // The checks run from cheap to costly, because CanLand may visit many cells. On
                // equal distance the first cell found stays, which is the one in the lower row,
                // then in the lower column.
                if (distance >= best || !IsCellValid(cell, teamId, rule) || !CanLand(cell, teamId, card, rule)) continue;
                (nearest, best) = (cell, distance);
            }
        return nearest?.id ?? None;
    }

    /// Troops on a coarse grid need one good cell, everybody else all those that they cover. The smallest tower takes nine.
    private bool CanLand(MapCell cell, int teamId, CardConfigData card, DeployRules rule)
    {
        var isTower = card.TROOPTYPE == TroopType.Tower;
        if (!isTower && totalCells < FineGrid) return IsCellValid(cell, teamId, rule);

        var radius = card.Collisionradius;
        // Half the footprint in cells, rounded up: a radius of 0.5 on cells 0.2 wide gives 3, so
        // columns −3 to 3 are looked at.
        var (wide, high) = ((int)MathF.Ceiling(radius / _cellUnit.X), (int)MathF.Ceiling(radius / _cellUnit.Y));
        var count = 0;
        for (var x = -wide; x <= wide; x++)
            for (var y = -high; y <= high; y++)
            {
                // Cells beyond the edge are skipped, not refused, and the minimum count decides.
                // With one cell to each side, a corner leaves four cells: enough for a troop, too
                // few for a tower.
                if (CellAt(cell.x + x, cell.y + y) is not { } covered) continue;
                var isClose = isTower && Math.Abs(x) <= 1 && Math.Abs(y) <= 1;
                // The round shape matters only from two cells to each side. Below that the full
                // rectangle counts, and a tower needs its inner three by three in any case.
                if (covered != cell && wide >= 2 && !isClose && covered.SqrDistance(cell) >= radius * radius) continue;
                if (!IsCellValid(covered, teamId, rule)) return false;
                count++;
            }
        return count >= (isTower ? CellsUnderTower : CellsUnderTroop);
    }

    public static bool IsCellValid(MapCell cell, int teamId, DeployRules rule) =>
        Territory.Allows(rule, cell.BuildAreaCount[teamId] > 0, cell.HoldAbuilding, cell.IsGround);
}
