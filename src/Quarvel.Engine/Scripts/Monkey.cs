/*
 * Sends random input to the game as one routine. Play keeps the device open around Steps, and each
 * step lists the controls that a finger can reach, draws a number from 0 to 99 and yields one
 * routine that feeds the pointer, the keys or a new size. The draws share one seeded generator, so
 * an added or reordered draw changes what a seed plays from there on. A set of controls that stays
 * the same for too long ends the run with a ScriptFailure.
 */
using System.Collections;
using System.Numerics;

namespace Quarvel.Engine;

/// Plays at random: presses, drags, types, resizes, waits. It fails where nothing leads on.
internal sealed class Monkey(int steps, int seed)
{
    /// So many steps with the same controls in reach, and it is stuck.
    private const int Patience = 250;

    private const string Letters = "aZ9 _-.éßЖ한日<>\"%{}'";

    private readonly Random _random = new(seed);
    private readonly Dictionary<string, int> _pressed = [];

    public IEnumerator Play()
    {
        Device.StaysOpen = true;
        try
        {
            yield return Steps();
        }
        finally
        {
            Device.StaysOpen = false;
        }
    }

    private IEnumerator Steps()
    {
        var (inReach, since) = ("", 0);
        for (var step = 0; step < steps; step++)
        {
            var controls = OnScreen.Objects().Where(o => o.Get<Control>() is not null && OnScreen.Obstacle(o) is null).ToList();
            // Sorted, so that the same controls in another order still count as the same screen.
            var now = string.Join(" ", controls.Select(o => o.Path).Order());
            if (now != inReach) (inReach, since) = (now, step);
            if (step % 250 == 0) Log.Info($"monkey at step {step}, {Environment.WorkingSet >> 20} MB, of them {GC.GetTotalMemory(false) >> 20} MB objects");
            // `since` is the step that first saw this set: if that was step 10, the failure comes
            // at step 261.
            if (step - since > Patience) throw new ScriptFailure($"nothing leads on from {(now == "" ? "a screen without controls" : now)}");
            // The arms are tried from the top, and a `when` that doesn't hold passes the number
            // on. A 40 presses a control if there is one; without controls it falls through to `<
            // 82` and touches anywhere.
            var what = _random.Next(100);
            yield return what switch
            {
                // Something is going on, and the only button would end it.
                < 30 when controls.Count == 1 => Wait.RealSeconds(3),
                < 60 when controls.Count > 0 => Press(Choose(controls)),
                < 75 when controls.Count > 0 => Touch("drags", Pointer.PlaceOf(Choose(controls)), Anywhere()),
                < 82 => Touch("touches", Anywhere(), null),
                < 90 => Touch("drags", Anywhere(), Anywhere()),
                < 93 => Type(),
                < 96 => Back(),
                < 97 => Resize(),
                _ => Wait.RealSeconds(_random.NextSingle() * 4),
            };
            yield return Wait.RealSeconds(_random.NextSingle() * 0.4f);
        }
    }

    /// Every other time what it pressed least, or the large pages would keep it.
    private SceneObject Choose(List<SceneObject> controls)
    {
        var chosen = controls[_random.Next(controls.Count)];
        // Paths not chosen yet count as 0, and of equal counts the first in the list wins. Drags
        // raise the count as well as presses.
        if (_random.Next(2) == 0) chosen = controls.MinBy(c => _pressed.GetValueOrDefault(c.Path))!;
        _pressed[chosen.Path] = _pressed.GetValueOrDefault(chosen.Path) + 1;
        return chosen;
    }

    private static IEnumerator Press(SceneObject control) => Touch($"presses {control.Path} at", Pointer.PlaceOf(control), null);

    private static IEnumerator Touch(string what, Vector2 from, Vector2? to)
    {
        Log.Info($"monkey {what} {from.X:0.00} {from.Y:0.00}{(to is { } end ? $" to {end.X:0.00} {end.Y:0.00}" : "")}");
        Pointer.Feed(from, true);
        yield return null;
        // A tap has no `to` and skips this loop. A drag moves an eighth of the way each frame, and
        // i = 8 lands exactly on `to` before the finger lifts.
        for (var i = 1; to is { } at && i <= 8; i++)
        {
            Pointer.Feed(Vector2.Lerp(from, at, i / 8f), true);
            yield return null;
        }
        Pointer.Feed(to ?? from, false);
        yield return null;
    }

    private IEnumerator Type()
    {
        Log.Info("monkey types");
        // Counts down to 0 inclusive, so 1 to 40 letters arrive within one frame.
        for (var i = _random.Next(40); i >= 0; i--) Keys.FeedText(Letters[_random.Next(Letters.Length)]);
        yield return null;
    }

    private static IEnumerator Back()
    {
        Log.Info("monkey goes back");
        Keys.Feed(Key.Escape, true);
        yield return null;
        Keys.Feed(Key.Escape, false);
        yield return null;
    }

    private IEnumerator Resize()
    {
        var (width, height) = (_random.Next(300, 900), _random.Next(500, 1200));
        Log.Info($"monkey resizes to {width} x {height}");
        Device.Resize(width, height);
        yield return null;
    }

    private Vector2 Anywhere() => new(_random.NextSingle(), _random.NextSingle());
}
