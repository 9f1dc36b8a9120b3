namespace Quarvel.Client.Battle;

/// <summary>Which cells the buildings claim and hold.</summary>
public sealed partial class BattleFieldManager
{
    private void UpdateBuildableAera(int teamId)
    {
        foreach (var cell in Cells)
        {
            cell.BuildAreaCount[teamId] = 0;
            cell.HoldAbuilding = false;
            cell.Validated[teamId] = false;
        }
        foreach (var unit in _troopUnits) UpdateBuildableAera(unit);
    }

    private void UpdateBuildableAera(BFUnitData unit)
    {
        if (!unit.ShapesTheLand || GetCellAtPos(unit.Position) is not { } center) return;
        var card = unit.configData;
        if (_gameplayMode != GameplayMode.LongCastle)
            SetBuildingCells(center, card.Collisionradius, card.Buildablerange, unit.TeamId, card.TROOPTYPE != TroopType.ManaSpring && unit.IsActive);
        else if (card.TROOPTYPE == TroopType.Castle)
            SetCellsForCastle(center, card.Collisionradius, card.Buildablerange, unit.TeamId);
        else if (card.TROOPTYPE == TroopType.Tower)
            SetBuildingCells(center, card.Collisionradius, 0, unit.TeamId, unit.IsActive);
    }

    private void SetBuildingCells(MapCell center, float rangeBuildingHold, float rangeBuildable, int teamId, bool claims)
    {
        var range = MathF.Max(rangeBuildingHold, rangeBuildable);
        var hold = _cellUnit.X + rangeBuildingHold;
        var (wide, high) = ((int)MathF.Ceiling(range / _cellUnit.X), (int)MathF.Ceiling(range / _cellUnit.Y));
        for (var x = -wide; x <= wide; x++)
            for (var y = -high; y <= high; y++)
            {
                if (CellAt(center.x + x, center.y + y) is not { } cell) continue;
                var distance = center.SqrDistance(cell);
                if (claims && distance < range * range) cell.BuildAreaCount[teamId]++;
                if (distance < hold * hold) cell.HoldAbuilding = true;
                if (teamId == LocalTeam && cell.BuildAreaCount[teamId] > 0) cell.Validated[teamId] = true;
            }
    }

    /// <summary>This castle spans the field: its land is a band.</summary>
    private void SetCellsForCastle(MapCell center, float rangeBuildingHold, float rangeBuildable, int teamId)
    {
        var high = (int)(rangeBuildable / _cellUnit.Y);
        for (var x = 0; x < _configData.Collums; x++)
            for (var y = -high; y <= high; y++)
            {
                if (CellAt(x, center.y + y) is not { } cell) continue;
                if (cell.Center.Y < center.Center.Y || MathF.Abs(center.Center.Y - cell.Center.Y) < rangeBuildingHold) cell.HoldAbuilding = true;
                cell.BuildAreaCount[teamId]++;
                if (teamId == LocalTeam) cell.Validated[teamId] = true;
            }
    }
}
