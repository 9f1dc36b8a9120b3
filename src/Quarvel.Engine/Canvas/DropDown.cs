namespace Quarvel.Engine;

/// <summary>Shows one of several choices; a click unfolds the others.</summary>
public sealed class DropDown : Control, IPointerClick
{
    private readonly List<string> _options = [];
    private int _value;

    /// <summary>Tells the number of the choice, also when code sets it.</summary>
    public event Action<int>? Changed;

    public IReadOnlyList<string> Options => _options;

    /// <summary>Shows the choice.</summary>
    public Label? Caption { get; set; }

    /// <summary>What unfolds; off while it is folded.</summary>
    public SceneObject? List { get; set; }

    /// <summary>Under this the rows go; a layout there puts them in their places.</summary>
    public SceneObject? Rows { get; set; }

    /// <summary>Makes a row: an object with a button and, on it or below, a label.</summary>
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
