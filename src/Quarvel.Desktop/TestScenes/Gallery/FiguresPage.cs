/*
 * Lists the fighters, one to a row, each seen from three sides at once. FillRow starts loading a
 * fighter's sheet when its row first comes up and keeps the task for later. A press on a row moves
 * its fighter on to the next act and fills the row again.
 */
using Quarvel.Art.Figures;
using Quarvel.Art.Film;
using Quarvel.Art.Light;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// Everybody who fights, from all sides; a press changes what they do.
internal sealed class FiguresPage(PictureStore store, Kit kit) : GalleryPage
{
    /// <summary>
    /// Each act holds one clip for each of the three stands that MakeRow puts in a row, in the same
    /// order.
    /// </summary>
    private static readonly string[][] Acts = [["Front_Run", "Side_Run", "Back_Run"], ["Front_Attack", "Side_Attack", "Back_Attack"], ["Front_Idle", "Side_Idle", "Back_Idle"], ["Front_Stun", "Side_Stun", "Back_Stun"]];

    private readonly string[] _names = [.. Roster.Recipes.Keys];
    private readonly Dictionary<string, Task<FigureSheet>> _sheets = [];
    /// <summary>
    /// Kept by data index and not in the row, because rows are reused for other fighters.
    /// </summary>
    private readonly Dictionary<int, int> _acts = [];

    protected override int RowCount => _names.Length;
    protected override float RowHeight => 176;

    protected override SceneObject MakeRow()
    {
        var row = kit.Row(RowHeight);
        kit.Write(row, -215, 0, 210);
        for (var i = 0; i < 3; i++) kit.Stand(row, -30 + i * 150, -62);
        var cell = row.Add<ListCell>();
        row.Add<Button>().Clicked += () =>
        {
            // The cell is asked for its index at the time of the press. A fighter without an entry
            // counts as act 0; after act 3 comes (3 + 1) % 4 = 0.
            _acts[cell.DataIndex] = (_acts.GetValueOrDefault(cell.DataIndex) + 1) % Acts.Length;
            FillRow(cell, cell.DataIndex);
        };
        return row;
    }

    protected override void FillRow(ListCell row, int index)
    {
        var name = _names[index];
        // Even rows load in blue and odd ones in red; the index of a name is fixed, so one sheet
        // for each name is enough.
        if (!_sheets.TryGetValue(name, out var sheet)) _sheets[name] = sheet = Load(name, index % 2 == 0 ? Team.Blue : Team.Red);
        row.GetInChildren<Label>()!.Text = name;
        var shows = row.Owner.GetAllInChildren<Show>();
        for (var i = 0; i < shows.Count; i++) shows[i].Play(sheet, Acts[_acts.GetValueOrDefault(index)][i]);
    }

    private Task<FigureSheet> Load(string name, Team team) => Task.Run(() => store.Figure(name, team).ToSheet());
}
