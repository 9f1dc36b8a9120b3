using System.Numerics;

namespace Quarvel.Engine;

/// <summary>A list of any length that has objects only for the rows that can be seen.</summary>
public sealed class RecycledList : ScrollView
{
    private readonly List<ListCell?> _cells = [];

    /// <summary>Where each row begins, counted from the top, and behind them the end.</summary>
    private float[] _tops = [0];

    private int _first;
    private float _height;
    private Tween? _glide;

    public IListSource? Source { get; set; }
    public float Spacing { get; set; }

    /// <summary>Free room before the first row and after the last.</summary>
    public (float Top, float Bottom) Padding { get; set; }

    public int Count => _tops.Length - 1;

    /// <summary>The rows that can be seen now.</summary>
    public IEnumerable<ListCell> Cells => _cells.OfType<ListCell>();

    /// <summary>How far it is scrolled from its top, in canvas units.</summary>
    public float Offset
    {
        get => Content is null ? 0 : Content.AnchoredPosition.Y;
        set
        {
            if (Content is null) return;
            Stop();
            Move(new(0, Math.Clamp(value, 0, Math.Max(0, Content.Size.Y - Window.Size.Y)) - Offset));
        }
    }

    /// <summary>Asks its source for everything anew.</summary>
    public void Reload(bool keepOffset = false)
    {
        if (Source is null) return;
        _glide?.Kill();
        var offset = keepOffset ? Offset : 0;
        Recycle(0, _cells.Count);
        _tops = new float[Source.GetNumberOfCells(this) + 1];
        _tops[0] = Padding.Top;
        for (var i = 0; i < Count; i++) _tops[i + 1] = _tops[i] + Source.GetCellViewSize(this, i) + Spacing;
        Roll.SizeDelta = new(0, Count == 0 ? 0 : _tops[^1] - Spacing + Padding.Bottom);
        Offset = offset;
        Show();
    }

    public void RefreshVisibleCells()
    {
        foreach (var cell in _cells.ToArray())
            if (cell.Exists()) cell.RefreshCellView();
    }

    /// <summary>Brings that row to the upper edge, or as near as the ends of the list allow.</summary>
    public void ScrollTo(int dataIndex, float seconds = 0)
    {
        _glide?.Kill();
        if (Count == 0 || Content is null) return;
        var to = Math.Clamp(_tops[Math.Clamp(dataIndex, 0, Count - 1)], 0, Math.Max(0, Content.Size.Y - Window.Size.Y));
        if (seconds <= 0) Offset = to;
        else _glide = Tweens.Value(Offset, to, seconds, offset => Offset = offset).Eased(Ease.Linear).For(this);
    }

    /// <summary>A cell for the source to fill: one that scrolled away, or a new one.</summary>
    public ListCell? GetCell(string template) => Templates.Find(template) is { } build ? GetCell(build) : null;

    /// <inheritdoc cref="Pool.Spawn(Func{SceneObject?}, SceneObject?, Vector3?, Vector3?)"/>
    public ListCell? GetCell(Func<SceneObject?> template) => Pool.Spawn(template, Roll.Owner) is { } made ? made.Get<ListCell>() ?? made.Add<ListCell>() : null;

    private RectTransform Roll => Content ??= MakeContent();

    private RectTransform MakeContent()
    {
        var content = SceneObject.Rect("Content");
        (content.RectTransform.AnchorMin, content.RectTransform.AnchorMax, content.RectTransform.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (content.RectTransform.SizeDelta, content.RectTransform.AnchoredPosition) = (default, default);
        return content.Enter(Owner).RectTransform;
    }

    protected override void OnMoved() => Show();

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (_height != Window.Size.Y) Show();
    }

    /// <summary>Gives rows that left the window away before it asks for those that came in.</summary>
    private void Show()
    {
        if (Source is null || Content is null) return;
        _height = Window.Size.Y;
        var from = RowAt(Offset);
        var to = Math.Min(Count, RowAt(Offset + _height) + 1);
        var end = _first + _cells.Count;
        if (to <= _first || from >= end) Recycle(0, _cells.Count);
        else
        {
            if (to < end) Recycle(to - _first, end - to);
            if (from > _first) Recycle(0, from - _first);
        }
        if (_cells.Count == 0) _first = from;
        while (_first > from) Add(--_first, 0);
        while (_first + _cells.Count < to) Add(_first + _cells.Count, _cells.Count);
    }

    private void Add(int row, int at)
    {
        var cell = Source!.GetCellView(this, row, at);
        _cells.Insert(at, cell);
        if (cell is null) return;
        cell.DataIndex = row;
        var (rect, height) = (cell.RectTransform, _tops[row + 1] - _tops[row] - Spacing);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(0, height), new(0, -_tops[row]));
        if (at == 0) cell.Owner.MoveToBack();
    }

    private void Recycle(int at, int count)
    {
        for (var i = at; i < at + count; i++) Pool.Recycle(_cells[i]?.Owner);
        _cells.RemoveRange(at, count);
        if (at == 0) _first += count;
    }

    private int RowAt(float offset)
    {
        var at = Array.BinarySearch(_tops, 0, Count, offset);
        return Math.Max(0, at >= 0 ? at : ~at - 1);
    }
}
