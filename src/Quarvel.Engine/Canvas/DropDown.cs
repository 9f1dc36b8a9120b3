namespace Quarvel.Engine;

/// Shows one of several choices; a click unfolds the others.
public sealed class DropDown : Control, IPointerClick
{
    private readonly List<string> _options = [];
    private int _value;

    /// Tells the number of the choice, also when code sets it.
    public event Action<int>? Changed;

    public IReadOnlyList<string> Options => _options;

    /// Shows the choice.
    public Label? Caption { get; set; }

    /// What unfolds; off while it is folded.
    public SceneObject? List { get; set; }

    /// Under this the rows go; a layout there puts them in their places.
    public SceneObject? Rows { get; set; }

    /// Makes a row: an object with a button and, on it or below, a label.
    public Func<SceneObject>? Row { get; set; }

    public int Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
            if (value == _value) return;
            _value = value;
            ShowChoice();
            Changed?.Invoke(value);
        }
    }

    public bool IsUnfolded => List is { ActiveSelf: true };

    public void SetOptions(IEnumerable<string> options)
    {
        _options.Clear();
        _options.AddRange(options);
        _value = Math.Clamp(_value, 0, Math.Max(0, _options.Count - 1));
        ShowChoice();
    }

    public void Fold()
    {
        List?.SetActive(false);
        foreach (var row in Rows?.Children ?? []) row.Destroy();
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (IsUnfolded) Fold();
        else if (IsOpen) Unfold();
    }

    protected override void OnUpdate()
    {
        if (IsUnfolded && Pointer.WasPressed && (Pointer.Touches[0].Over is not { } over || !(over.IsBelow(Owner) || over.IsBelow(List!)))) Fold();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Fold();
    }

    private void Unfold()
    {
        if (List is null || Rows is null || Row is null) return;
        for (var i = 0; i < _options.Count; i++)
        {
            var (row, choice) = (Row(), i);
            row.GetInChildren<Label>()!.Text = _options[i];
            row.Get<Button>()!.Clicked += () =>
            {
                Fold();
                Value = choice;
            };
            row.Enter(Rows);
        }
        List.SetActive(true);
    }

    private void ShowChoice()
    {
        if (Caption is not null) Caption.Text = _value < _options.Count ? _options[_value] : "";
    }
}
