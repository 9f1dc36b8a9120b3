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
    private int _errors;

    private ScriptPlayer(string name, string script, Action? whenOver) => (_name, _lines, _whenOver) = (name, ScriptLine.Read(script), whenOver);

    public bool IsOver { get; private set; }

    /// What went wrong; null while all is well.
    public string? Failure { get; private set; }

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
        // The first scene comes with the first frame.
        yield return null;
        foreach (var line in _lines)
        {
            _line = line;
            Log.Info($"{_name} {line.Row}: {line.Text}");
            yield return ScriptCommands.Start(line);
        }
        End(_errors == 0 ? null : $"{_name}: the game logged {_errors} errors");
    }

    private void Fail(Exception failure)
    {
        if (GameLoop.Draw is not null) Screenshot.Save(Path.Combine(ScriptCommands.PictureFolder, $"failed-{Path.GetFileNameWithoutExtension(_name)}.png"));
        var why = failure is ScriptFailure ? failure.Message : $"{failure}";
        End($"{_name}, line {_line?.Row}: {_line?.Text}\n{char.ToUpperInvariant(why[0])}{why[1..]}.\n{OnScreen.Describe()}");
    }

    private void End(string? failure)
    {
        Log.Written -= Hear;
        (Failure, IsOver) = (failure, true);
        if (failure is null) Log.Info($"{_name}: done");
        else Log.Error(failure);
        _whenOver?.Invoke();
    }

    private void Hear(string text, bool isError)
    {
        if (isError && Run.Current == _run) Interlocked.Increment(ref _errors);
    }
}
