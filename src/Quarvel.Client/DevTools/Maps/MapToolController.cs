/*
 * Edits a battlefield held in two grids: mapObjects says what stands on a cell, dirMap where its
 * arrow points. Mouse, direction buttons and LoadMap change the grids and then call Show, which
 * copies the state to the pictures in cells; nothing is read back from those. A file holds both
 * grids as one number per cell. While a question is open, isAsking keeps the mouse from changing
 * the field beneath it.
 */
using System.Globalization;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// Paints the objects of a battlefield and finds the way across it. The left button paints a cell and its counterpart on the other side, the right one turns an arrow.
public sealed class MapToolController : Component
{
    private const int Width = BattleConfigs.rawMapWidth, Height = BattleConfigs.rawMapHeight;
    private const float Cell = BattleConfigs.rawMapCellLen;
    /// <summary>
    /// MapToolCell draws code 2 without turning the arrow, and code 0 as well, so an arrow that was
    /// never set looks like this one.
    /// </summary>
    private const int Up = 2;

    // Pieces of the template
    public TextInput mapIdInputfield = null!;
    public Camera view = null!;

    /// Where the maps lie.
    public string folder = ProjectFolder;

    private readonly MapToolCell[,] cells = new MapToolCell[Width, Height];
    private readonly MapObjectType[,] mapObjects = new MapObjectType[Width, Height];
    /// <summary>
    /// 0 means not set yet; Turn gives 1 to 4.
    /// </summary>
    private readonly int[,] dirMap = new int[Width, Height];
    private bool modifiedFlag, isAsking;

    /// What the left button paints.
    public MapObjectType curConfigMode { get; private set; } = MapObjectType.Obstacle;

