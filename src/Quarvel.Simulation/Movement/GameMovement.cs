/*
 * Holds the grid of one battle and answers questions about it: which cell a point lies in, where a
 * lane leads, whether a cell or a line is blocked. The two maps are only read; AddTower lays the
 * marks of buildings over them, and the path search and the crowd module see the result through
 * this object. AdjustEntityMovement has to follow the methods that choose a move, because it
 * starts from the vectors they leave.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Moves the units of a battle over the map's grid. States ask it where a unit wants to go;
/// the simulator then lets knock-backs and crowds change that, once a frame.
public partial class GameMovement
{
    private const int Width = MapData.moveGridWidth;
    private const int Height = MapData.moveGridHeight;
    private const float cellWidthInWorldUnit = 2 * BattleConfigs.OFFSET_X / Width;
    private const float cellHeightInWorldUnit = 2 * BattleConfigs.OFFSET_Y / Height;
    private const float ObstacleStep = 0.07f;
    private const int MostRedirectSteps = 80;

    /// <summary>
    /// These codes are indices into dirsInt and dirs and are also what the maps' dirMap holds, so
    /// all of them must keep the same order.
    /// </summary>
    private const int None = 0;
    private const int Left = 1;
    private const int Up = 2;
    private const int Right = 3;
    private const int Down = 4;

    private static readonly (int x, int y)[] dirsInt = [(0, 0), (-1, 0), (0, 1), (1, 0), (0, -1)];
    private static readonly Vector2[] dirs = [new(0, 0), new(-1, 0), new(0, 1), new(1, 0), new(0, -1)];

    private readonly MapData groundPathGrid;
    private readonly MapData skyPathGrid;
    // Sends ground units sideways around buildings.
    private readonly int[,] towerRedirectGrid = new int[Width, Height];
    // Obstacles and redirect marks in one, because paths and lines of sight ask for them all the time.
    private readonly bool[] invalidCells = new bool[Width * Height];
    private readonly FindPathModule findPathModule;
    private readonly CollisionAvoidanceModule collisionAvoidanceModule;
    private readonly List<BaseGameEntity> groundUnits = [];
    private readonly List<BaseGameEntity> airUnits = [];

    public readonly Vector2[] castlePos = new Vector2[2];
    public float castleRadius { get; private set; }

    public GameMovement(MapData groundPath, MapData skyPath, GameplayMode gameplayMode)
    {
        groundPathGrid = groundPath;
        skyPathGrid = skyPath;
        findPathModule = new FindPathModule(this);
        collisionAvoidanceModule = new CollisionAvoidanceModule(this, gameplayMode);
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
                invalidCells[y * Width + x] = groundPath.mapObjects[x, y] > 0;
    }

    public FindPathModule GetFindPathModule() => findPathModule;

    /// <summary>
    /// Clamped, so that a point on or beyond the border gives the border cell and the result can
    /// index a grid without a check.
    /// </summary>
    public (int x, int y) GetCurrentCellIndex(Vector2 pos) => (
        (int)Math.Clamp((pos.X + BattleConfigs.OFFSET_X) * BattleConfigs.reverseWidth * Width, 0, Width - 1),
        (int)Math.Clamp((pos.Y + BattleConfigs.OFFSET_Y) * BattleConfigs.reverseHeight * Height, 0, Height - 1));

    public Vector2 GetPosFromCellIndex((int x, int y) cell) => new(
        (cell.x + 0.5f) * cellWidthInWorldUnit - BattleConfigs.OFFSET_X,
        (cell.y + 0.5f) * cellHeightInWorldUnit - BattleConfigs.OFFSET_Y);

    public bool IsInsideMoveGrid((int x, int y) cell) => (uint)cell.x < Width && (uint)cell.y < Height;

    public static int GetDirCode(int x, int y) => MapData.GetDirCode(x, y);

    /// Maps are drawn for team 0; team 1 reads them turned by half.
    public int GetPathGridDirCode((int x, int y) cell, MapData pathGrid, int teamIdDirection) =>
        teamIdDirection == 0
            ? pathGrid.dirMap[cell.x, cell.y]
            : Opposite(pathGrid.dirMap[Width - 1 - cell.x, Height - 1 - cell.y]);

    /// <summary>
    /// The cell must lie inside the grid: an x equal to Width can silently read the first cell of
    /// the next row.
    /// </summary>
    public bool IsInvalidCell((int x, int y) cell) => invalidCells[cell.y * Width + cell.x];

    public bool HasObstacle(Vector2 pos) => IsInvalidCell(GetCurrentCellIndex(pos));

    /// Not only at its rim, which players see less sharply.
    public bool IsDeepInObstacle(Vector2 pos, float depth) =>
        HasObstacle(pos) && Array.TrueForAll(dirs, side => HasObstacle(pos + side * depth));

    /// <summary>
    /// Expects dir to have length 1. Points are tested every 0.07, but neither end is: a length of
    /// 0.2 tests 0.07 and 0.14, and a length up to 0.07 tests nothing and gives false.
    /// </summary>
    public bool HasObstacleBtwPositions(Vector2 startPos, Vector2 dir, float length)
    {
        var step = dir * ObstacleStep;
        for (length -= ObstacleStep; length > 0; length -= ObstacleStep)
        {
            startPos += step;
            if (HasObstacle(startPos))
                return true;
        }
        return false;
    }

    public bool HasObstacleBtwPositions(Vector2 startPos, Vector2 endPos)
    {
        var way = endPos - startPos;
        var length = SimulatorTools.Length(way);
        return HasObstacleBtwPositions(startPos, way / length, length);
    }

    /// <summary>
    /// Follows the ground map's own directions, the same for both teams, and does not look at
    /// buildings. If the steps run out, the cell returned may still be an obstacle.
    /// </summary>
    public (int x, int y) GetNearestNonObstacleCellIndex((int x, int y) cell)
    {
        // A map whose directions lead in a circle must not hold up the battle.
        for (var step = 0; step < Width * Height && groundPathGrid.mapObjects[cell.x, cell.y] > 0; step++)
            cell = Step(cell, groundPathGrid.dirMap[cell.x, cell.y]);
        return cell;
    }

    public (int x, int y) GetNearestValidCellIndex((int x, int y) cell)
    {
        cell = GetNearestNonObstacleCellIndex(cell);
        // Marks that face each other would send the cell to and fro, so the steps are limited and
        // the result may still be marked.
        for (var step = 0; step < MostRedirectSteps && towerRedirectGrid[cell.x, cell.y] != None; step++)
            cell = Step(cell, towerRedirectGrid[cell.x, cell.y]);
        return cell;
    }

    /// Marks the cells under a building, or clears them when it is gone.
    public void AddTower(BaseGameEntity towerEntity, bool isAdding)
    {
        // Removing works out the cells anew, so position and range must be the same as when the
        // building was added.
        var position = towerEntity.Position;
        var centre = GetCurrentCellIndex(position);
        // The marked block is smaller than the building: with range 1, cells 0.5 wide and the
        // building on a cell's centre, r is 0.7 and three columns are marked. The loops do not
        // widen it into the outermost columns and rows.
        var r = 0.7f * towerEntity.GetCollisionRange();

        var (left, right, bottom, top) = (centre.x, centre.x, centre.y, centre.y);
        while (left - 1 >= 1 && GetPosFromCellIndex((left - 1, 0)).X >= position.X - r)
            left--;
        while (right + 1 <= Width - 2 && GetPosFromCellIndex((right + 1, 0)).X <= position.X + r)
            right++;
        while (bottom - 1 >= 1 && GetPosFromCellIndex((0, bottom - 1)).Y >= position.Y - r)
            bottom--;
        while (top + 1 <= Height - 2 && GetPosFromCellIndex((0, top + 1)).Y <= position.Y + r)
            top++;

        if (towerEntity.TroopType == TroopType.Castle)
        {
            // Nobody walks behind a castle.
            (bottom, top) = towerEntity.TeamId == 0 ? (0, top) : (bottom, Height - 1);
            // KeepOutOfCastleRows reads both values; its one radius is that of the castle handled
            // last.
            castlePos[towerEntity.TeamId] = position;
            castleRadius = towerEntity.GetCollisionRange();
        }

        for (var x = left; x <= right; x++)
            for (var y = bottom; y <= top; y++)
            {
                // The middle column sends units right: with the centre at 5 and columns 4 to 6,
                // column 4 is Left, 5 and 6 are Right.
                towerRedirectGrid[x, y] = !isAdding ? None : x < centre.x ? Left : Right;
                // Map obstacles stay blocked after the building is gone.
                invalidCells[y * Width + x] = isAdding || groundPathGrid.mapObjects[x, y] > 0;
            }
    }

    public void ApplyKnockback(float dt, List<BaseGameEntity> entities)
    {
        for (var i = entities.Count - 1; i >= 0; i--)
        {
            var unit = entities[i];
            if (unit.EntityStat.moveData.knockbackCountdown > 0 && unit.Weight < BattleConfigs.maxWeight)
                unit.EntityStat.moveData.ProcessKnockback(dt);
        }
    }

    public void AdjustEntityMovement(List<BaseGameEntity> entities)
    {
        groundUnits.Clear();
        airUnits.Clear();
        // From last to first: the sorting by weight is sensitive to the order in which equal
        // weights arrive, so turning this loop round changes battles.
        for (var i = entities.Count - 1; i >= 0; i--)
        {
            var unit = entities[i];
            // Left out altogether: not pushed, not held inside the field, and nothing gives way to
            // them.
            if (unit.EntityStat.configData.TROOPTYPE is TroopType.Spell or TroopType.HeroSkill or TroopType.CrystalArcane)
                continue;
            (unit.EntityStat.configData.Isground ? groundUnits : airUnits).Add(unit);
        }
        // Two calls, so walkers and flyers do not push each other. Both draw from one direction
        // counter, so their order matters too.
        collisionAvoidanceModule.AdjustEntityMovement(groundUnits, true);
        collisionAvoidanceModule.AdjustEntityMovement(airUnits, false);
    }

    /// <summary>
    /// Serves the half turn for team 1: on a grid of 10 by 20 its cell (2, 3) reads (7, 16), and an
    /// Up found there means Down.
    /// </summary>
    private static int Opposite(int code) => code switch
    {
        Left => Right,
        Up => Down,
        Right => Left,
        _ => Up,
    };

    /// Stops at the border: a map or a crowd of buildings may point out of the field.
    private static (int x, int y) Step((int x, int y) cell, int code) => (
        Math.Clamp(cell.x + dirsInt[code].x, 0, Width - 1),
        Math.Clamp(cell.y + dirsInt[code].y, 0, Height - 1));
}
