namespace Quarvel.Engine;

/// Describes a list from top to bottom: free room, single rows, any number of rows, tiles side by side.
public sealed class ListPlan : IListSource
{
    private readonly List<Section> _sections = [];

    public ListPlan Space(float height) => Add(new(height, () => 1, null, null));

    /// A row that is there once, whatever the data are.
    public ListPlan Row(float height, Func<SceneObject> build) => Add(new(height, () => 1, build, null));

    /// One row for each thing.
    /// `build`: Makes an empty one and returns what fills it, which may lie deeper. `fill`: Shows the thing of that number in it, again and again.
    public ListPlan Rows<T>(float height, Func<int> count, Func<T> build, Action<T, int> fill) where T : Component => Tiles(1, height, count, build, fill);

    /// Things side by side, so many in a row.
    public ListPlan Tiles<T>(int inRow, float height, Func<int> count, Func<T> build, Action<T, int> fill) where T : Component =>
        Add(new(height, () => (count() + inRow - 1) / inRow, () => TileRow.Make(inRow, build), (row, index) => ((TileRow)row).Fill(index * inRow, count(), fill)));

    int IListSource.GetNumberOfCells(RecycledList list)
    {
        var rows = 0;
        foreach (var section in _sections)
        {
            (section.First, section.Rows) = (rows, section.Count());
            rows += section.Rows;
        }
        return rows;
    }

    float IListSource.GetCellViewSize(RecycledList list, int dataIndex) => Of(dataIndex).Height;

    ListCell? IListSource.GetCellView(RecycledList list, int dataIndex, int cellIndex)
    {
        var section = Of(dataIndex);
        if (section.Build is not { } build || list.GetCell(build) is not { } row) return null;
        section.Fill?.Invoke(row, dataIndex - section.First);
        return row;
    }

    private Section Of(int row) => _sections.FindLast(section => section.First <= row && section.Rows > 0)!;

    private ListPlan Add(Section section)
    {
        _sections.Add(section);
        return this;
    }

    private sealed record Section(float Height, Func<int> Count, Func<SceneObject?>? Build, Action<ListCell, int>? Fill)
    {
        public int First { get; set; }
        public int Rows { get; set; }
    }

    /// Its tiles share its width.
    private sealed class TileRow : ListCell
    {
        private Component[] _tiles = [];

        public static SceneObject Make<T>(int count, Func<T> build) where T : Component
        {
            var row = SceneObject.Rect("Row");
            row.Add<TileRow>()._tiles = [.. Enumerable.Range(0, count).Select(place =>
            {
                var tile = build();
                var whole = tile.Owner;
                while (whole.Parent is { } above) whole = above;
                row.With(whole);
                if (count > 1) whole.RectTransform.AnchorMin = whole.RectTransform.AnchorMax = new((place + 0.5f) / count, 0.5f);
                return tile;
            })];
            return row;
        }

        public void Fill<T>(int first, int count, Action<T, int> fill) where T : Component
        {
            for (var i = 0; i < _tiles.Length; i++)
            {
                Owner.Children[i].SetActive(first + i < count);
                if (first + i < count) fill((T)_tiles[i], first + i);
            }
        }
    }
}
