using System.Numerics;

namespace Quarvel.Engine;

/// <summary>A field to write in. A click begins; a click elsewhere, Enter or Escape ends.</summary>
public sealed class TextInput : Control, IPointerClick
{
    private readonly TextEditor _editor = new();
    private TextCaret? _caret;

    /// <summary>What was written. Setting it tells <see cref="Changed"/>, whose listeners may set it again.</summary>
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

    /// <summary>The player is done.</summary>
    public event Action<string>? Ended;

    /// <summary>Shows the text; inside a mask, so that long lines can scroll.</summary>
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

    /// <summary>Seen while nothing is written.</summary>
    public Graphic? Placeholder
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Letters that have room; 0 for no end.</summary>
    public int Limit { get; set; }

    public bool IsMultiline { get; set; }

    /// <summary>Which letters may be written at all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    public bool IsEditing { get; private set; }

    public void Edit()
    {
        if (IsRunning && IsOpen) IsEditing = true;
    }

    public void End()
    {
        if (!IsEditing) return;
        (IsEditing, _editor.IsMarked) = (false, false);
        _caret?.Hide();
        Ended?.Invoke(Text);
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        Edit();
        if (!IsEditing || Label is null) return;
        var point = Label.Transform.ToLocal(new(touch.World, 0));
        _editor.MoveToSign(Label.At(new(point.X, point.Y)));
        _caret!.Wake();
    }

    protected override void OnUpdate()
    {
        if (!IsEditing) return;
        if (Pointer.WasPressed && (Pointer.Touches[0].Over is not { } over || !over.IsBelow(Owner))) End();
        else Write();
        if (IsEditing) _caret?.Show(_editor, IsMultiline);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        End();
    }

    private void Write()
    {
        if (Keys.WasPressed(Key.Escape) || (Keys.WasPressed(Key.Enter) && !IsMultiline))
        {
            // The popup around the field doesn't close with it.
            Keys.Use(Key.Escape);
            End();
            return;
        }
        var (text, place) = (_editor.Text, _editor.Caret);
        if (Keys.IsDown(Key.Control)) Command();
        else
        {
            Type(Keys.Typed);
            if (Keys.Beats(Key.Enter)) Type("\n");
            if (IsMultiline) ChangeLine((Keys.Beats(Key.Down) ? 1 : 0) - (Keys.Beats(Key.Up) ? 1 : 0));
            _editor.Step(Keys.Beats);
        }
        if (_editor.Caret != place) _caret?.Wake();
        if (_editor.Text != text) Tell();
    }

    private void Command()
    {
        if (Keys.WasPressed(Key.A)) _editor.IsMarked = true;
        if (Keys.WasPressed(Key.C) || Keys.WasPressed(Key.X)) Clipboard.Text = Text;
        if (Keys.WasPressed(Key.X)) _editor.Clear();
        if (Keys.WasPressed(Key.V)) Type(Clipboard.Text);
    }

    private void Type(string what) => _editor.Type(Fitting(what, _editor.IsMarked ? 0 : Text.Length));

    /// <summary>As much of it as is allowed and has room behind what is there.</summary>
    private string Fitting(string text, int taken)
    {
        if (text.Length == 0) return text;
        text = text.ReplaceLineEndings(IsMultiline ? "\n" : " ");
        if (Accepts is { } accepts && !text.All(accepts)) text = string.Concat(text.Where(accepts));
        return Limit > 0 && text.Length > Limit - taken ? text[..Math.Max(0, Limit - taken)] : text;
    }

    private void ChangeLine(int by)
    {
        if (by == 0 || Label is null) return;
        var now = Label.Before(_editor.CaretSign);
        _editor.MoveToSign(Label.At(now.At + new Vector2(0, (0.3f - by * Font.LineHeight) * now.Size)));
    }

    private void Tell()
    {
        Show();
        Changed?.Invoke(Text);
    }

    private void Show()
    {
        if (Label is not null) Label.Text = Text;
        if (Placeholder is not null) Placeholder.Alpha = Text.Length == 0 ? 1 : 0;
    }
}
