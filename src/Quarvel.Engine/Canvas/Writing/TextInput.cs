using System.Numerics;

namespace Quarvel.Engine;

/// A field to write in. A click begins; a click elsewhere, Enter or Escape ends.
public sealed class TextInput : Control, IPointerClick
{
    private readonly TextEditor _editor = new();
    private TextCaret? _caret;
    private Touch? _sweeping;
    private double _clicked = -1;
    private bool _isSuggested, _isRefused;
    private string _composition = "";

    /// Tells the window where in the game's picture somebody writes, and with null that it is over.
    internal static event Action<Box?>? Editing;

    /// What was written. Setting it tells `Changed`, whose listeners may set it again.
    public string Text
    {
        get => _editor.Text;
        set
        {
            var text = Fitting(value ?? "", 0);
            if (text == _editor.Text) return;
            _editor.Text = text;
            Tell();
        }
    }

    public event Action<string>? Changed;

    /// The player is done.
    public event Action<string>? Ended;

    /// He is, and said so with Enter: what was written counts.
    public event Action<string>? Entered;

    /// Shows the text; inside a mask, so that long lines can scroll.
    public Label? Label
    {
        get;
        set
        {
            field = value;
            _caret = value is null ? null : new(value);
            if (value is not null) value.ReadsTags = false;
            Show();
        }
    }

    /// Seen while nothing is written.
    public Graphic? Placeholder
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// Letters that have room; 0 for no end.
    public int Limit { get; set; }

    public bool IsMultiline { get; set; }

    /// Which letters may be written at all.
    public Func<char, bool>? Accepts { get; set; }

    /// Whoever comes to write replaces what stands there.
    public bool BeginsAnew { get; set; }

    public bool IsEditing { get; private set; }

    /// Stands there as if marked: whoever writes replaces it, also after a first tap on it.
    public void Suggest(string text)
    {
        Text = text;
        _editor.MarkAll();
        _isSuggested = true;
    }

    /// It won't do: who writes on mends it, who taps on it writes it anew.
    public void Refuse()
    {
        Edit();
        _isRefused = true;
    }

    public void Edit()
    {
        if (IsRunning && IsOpen) IsEditing = true;
    }

    public void End()
    {
        if (!IsEditing) return;
        IsEditing = false;
        (_sweeping, _composition) = (null, "");
        Keys.FeedComposition("");
        _editor.Unmark();
        _caret?.Hide();
        Show();
        Editing?.Invoke(null);
        Ended?.Invoke(Text);
    }

    public override void OnPointerDown(Touch touch)
    {
        base.OnPointerDown(touch);
        if (!IsEditing) return;
        if (_isRefused) _editor.MarkAll();
        if (_isSuggested || _isRefused)
        {
            _isSuggested = _isRefused = false;
            return;
        }
        _sweeping = touch;
        MoveTo(touch, Keys.IsDown(Key.Shift));
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (!IsEditing)
        {
            Edit();
            if (IsEditing && (BeginsAnew || _isSuggested)) _editor.MarkAll();
            else if (IsEditing) MoveTo(touch, false);
        }
        else if (Time.UnscaledNow - _clicked < 0.4) _editor.MarkWord();
        _clicked = Time.UnscaledNow;
    }

    private void MoveTo(Touch touch, bool marks)
    {
        if (Label is null || _composition != "") return;
        var point = Label.Transform.ToLocal(new(touch.World, 0));
        _editor.MoveToSign(Label.At(new(point.X, point.Y)), marks);
        _caret!.Wake();
    }

    protected override void OnUpdate()
    {
        if (!IsEditing) return;
        if (Pointer.WasPressed && (Pointer.Touches[0].Over is not { } over || !over.IsBelow(Owner))) End();
        else Write();
        if (!IsEditing || _caret is null) return;
        if (_sweeping is { Phase: TouchPhase.Held, Step: var step } && step != default) MoveTo(_sweeping, true);
        _caret.Show(_editor, _composition.EnumerateRunes().Count(), IsMultiline);
        if (Label!.GetInParents<Canvas>()?.Viewer is not { } camera) return;
        var place = _caret.Place;
        Editing?.Invoke(new(camera.ToScreen(place.Min), place.Size / camera.View.Size));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        End();
    }

    private void Write()
    {
        if (_composition != Keys.Composition)
        {
            _composition = Keys.Composition;
            if (_composition != "") _editor.CutMarked();
            Show();
        }
        if (Keys.AreComposing)
        {
            // Its strokes are the input method's; only finished words come here.
            if (Keys.Typed != "") Insert(Keys.Typed);
            return;
        }
        var isEntered = Keys.WasPressed(Key.Enter) && !IsMultiline;
        if (Keys.WasPressed(Key.Escape) || isEntered)
        {
            // The popup around the field doesn't close with it.
            Keys.Use(Key.Escape);
            End();
            if (isEntered) Entered?.Invoke(Text);
            return;
        }
        var (text, place) = (_editor.Text, _editor.Caret);
        var (controls, marks) = (Keys.IsDown(Key.Control), Keys.IsDown(Key.Shift));
        if (controls) Command();
        else
        {
            Type(Keys.Typed);
            if (Keys.Beats(Key.Enter)) Type("\n");
            if (IsMultiline) ChangeLine((Keys.Beats(Key.Down) ? 1 : 0) - (Keys.Beats(Key.Up) ? 1 : 0), marks);
        }
        _editor.Step(Keys.Beats, marks, byWords: controls);
        if (_editor.Caret != place) _caret?.Wake();
        if (_editor.Text != text) Tell();
    }

    private void Command()
    {
        if (Keys.WasPressed(Key.A)) _editor.MarkAll();
        if (_editor.IsMarked && (Keys.WasPressed(Key.C) || Keys.WasPressed(Key.X))) Clipboard.Text = _editor.Marked;
        if (Keys.WasPressed(Key.X)) _editor.CutMarked();
        if (Keys.WasPressed(Key.V)) Type(Clipboard.Text);
    }

    private void Insert(string what)
    {
        Type(what);
        _caret?.Wake();
        Tell();
    }

    private void Type(string what) => _editor.Type(Fitting(what, Text.Length - _editor.Marked.Length));

    /// As much of it as is allowed and has room behind what is there.
    private string Fitting(string text, int taken)
    {
        if (text.Length == 0) return text;
        text = text.ReplaceLineEndings(IsMultiline ? "\n" : " ");
        if (Accepts is { } accepts && !text.All(accepts)) text = string.Concat(text.Where(accepts));
        var room = Limit > 0 ? Math.Max(0, Limit - taken) : text.Length;
        if (text.Length <= room) return text;
        // Half a sign is none.
        return room > 0 && char.IsHighSurrogate(text[room - 1]) ? text[..(room - 1)] : text[..room];
    }

    private void ChangeLine(int by, bool marks)
    {
        if (by == 0 || Label is null) return;
        var now = Label.Before(_editor.SignAt(_editor.Caret));
        _editor.MoveToSign(Label.At(now.At + new Vector2(0, (0.3f - by * Font.LineHeight * Label.Style.LineSpacing) * now.Size)), marks);
    }

    private void Tell()
    {
        _isSuggested = _isRefused = false;
        Show();
        Changed?.Invoke(Text);
    }

    private void Show()
    {
        var shown = Text.Insert(_editor.Caret, _composition);
        if (Label is not null) Label.Text = shown;
        if (Placeholder is not null) Placeholder.Alpha = shown.Length == 0 ? 1 : 0;
    }
}
