/*
 * Lists burst, lasting and missile effects three to a row, each playing above its name. The list
 * asks for rows through the base class; MakeRow builds empty places and FillRow puts names and
 * clips into them. All clips come from one sheet, loaded once when the first row is filled.
 */
using Quarvel.Art.Effects;
using Quarvel.Art.Film;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// Everything that flies, bursts and glows, over and over again.
internal sealed class EffectsPage(PictureStore store, Kit kit) : GalleryPage
{
    private const int InRow = 3;

    private readonly string[] _names = [.. Repertoire.Burst.Keys, .. Repertoire.Lasting.Keys, .. Repertoire.Missile.Keys];
    private Task<FigureSheet>? _sheet;

    /// <summary>
    /// Rounds up, so that a part-filled last row counts: 7 names give (7 + 2) / 3 = 3 rows.
    /// </summary>
    protected override int RowCount => (_names.Length + InRow - 1) / InRow;
    protected override float RowHeight => 220;

    protected override SceneObject MakeRow()
    {
        var row = kit.Row(RowHeight);
        for (var i = 0; i < InRow; i++)
        {
            kit.Write(row, i * 212 - 212, -82, 200);
            kit.Stand(row, i * 212 - 212, -30);
        }
        row.Add<ListCell>();
        return row;
    }

    protected override void FillRow(ListCell row, int index)
    {
        // Every Show gets the same task, so scrolling starts no second load.
        _sheet ??= Load();
        var (labels, shows) = (row.Owner.GetAllInChildren<Label>(), row.Owner.GetAllInChildren<Show>());
        for (var i = 0; i < InRow; i++)
        {
            // Places past the last name get an empty one, which also wipes what a reused row
            // showed before.
            var name = _names.ElementAtOrDefault(index * InRow + i) ?? "";
            labels[i].Text = name;
            shows[i].Play(_sheet, name);
        }
    }

    private Task<FigureSheet> Load() => Task.Run(() => store.Effects().ToSheet());
}