    /// The one of the sources, as long as there are any: what is only beside the program is gone after the next build.
    private static string ProjectFolder
    {
        get
        {
            // Climbs from the program's folder towards the root. Above the root Parent is null,
            // which ends the loop, and the maps beside the program are used.
            for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "Quarvel.slnx"))) return Path.Combine(at.FullName, "data", "maps");
            return Path.Combine(GameFiles.Root, "maps");
        }
    }

    protected override void OnStart()
    {
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
            {
                // Puts the middle of the field at the origin: with 10 columns of length 1, column
                // 0 would lie at -4.5 and column 9 at 4.5. CellAt reverses this, so both have to
                // change together.
                cells[x, y] = Pool.Spawn("Prefabs/Test/MapCell", Owner, new Vector3((x + 0.5f) * Cell - Width * Cell / 2, (y + 0.5f) * Cell - Height * Cell / 2, 0))!.Get<MapToolCell>()!;
                Show(x, y);
            }
    }

    protected override void OnUpdate()
    {
        if (isAsking || CellAt(Pointer.Position) is not var (x, y)) return;
        if (Pointer.WasPressed && !Pointer.IsOverUi) Paint(x, y);
        if (Keys.WasPressed(Key.MouseRight)) Turn(x, y);
    }

    /// <summary>
    /// There is no brush for empty ground, because painting a cell with what it already holds
    /// clears it.
    /// </summary>
    public void OnSwitchConfigModeClicked() => curConfigMode = curConfigMode == MapObjectType.ManaTower ? MapObjectType.Obstacle : MapObjectType.ManaTower;

    /// For those who fly over everything.
    public void OnCreateDirTouchdownMapClicked() => Direct((_, _) => Up);

    /// Cells from which no way leads to the castle keep their arrow.
    public void OnCreateDirMapClicked()
    {
        // Made anew at each click, so that it knows what was painted since, and shared by all
        // cells of this run.
        var search = new MapDirections(mapObjects);
        // Of the path found, the first step alone counts: from (3, 4) with a first step to (3, 5),
        // GetDirCode gets (0, 1). The castle's own cell is not searched and keeps its arrow, too.
        Direct((x, y) => (x, y) != MapDirections.EnemyCastle && search.FindPath((x, y)) is [var first, ..] ? MapData.GetDirCode(first.x - x, first.y - y) : dirMap[x, y]);
    }

    public void OnSaveMapBtnClicked()
    {
        if (MapFile() is not { } file) return;
        if (File.Exists(file)) Ask($"Overwrite file {file}?", "Save", Save);
        else Save();

        void Save()
        {
            // Tens hold the object and ones the arrow: an object numbered 1 with arrow 3 becomes
            // 13, and LoadMap splits it by 13 / 10 = 1 and 13 % 10 = 3. Arrows have to stay below
            // 10 for this.
            var grid = new int[Width, Height];
            // An arrow that was never turned shows up; without a direction units would stop there.
            ForAll((x, y) => grid[x, y] = (int)mapObjects[x, y] * 10 + (dirMap[x, y] == 0 ? Up : dirMap[x, y]));
            Directory.CreateDirectory(folder);
            File.WriteAllText(file, RawMap.ToJson(grid));
            LogMessage.Log("saved file to " + file);
        }
    }

    public void OnLoadMapBtnClicked()
    {
        // The checks go from the file's presence to its content and then to unsaved work, so a bad
        // file leaves the field untouched.
        if (MapFile() is not { } file) return;
        if (!File.Exists(file)) Ask($"mapData {mapIdInputfield.Text} doesn't exist at {file}!", "Cancel", null);
        else if (RawMap.Read(File.ReadAllText(file)) is not { } map) Ask($"{file} is no map.", "Cancel", null);
        else if (modifiedFlag) Ask("Modifications haven't been saved! Do you still want to load map?", "Load anyway!", () => LoadMap(map));
        else LoadMap(map);
    }

    /// <summary>
    /// Data has to cover Width by Height cells, as a smaller array throws midway.
    /// </summary>
    public void LoadMap(int[,] data)
    {
        ForAll((x, y) =>
        {
            (mapObjects[x, y], dirMap[x, y]) = ((MapObjectType)(data[x, y] / 10), data[x, y] % 10);
            Show(x, y);
        });
        modifiedFlag = false;
    }

    private void Paint(int x, int y)
    {
        LogMessage.Log($"Click on cell {(x, y)}");
        // Decided once, by the clicked cell, and then given to both. Deciding for each cell would
        // let two unequal counterparts swap, and a cell that is its own counterpart would be
        // cleared again at once.
        var type = mapObjects[x, y] == curConfigMode ? MapObjectType.Empty : curConfigMode;
        // Both sides fight over the same ground.
        foreach (var (column, row) in ((int, int)[])[(x, y), (Width - 1 - x, Height - 1 - y)])
        {
            mapObjects[column, row] = type;
            Show(column, row);
        }
        modifiedFlag = true;
    }

    private void Turn(int x, int y)
    {
        // Runs 0, 1, 2, 3, 4 and back to 1; an arrow once turned doesn't return to 0.
        dirMap[x, y] = dirMap[x, y] % 4 + 1;
        Show(x, y);
    }

    private void Direct(Func<int, int, int> way) => ForAll((x, y) =>
    {
        dirMap[x, y] = way(x, y);
        Show(x, y);
    });

    private void Show(int x, int y)
    {
        cells[x, y].SetObstacle(mapObjects[x, y]);
        cells[x, y].SetDirection(dirMap[x, y]);
    }

    private (int x, int y)? CellAt(Vector2 screen)
    {
        var at = Transform.ToLocal(new(view.ToWorld(screen), 0)) / Cell;
        // Floor rather than a bare cast: with 10 columns, -5.2 becomes -0.2 and then -1, which is
        // outside. A cast would round it to column 0.
        var (x, y) = ((int)MathF.Floor(at.X + Width / 2f), (int)MathF.Floor(at.Y + Height / 2f));
        return x is >= 0 and < Width && y is >= 0 and < Height ? (x, y) : null;
    }

    /// <summary>
    /// Takes the file's name from the game's own path, but puts it into folder. Null means that the
    /// field holds no number.
    /// </summary>
    private string? MapFile() =>
        int.TryParse(mapIdInputfield.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? Path.Combine(folder, Path.GetFileName(GameFiles.Map(id))) : null;

    private void Ask(string content, string ok, Action? then)
    {
        // Closing and confirming both lift this again; otherwise the mouse would stay without
        // effect. Without an action to confirm, the question is a mere message with one button.
        isAsking = true;
        PopupManager.Instance.ShowMessagePopup(new()
        {
            message = content, confirmBtnText = ok, hideNegativeBtn = then is null,
            OnCloseAction = () => isAsking = false,
            OnConfirmAction = () =>
            {
                isAsking = false;
                then?.Invoke();
            },
        });
    }

    private static void ForAll(Action<int, int> cell)
    {
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++) cell(x, y);
    }
}
