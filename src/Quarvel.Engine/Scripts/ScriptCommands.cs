/*
 * Maps the first word of a script line to a method that reads the remaining words and returns a
 * routine. ScriptPlayer asks Has for all lines before it plays any, then calls Start for one line
 * after another. Commands take their words from left to right and call End, which rejects
 * leftovers, before they touch the game. Those that point at something go through Reach, which
 * waits for the target, and then feed Pointer; the others feed Keys or call the engine. A finger
 * put down by `carry` stays down across lines until something lifts it.
 */
using System.Collections;
using System.Numerics;

namespace Quarvel.Engine;

/// The steps that a script can take. The game adds its own with `Add`, and what can be waited for with `AddState`.
public static class ScriptCommands
{
    /// Seconds that a step waits for what it needs, unless the line says otherwise with `within`.
    private const float Patience = 30;

    /// <summary>
    /// Command names are case-sensitive, unlike the states below. Add writes to the same table, so
    /// a game can replace a built-in command by using its name.
    /// </summary>
    private static readonly Dictionary<string, Func<ScriptLine, IEnumerator>> Known = new()
    {
        ["press"] = Press, ["hold"] = Hold, ["drag"] = line => Drag(line, true), ["carry"] = line => Drag(line, false), ["drop"] = Drop, ["type"] = Type, ["key"] = PressKey, ["back"] = Back,
        ["wait"] = WaitFor, ["check"] = Check, ["picture"] = Picture, ["speed"] = Speed, ["open"] = Open, ["quit"] = Quit,
        ["size"] = Size, ["monkey"] = Monkey,
    };

    private static readonly Dictionary<string, Func<object?>> States = new(StringComparer.OrdinalIgnoreCase) { ["scene"] = () => Scenes.Running.Name };

    /// From one tap to the next for somebody in a hurry.
    private const float TapSeconds = 0.15f;

    /// Where pictures go.
    internal const string PictureFolder = "artifacts";

    /// `steps`: Reads the rest of the line and runs as a routine; whatever fails is thrown as a `ScriptFailure`.
    public static void Add(string name, Func<ScriptLine, IEnumerator> steps) => Known[name] = steps;

    /// For `wait for NAME = VALUE` and `check NAME = VALUE`.
    public static void AddState(string name, Func<object?> read) => States[name] = read;

    internal static bool Has(string name) => Known.ContainsKey(name);

    /// <summary>
    /// Takes the command's own word first, so the line must stand at its beginning; ScriptPlayer
    /// rewinds it after checking the names.
    /// </summary>
    internal static IEnumerator Start(ScriptLine line) => Known[line.Word("A command")](line);

    /// Goes on as soon as it is true.
    public static IEnumerator Until(Func<bool> isSo, float seconds, Func<string> failure)
    {
        // The condition is tested before the time, so what is already true costs no frame.
        // Dividing by Speed turns the delta back into real seconds, so patience doesn't shrink
        // when the game runs faster; a stalled frame counts as 0.1 at most.
        for (var waited = 0f; !isSo(); waited += Time.UnscaledDelta / Time.Speed)
        {
            if (waited > seconds) throw new ScriptFailure(failure());
            yield return null;
        }
    }

    private static IEnumerator Press(ScriptLine line)
    {
        var target = line.Target();
        // A number must be followed by `times`. `press Play 5 times` gives 5 taps, passed on as
        // one touch and 4 more; without a count it is one tap.
        var taps = line.Take("twice") ? 2 : !line.TryNumber(out var times) ? 1 : line.Take("times") ? (int)times : throw new ScriptFailure("it needs: press THIS 5 times");
        line.End();
        return Touch(target, 0, taps - 1);
    }

    private static IEnumerator Hold(ScriptLine line)
    {
        var target = line.Target();
        var seconds = line.Number("How long");
        line.End();
        return Touch(target, seconds);
    }

    /// `more`: Taps that follow at the same place, whatever lies there by then.
    private static IEnumerator Touch(ScriptTarget target, float seconds, int more = 0)
    {
        // The place is found once and kept for all taps. Each press lasts at least one frame
        // before the release.
        var place = new Found();
        yield return Reach(target, place);
        for (; more >= 0; more--)
        {
            Pointer.Feed(place.At, true);
            yield return seconds > 0 ? Wait.RealSeconds(seconds) : null;
            Pointer.Feed(place.At, false);
            yield return more > 0 ? Wait.RealSeconds(TapSeconds) : null;
        }
    }

