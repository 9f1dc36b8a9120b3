using System.Numerics;

namespace Quarvel.Client.Battle;

/// Which cells the buildings claim and hold.
public sealed partial class BattleFieldManager
{
    private void UpdateBuildableAera()
    {
        foreach (var cell in Cells)
        {
            Array.Clear(cell.BuildAreaCount);
            cell.HoldAbuilding = false;
        }
        foreach (var unit in _troopUnits) UpdateBuildableAera(unit);
    }

    private void UpdateBuildableAera(BFUnitData unit)
    {
        if (!unit.ShapesTheLand || GetCellAtPos(unit.Position) is not { } center) return;
        foreach (var cell in Cells)
        {
            var offset = new Vector2(cell.Center.X - center.Center.X, cell.Center.Y - center.Center.Y);
            if (unit.IsActive && Territory.IsClaimed(unit.configData, offset, _gameplayMode)) cell.BuildAreaCount[unit.TeamId]++;
            if (Territory.IsHeld(unit.configData, offset, _gameplayMode, _cellUnit.X)) cell.HoldAbuilding = true;
        }
    }
}
