/*
 * Lists the sound paths, one to a row, and plays the one that is pressed. All rows share the audio
 * source handed in, so a new sound cuts off the last.
 */
using Quarvel.Engine;
using Quarvel.Sound;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// Every sound by the path under which the game asks for it; a press plays it.
internal sealed class SoundsPage(AudioSource source, Kit kit) : GalleryPage
{
    private readonly string[] _paths = [.. Cues.Paths.Order(StringComparer.Ordinal)];

    protected override int RowCount => _paths.Length;
    protected override float RowHeight => 76;

    protected override SceneObject MakeRow()
    {
        var row = kit.Row(RowHeight);
        kit.Write(row, 0, 0, 600);
        var cell = row.Add<ListCell>();
        row.Add<Button>().Clicked += () =>
        {
            source.Stop();
            // The path is looked up at the press, because the row may have been reused since it
            // was made.
            source.Clip = Resources.Load<AudioClip>(_paths[cell.DataIndex]);
            source.Play();
        };
        return row;
    }

    /// <summary>
    /// Cuts the prefix by its length without checking it, so every path must be at least that long.
    /// "SFX/Sound/Door_Open/Low" would read "Door Open Low".
    /// </summary>
    protected override void FillRow(ListCell row, int index) => row.GetInChildren<Label>()!.Text = _paths[index]["SFX/Sound/".Length..].Replace('_', ' ').Replace('/', ' ');
}
