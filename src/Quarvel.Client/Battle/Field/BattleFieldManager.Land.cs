/*
 * Works out which team's buildings claim each cell and which cells a building holds, from the list
 * of kept units. The private rebuild writes the result into the cells, where the landing search
 * reads it, while IsOpen answers for an exact point straight from the units. Counts are not
 * adjusted one by one: a change to a unit that shapes the land needs a full rebuild.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Which cells the buildings claim and hold.
public sealed partial class BattleFieldManager
{
    /// How often buildings have come, stood and fallen.
    public int LandChanges { get; private set; }

    /// Whether a card may be played there, more finely than the cells tell.
    public bool IsOpen(Vector2 at, int team, DeployRules rule)
    {
        var (isClaimed, isHeld) = (false, false);
        foreach (var unit in _troopUnits)
        {
            if (!unit.ShapesTheLand) continue;
            var offset = at - unit.Position.AsVector2();
            isClaimed |= unit.TeamId == team && unit.IsActive && Territory.IsClaimed(unit.configData, offset, _gameplayMode);
            isHeld |= Territory.IsHeld(unit.configData, offset, _gameplayMode, _cellUnit.X);
        }
        return Territory.Allows(rule, isClaimed, isHeld, GetCellAtPos(new(at, 0))?.IsGround ?? true);
    }

    private void UpdateBuildableAera()
    {
        LandChanges++;
        foreach (var cell in Cells)
        {
            Array.Clear(cell.BuildAreaCount);
            cell.HoldAbuilding = false;
        }
        foreach (var unit in _troopUnits) UpdateBuildableAera(unit);
    }

    private void UpdateBuildableAera(BFUnitData unit)
    {
        // Offsets start at the middle of the cell under the building, so claims snap to the grid,
        // whereas IsOpen measures from the exact position. A building outside the grid marks no
        // cell.
        if (!unit.ShapesTheLand || GetCellAtPos(unit.Position) is not { } center) return;
        foreach (var cell in Cells)
        {
            var offset = new Vector2(cell.Center.X - center.Center.X, cell.Center.Y - center.Center.Y);
            if (unit.IsActive && Territory.IsClaimed(unit.configData, offset, _gameplayMode)) cell.BuildAreaCount[unit.TeamId]++;
            if (Territory.IsHeld(unit.configData, offset, _gameplayMode, _cellUnit.X)) cell.HoldAbuilding = true;
        }
    }
}
