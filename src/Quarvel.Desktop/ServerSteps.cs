using System.Collections;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop;

/// Steps of a script that turn the calendar forward, for the game and for the server inside, and that take the server away.
internal sealed class ServerSteps(ServerInside? server)
{
    /// The game stays open.
    public IEnumerator Pass(ScriptLine line)
    {
        var time = Read(line);
        server?.Pass(time);
        GameTime.Pass(time);
        yield break;
    }

    /// The player goes, and starts the game again when he comes back.
    public IEnumerator Leave(ScriptLine line)
    {
        // He can't go before the game has begun.
        yield return ScriptCommands.Until(() => Scenes.Running.Name is not ("Empty" or nameof(SceneName.FirstLoading)), 15, () => "the game does not start");
        yield return Pass(line);
        GameSceneLoader.Instance.BackToFirstScene();
        yield return ScriptCommands.Until(() => Scenes.Running.Name == nameof(SceneName.FirstScene), 15, () => "the game does not start again");
    }

    /// No server answers for that time.
    public IEnumerator Fail(ScriptLine line)
    {
        (server ?? throw new ScriptFailure("there is no server inside")).Fail(Read(line));
        yield break;
    }

    private static TimeSpan Read(ScriptLine line)
    {
        var count = line.Number("How long");
        var unit = line.Word("days, hours, minutes or seconds");
        line.End();
        return unit.TrimEnd('s') switch
        {
            "day" => TimeSpan.FromDays(count),
            "hour" => TimeSpan.FromHours(count),
            "minute" => TimeSpan.FromMinutes(count),
            "second" => TimeSpan.FromSeconds(count),
            _ => throw new ScriptFailure($"it needs days, hours, minutes or seconds, not {unit}"),
        };
    }
}
