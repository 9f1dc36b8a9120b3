/*
 * Answers a recycled list's questions about count, size and cells, leaving it to each page to make
 * a row once and to fill it anew whenever it is handed out for an index.
 */
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// A list of things to look at or listen to.
internal abstract class GalleryPage : IListSource
{
    protected abstract int RowCount { get; }
    protected abstract float RowHeight { get; }

    protected abstract SceneObject MakeRow();
    protected abstract void FillRow(ListCell row, int index);

    public int GetNumberOfCells(RecycledList list) => RowCount;
    public float GetCellViewSize(RecycledList list, int dataIndex) => RowHeight;

    public ListCell? GetCellView(RecycledList list, int dataIndex, int cellIndex)
    {
        var row = list.GetCell(MakeRow);
        // Reused rows still carry their old contents, so filling comes with each request; a null
        // cell goes back unfilled.
        if (row is not null) FillRow(row, dataIndex);
        return row;
    }
}