    private static IEnumerator Drag(ScriptLine line, bool letsGo)
    {
        // Both ends are read before anything moves, as words can only be taken in order.
        var (from, to) = (line.Target(), line.Take("to") ? line.Target() : throw new ScriptFailure("it needs: THIS to THAT"));
        var seconds = line.Take("in") ? line.Number("How long") : 0.3f;
        line.End();
        var (start, end) = (new Found(), new Found());
        // Both places are settled before the finger goes down, so what the drag itself moves can't
        // shift its path.
        yield return Reach(from, start);
        yield return Reach(to, end);
        Pointer.Feed(start.At, true);
        // Starts a twentieth of the way along, whatever the frame rate. The time passed includes
        // Speed, so at speed 2 the drag takes half the real time. A duration of 0 skips the loop
        // and goes straight to the end.
        yield return null;
        // A list follows from the second step on: the first one is the same on every machine.
        for (var passed = seconds / 20; passed < seconds; passed += Time.UnscaledDelta)
        {
            Pointer.Feed(Vector2.Lerp(start.At, end.At, passed / seconds), true);
            yield return null;
        }
        Pointer.Feed(end.At, true);
        yield return Wait.Frames(2);
        if (letsGo) yield return LetGo();
    }

    private static IEnumerator Drop(ScriptLine line)
    {
        line.End();
        return LetGo();
    }

    private static IEnumerator LetGo()
    {
        // Lifts where the finger already is, so that letting go adds no movement.
        Pointer.Feed(Pointer.Position, false);
        yield return null;
    }

    /// Waits until a finger can touch it and it has stopped moving, or goes on and on.
    private static IEnumerator Reach(ScriptTarget target, Found found)
    {
        var (why, still) = ("", 0);
        // `why` is refilled at each look, so the failure tells what was wrong last. It is empty
        // when the target could be reached but the other conditions didn't hold.
        yield return Until(() => target.Place(out why) is { } place && IsStill(place) && Pointer.IsSure(place), Patience, () => why == "" ? $"{target} keeps moving" : why);

        bool IsStill(Vector2 place)
        {
            // The place starts at (-1, -1), so the first look at a target on the screen counts as
            // movement, and the third look at the same spot is enough. Something that never rests
            // is accepted at the 61st look, where it was last seen.
            still = Vector2.Distance(place, found.At) < 0.002f ? still + 1 : 0;
            found.At = place;
            return still >= 2 || ++found.Tries > 60;
        }
    }

    private static IEnumerator Type(ScriptLine line)
    {
        var text = line.Word("A text in quotes");
        line.End();
        foreach (var letter in text) Keys.FeedText(letter);
        yield return Wait.Frames(2);
    }

    private static IEnumerator PressKey(ScriptLine line)
    {
        var name = line.Word("A key");
        var seconds = line.TryNumber(out var held) ? held : 0;
        line.End();
        // Of a digit the game hears only what it writes.
        var isDigit = name is [>= '0' and <= '9'];
        if (isDigit) Keys.FeedText(name[0]);
        // The names are looked up before HoldKeys starts, so an unknown key in a combination such
        // as A+B fails with none of them pressed.
        return HoldKeys(isDigit ? [] : [.. name.Split('+').Select(Named)], seconds);
    }

    /// <summary>
    /// The cast to a nullable key makes a missing name come out as null and not as the enum's zero
    /// value.
    /// </summary>
    private static Key Named(string name) =>
        Enum.GetValues<Key>().Cast<Key?>().FirstOrDefault(key => name.Equals($"{key}", StringComparison.OrdinalIgnoreCase)) ?? throw new ScriptFailure($"the game knows no key {name}");

    private static IEnumerator Back(ScriptLine line)
    {
        line.End();
        return HoldKeys([Key.Escape], 0);
    }

    private static IEnumerator HoldKeys(Key[] keys, float seconds)
    {
        foreach (var key in keys) Keys.Feed(key, true);
        yield return seconds > 0 ? Wait.RealSeconds(seconds) : null;
        foreach (var key in keys) Keys.Feed(key, false);
        yield return Wait.Frames(2);
    }

