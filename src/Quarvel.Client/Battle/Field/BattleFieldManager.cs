/*
 * Keeps the grid of cells and the units that stand on it. InitBattleField builds the cells,
 * InitMapData then marks them as ground or obstacle, and units come and go through AddUnit,
 * ActiveTower and RemoveUnit. Each unit lies both in a list, for walking through, and in a
 * dictionary by uid, and the two must change together. Changes to units that shape the land end in
 * UpdateBuildableAera, on which the landing search depends.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// Knows where cards can be played: a grid over the field, and the land that buildings claim on it.
public sealed partial class BattleFieldManager
{
    private const int None = -1;

    private readonly List<BFUnitData> _troopUnits = [];
    private readonly Dictionary<int, BFUnitData> uidToUnit = [];
    private BattlefieldConfigData _configData = new();
    private GameplayMode _gameplayMode;
    private Vector2 _cellUnit;

    /// <summary>
    /// Indexed by column, then row.
    /// </summary>
    public MapCell[,] Cells { get; private set; } = new MapCell[0, 0];

    private int totalCells => _configData.Collums * _configData.Rows;
    private static CardManager CardManager => GameSingleton.Instance.CardManager;

    /// <summary>
    /// Must run before InitMapData, which fills these cells. Until then their type is None, which
    /// doesn't count as ground.
    /// </summary>
    public void InitBattleField(BattlefieldConfigData configData, GameplayMode gameplayMode)
    {
        (_configData, _gameplayMode) = (configData, gameplayMode);
        var rect = configData.BattlefieldRect;
        _cellUnit = rect.Size / new Vector2(configData.Collums, configData.Rows);
        Cells = new MapCell[configData.Collums, configData.Rows];
        for (var x = 0; x < configData.Collums; x++)
            for (var y = 0; y < configData.Rows; y++)
                Cells[x, y] = new(x, y, CellType.None, rect.Min.X + x * _cellUnit.X, rect.Min.Y + y * _cellUnit.Y, _cellUnit, configData.Collums);
    }

    public void InitMapData(int[,]? rawConfigData)
    {
        if (rawConfigData is null)
        {
            LogMessage.LogError("Map Config is Null!");
            return;
        }
        var size = BattleConfigs.rawMapCellLen * new Vector2(BattleConfigs.rawMapWidth, BattleConfigs.rawMapHeight);
        foreach (var cell in Cells)
        {
            // Places the cell's centre on a scale from 0 to 1 across the raw map, whose middle is
            // LocalCenter. That is then rounded to the nearest raw index, so 1 becomes the last
            // one. Cells outside the raw map keep their type.
            var at = (cell.Center.AsVector2() - BattleConfigs.LocalCenter + size / 2) / size;
            var (x, y) = ((int)MathF.Round(at.X * (BattleConfigs.rawMapWidth - 1)), (int)MathF.Round(at.Y * (BattleConfigs.rawMapHeight - 1)));
            // The division drops the last digit, so a raw 37 is compared as 3.
            if (x is >= 0 and < BattleConfigs.rawMapWidth && y is >= 0 and < BattleConfigs.rawMapHeight)
                cell.CellType = rawConfigData[x, y] / 10 == (int)MapObjectType.Obstacle ? CellType.Obstacle : CellType.Ground;
        }
    }

    public void AddUnit(List<BaseGameEntity> entities)
    {
        var changesTheLand = false;
        foreach (var entity in entities)
        {
            if (CardManager.GetCardConfigData(entity.CardId, false) is not { } card) continue;
            // A tower still in its Deploy state joins inactive and claims land only after
            // ActiveTower. Everything else is active at once.
            var unit = new BFUnitData
            {
                UId = entity.EntityId, TeamId = entity.TeamId, configData = card,
                Position = new(entity.Position, 0), IsActive = card.TROOPTYPE != TroopType.Tower || entity.CurrentState != CharacterState.Deploy,
            };
            Keep(unit);
            changesTheLand |= unit.ShapesTheLand;
        }
        // One rebuild for the whole list, since each rebuild goes through every cell for each
        // building.
        if (changesTheLand) UpdateBuildableAera();
    }

    /// A card that was just played and that the server doesn't know yet.
    public void AddUnit(InputFilterData inputFilter)
    {
        // Only the first uid is used. Without a card or a uid nothing happens.
        if (inputFilter.cardData is not { } card || inputFilter.troopUid is not [var uid, ..]) return;
        var unit = new BFUnitData
        {
            UId = uid, TeamId = inputFilter.teamId, configData = card,
            Position = new(inputFilter.keyUpPosition, 0), IsActive = card.TROOPTYPE != TroopType.Tower,
        };
        Keep(unit);
        if (unit.ShapesTheLand) UpdateBuildableAera();
    }

    /// The building is finished and claims its land.
    public void ActiveTower(int uid)
    {
        if (!uidToUnit.TryGetValue(uid, out var tower)) return;
        tower.IsActive = true;
        UpdateBuildableAera();
    }

    public void RemoveUnit(int uid)
    {
        if (!uidToUnit.Remove(uid, out var unit)) return;
        _troopUnits.Remove(unit);
        if (unit.ShapesTheLand) UpdateBuildableAera();
    }

    /// <summary>
    /// Undoes the numbering x + y * columns: with 10 columns, id 23 is column 3, row 2. None falls
    /// out of the range and gives null.
    /// </summary>
    public MapCell? GetCellById(int id) => id >= 0 && id < totalCells ? Cells[id % _configData.Collums, id / _configData.Collums] : null;

    public MapCell? GetCellAtPos(Vector3 position)
    {
        var at = (position.AsVector2() - _configData.BattlefieldRect.Min) / _cellUnit;
        // The sign is tested before the cast, because a cast cuts toward zero and would turn −0.5
        // into column 0.
        return at.X >= 0 && at.Y >= 0 ? CellAt((int)at.X, (int)at.Y) : null;
    }

    /// <summary>
    /// As uint a negative index becomes huge, so one comparison covers both ends.
    /// </summary>
    private MapCell? CellAt(int x, int y) => (uint)x < (uint)_configData.Collums && (uint)y < (uint)_configData.Rows ? Cells[x, y] : null;

    private void Keep(BFUnitData unit)
    {
        // The first unit with a uid stays and a later one is ignored, so a card added when it was
        // played isn't counted again when an entity with the same uid arrives.
        if (uidToUnit.TryAdd(unit.UId, unit)) _troopUnits.Add(unit);
    }
}
