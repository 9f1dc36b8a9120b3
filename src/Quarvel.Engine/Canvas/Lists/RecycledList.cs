using System.Numerics;

namespace Quarvel.Engine;

/// A list of any length that has objects only for the rows that can be seen.
public sealed class RecycledList : ScrollView
{
    private readonly List<ListCell?> _cells = [];

    /// Asleep until a row of their kind comes in.
    private readonly Dictionary<Func<SceneObject?>, Stack<ListCell>> _free = [];

    /// During a reload: the rows as they were.
    private readonly Dictionary<int, ListCell> _kept = [];

    /// Where each row begins, counted from the top, and behind them the end.
    private float[] _tops = [0];

    private int _first;
    private int? _asked;
    private float _height;
    private bool _isLoaded;

    /// Asked for the first time when the list is first seen, if nobody called Reload before.
    public IListSource? Source { get; set; }
    public float Spacing { get; set; }

    /// Free room before the first row and after the last.
    public (float Top, float Bottom) Padding { get; set; }

    public int Count => _tops.Length - 1;

    /// The rows that can be seen now.
    public IEnumerable<ListCell> Cells => _cells.OfType<ListCell>();

    /// Rows as near to the window are made one in a frame, and painted before somebody scrolls there.
    public float Ahead { get; set; }

    /// How far it is scrolled from its top, in canvas units.
    public float Offset
    {
        get => Content is null ? 0 : Content.AnchoredPosition.Y;
        set
        {
            if (Content is null) return;
            Stop();
            Move(new(0, Math.Clamp(value, 0, Spare.Y) - Offset));
        }
    }

    /// Asks its source for everything anew. Rows that stay in sight keep their objects.
    public void Reload(bool keepOffset = false)
    {
        if (Source is null) return;
        var (wasLoaded, count) = (_isLoaded, Count);
        _isLoaded = true;
        var (offset, wasBeyond) = (keepOffset ? Offset : 0, Offset > Spare.Y);
        foreach (var cell in _cells)
            if (cell.Exists()) _kept[cell.DataIndex] = cell;
        _cells.Clear();
        Measure();
        Roll.SizeDelta = new(0, Count == 0 ? 0 : _tops[^1] - Spacing + Padding.Bottom);
        // Under a finger, gliding, or on its way back from beyond its end, it goes on as it was.
        if (!keepOffset || (!IsHeld && !wasBeyond && offset > Spare.Y)) Offset = offset;
        var (from, to) = InSight();
        foreach (var row in _kept.Keys.Where(row => row < from || row >= to).ToArray())
            if (_kept.Remove(row, out var gone)) Free(gone);
        Show();
        foreach (var cell in _kept.Values) Free(cell);
        _kept.Clear();
        // The others have moved up.
        if (wasLoaded && Count != count) Pointer.Startle(Owner);
    }

    public void RefreshVisibleCells()
    {
        foreach (var cell in _cells.ToArray())
            if (cell.Exists()) cell.RefreshCellView();
    }

    /// Brings that row to the upper edge, or as near as the ends of the list allow.
    /// `covered`: What lies over that edge.
    public void ScrollTo(int dataIndex, float seconds = 0, float covered = 0)
    {
        if (Count > 0 && Content is not null) Glide(new(0, _tops[Math.Clamp(dataIndex, 0, Count - 1)] - covered - Offset), seconds);
    }

    /// A cell for the source to fill: one that scrolled away, or a new one.
    /// `template`: Always pass the same function, not a new lambda that captures something: the free cells are found by it.
    public ListCell? GetCell(Func<SceneObject?> template)
    {
        if (_asked is { } row && _kept.TryGetValue(row, out var same) && same.Template == template && _kept.Remove(row)) return same;
        while (_free.TryGetValue(template, out var free) && free.TryPop(out var cell))
        {
            if (!cell.Exists()) continue;
            (cell.Transform.LocalScale, cell.Transform.LocalAngles) = (Vector3.One, default);
            cell.Owner.SetActive(true);
            return cell;
        }
        if (template() is not { } made) return null;
        made.Enter(Roll.Owner);
        var fresh = made.Get<ListCell>() ?? made.Add<ListCell>();
        fresh.Template = template;
        return fresh;
    }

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
        if (!_isLoaded && Source is not null)
        {
            Layout.Settle();
            Reload();
        }
        base.OnLateUpdate();
        if (_height != Window.Size.Y) Show();
        if (Ahead > 0 && Source is not null && _cells.Count > 0) LookAhead();
    }

    private void LookAhead()
    {
        var (from, to) = InSight(Ahead);
        var row = _first + _cells.Count < to ? _first + _cells.Count : _first > from ? _first - 1 : -1;
        if (row < 0) return;
        if (row < _first) Add(--_first, 0);
        else Add(row, _cells.Count);
        foreach (var piece in _cells[row - _first]?.Owner.GetAllInChildren<Graphic>() ?? []) _ = piece.IsPainted;
    }

    private void Measure()
    {
        _tops = new float[Source!.GetNumberOfCells(this) + 1];
        _tops[0] = Padding.Top;
        for (var i = 0; i < Count; i++) _tops[i + 1] = _tops[i] + Source.GetCellViewSize(this, i) + Spacing;
    }

    private (int From, int To) InSight(float ahead = 0) => (RowAt(Offset - ahead), Math.Min(Count, RowAt(Offset + Window.Size.Y + ahead) + 1));

    /// Gives rows that left the window away before it asks for those that came in.
    private void Show()
    {
        if (Source is null || Content is null) return;
        _height = Window.Size.Y;
        var ((from, to), (first, last), end) = (InSight(), InSight(Ahead), _first + _cells.Count);
        if (last <= _first || first >= end) Recycle(0, _cells.Count);
        else
        {
            if (last < end) Recycle(last - _first, end - last);
            if (first > _first) Recycle(0, first - _first);
        }
        if (_cells.Count == 0) _first = from;
        while (_first > from) Add(--_first, 0);
        while (_first + _cells.Count < to) Add(_first + _cells.Count, _cells.Count);
    }

    private void Add(int row, int at)
    {
        _asked = row;
        var cell = Source!.GetCellView(this, row, at);
        _asked = null;
        _cells.Insert(at, cell);
        if (cell is null) return;
        cell.DataIndex = row;
        var (rect, height) = (cell.RectTransform, _tops[row + 1] - _tops[row] - Spacing);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(0, height), new(0, -_tops[row]));
        if (at == 0) cell.Owner.MoveToBack();
        else cell.Owner.MoveToFront();
    }

    private void Recycle(int at, int count)
    {
        for (var i = at; i < at + count; i++)
            if (_cells[i] is { } cell) Free(cell);
        _cells.RemoveRange(at, count);
        if (at == 0) _first += count;
    }

    private void Free(ListCell cell)
    {
        if (!cell.Exists()) return;
        cell.Owner.SetActive(false);
        if (cell.Template is not { } template) return;
        if (!_free.TryGetValue(template, out var free)) _free[template] = free = [];
        free.Push(cell);
    }

    private int RowAt(float offset)
    {
        var at = Array.BinarySearch(_tops, 0, Count, offset);
        return Math.Max(0, at >= 0 ? at : ~at - 1);
    }
}
