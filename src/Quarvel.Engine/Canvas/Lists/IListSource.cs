namespace Quarvel.Engine;

/// <summary>Tells a list what its rows are.</summary>
public interface IListSource
{
    int GetNumberOfCells(RecycledList list);

    /// <summary>The height of a row.</summary>
    float GetCellViewSize(RecycledList list, int dataIndex);

    /// <summary>Takes a cell by <see cref="RecycledList.GetCell(string)"/> and fills it; null leaves the row empty.</summary>
    /// <param name="cellIndex">Counts the cells that are shown now.</param>
    ListCell? GetCellView(RecycledList list, int dataIndex, int cellIndex);
}