    private static IEnumerator WaitFor(ScriptLine line)
    {
        if (line.TryNumber(out var seconds))
        {
            line.End();
            yield return Wait.RealSeconds(seconds);
            yield break;
        }
        // `within` is read after the condition because it stands behind it in the line.
        if (!line.Take("for")) throw new ScriptFailure("it needs: wait SECONDS, or: wait for SOMETHING");
        var (isSo, failure) = Condition(line);
        var patience = line.Take("within") ? line.Number("How long") : Patience;
        line.End();
        yield return Until(isSo, patience, () => $"{failure()} after {patience} seconds");
    }

    private static IEnumerator Check(ScriptLine line)
    {
        var (isSo, failure) = Condition(line);
        line.End();
        // Judged once, at this moment; `wait for` is the form that gives the game time.
        if (!isSo()) throw new ScriptFailure(failure());
        yield break;
    }

    private static (Func<bool> IsSo, Func<string> Failure) Condition(ScriptLine line)
    {
        var isAbsent = line.Take("no");
        var target = line.Target();
        // Find also returns things that are covered or locked, so those count as present. With
        // `no`, the condition holds once nothing is found.
        if (!line.Take("=")) return (() => target.Find() is null == isAbsent, () => isAbsent ? $"{target} is still there" : $"there is no {target}");
        var value = line.Word("A value");
        // Before `=` the target serves only as the name of a state. An unknown name fails here at
        // once and isn't waited for. `check no scene = Menu` holds while any other scene runs.
        if (!States.TryGetValue($"{target}", out var read)) throw new ScriptFailure($"nobody knows {target}; there are {string.Join(", ", States.Keys)}");
        return (() => string.Equals($"{read()}", value, StringComparison.OrdinalIgnoreCase) != isAbsent, () => $"{target} is {read()}");
    }

    private static IEnumerator Picture(ScriptLine line)
    {
        var name = line.Word("A name");
        line.End();
        // Without drawing there is nothing to save, but the words have been checked all the same.
        if (GameLoop.Draw is null) yield break;
        if (Uploads.AreComing)
        {
            yield return Until(() => !Uploads.AreComing, Patience, () => "pictures are still being painted");
            yield return Wait.RealSeconds(0.2f);
        }
        Screenshot.Save(Path.Combine(PictureFolder, $"{name}.png"));
        yield return Wait.EndOfFrame;
    }

    private static IEnumerator Speed(ScriptLine line)
    {
        var speed = line.Number("The speed");
        line.End();
        // At 0, Until would divide 0 by 0, and its time limit would never be reached. The speed
        // stays for the lines that follow.
        Time.Speed = speed is > 0 and <= 100 ? speed : throw new ScriptFailure("the speed lies above 0 and up to 100");
        yield break;
    }

    private static IEnumerator Open(ScriptLine line)
    {
        var scene = line.Word("A scene");
        line.End();
        // Asked here because Load would throw an ArgumentException, which ScriptPlayer reports in
        // full instead of as a plain sentence.
        if (!Scenes.Has(scene)) throw new ScriptFailure($"there is no scene {scene}");
        Scenes.Load(scene);
        // Load only notes the name and the swap comes at the end of the frame, so the step has to
        // wait for it.
        yield return Until(() => Scenes.Running.Name == scene, Patience, () => $"{scene} does not open");
    }

    private static IEnumerator Size(ScriptLine line)
    {
        var (width, height) = ((int)line.Number("The width"), (int)line.Number("The height"));
        line.End();
        Device.Resize(width, height);
        yield return Wait.Frames(3);
    }

    private static IEnumerator Monkey(ScriptLine line)
    {
        var steps = (int)line.Number("How many steps");
        var seed = line.TryNumber(out var given) ? (int)given : Environment.TickCount;
        line.End();
        Log.Info($"monkey with seed {seed}");
        return new Monkey(steps, seed).Play();
    }

    private static IEnumerator Quit(ScriptLine line)
    {
        line.End();
        Device.Quit();
        yield break;
    }

    /// <summary>
    /// Carries the place out of Reach, since an iterator can't have `out` or `ref` parameters.
    /// </summary>
    private sealed class Found
    {
        public Vector2 At { get; set; } = new(-1);
        public int Tries { get; set; }
    }
}
