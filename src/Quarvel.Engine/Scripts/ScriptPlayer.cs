using System.Collections;

namespace Quarvel.Engine;

/// Plays the game by a list of steps, through the same fingers and keys that a player has. It fails when a step does, and when the game logs an error.
public sealed class ScriptPlayer
{
    private readonly string _name;
    private readonly List<ScriptLine> _lines;
    private readonly Action? _whenOver;
    private readonly Run _run = Run.Current;
    private ScriptLine? _line;
    private string? _firstError;

    private ScriptPlayer(string name, string script, Action? whenOver) => (_name, _lines, _whenOver) = (name, ScriptLine.Read(script), whenOver);

    public bool IsOver { get; private set; }

    /// What went wrong; null while all is well.
    public string? Failure { get; private set; }

    /// A step may fail by bad luck, as in a lost battle; an error never comes by luck.
    public bool HeardError => _firstError is not null;

    public static ScriptPlayer PlayFile(string path, Action? whenOver = null) => Play(Path.GetFileName(path), File.ReadAllText(path), whenOver);

    public static ScriptPlayer Play(string name, string script, Action? whenOver = null)
    {
        var player = new ScriptPlayer(name, script, whenOver);
        Log.Written += player.Hear;
        new Routine(player.Steps()) { OnFailure = player.Fail }.Begin();
        return player;
    }

    private IEnumerator Steps()
    {
        foreach (var line in _lines)
        {
            _line = line;
            if (!ScriptCommands.Has(line.Word("A command"))) throw new ScriptFailure("there is no such command");
            line.Rewind();
        }
        _line = _lines.FirstOrDefault();
        // The first scene comes with the first frame.
        yield return null;
        foreach (var line in _lines)
        {
            _line = line;
            Log.Info($"{_name} {line.Row}: {line.Text}");
            yield return ScriptCommands.Start(line);
        }
        End(null);
    }

    private void Fail(Exception failure)
    {
        if (GameLoop.Draw is not null) Screenshot.Save(Path.Combine(ScriptCommands.PictureFolder, $"failed-{Path.GetFileNameWithoutExtension(_name)}.png"));
        var why = failure is ScriptFailure ? failure.Message : $"{failure}";
        End($"{Place}\n{char.ToUpperInvariant(why[0])}{why[1..]}.\n{OnScreen.Describe()}");
    }

    private void End(string? failure)
    {
        Log.Written -= Hear;
        (Failure, IsOver) = (HeardError ? $"{_firstError}\n{failure}".TrimEnd() : failure, true);
        if (Failure is null) Log.Info($"{_name}: done");
        else Log.Error(Failure);
        _whenOver?.Invoke();
    }

    private void Hear(string text, bool isError)
    {
        if (isError && Run.Current == _run) _firstError ??= $"{Place}\nThe game logged an error: {text}";
    }

    private string Place => $"{_name}, line {_line?.Row}: {_line?.Text}";
}
