namespace Quarvel.Engine;

/// Tells a list what its rows are.
public interface IListSource
{
    int GetNumberOfCells(RecycledList list);

    /// The height of a row.
    float GetCellViewSize(RecycledList list, int dataIndex);

    /// Takes a cell by `RecycledList.GetCell` and fills it; null leaves the row empty.
    /// `cellIndex`: Counts the cells that are shown now.
    ListCell? GetCellView(RecycledList list, int dataIndex, int cellIndex);
}
