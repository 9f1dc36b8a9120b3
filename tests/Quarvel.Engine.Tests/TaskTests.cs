/*
 * Checks messages, timers and routines, the three ways in which game code runs later or elsewhere.
 * Each test lets callbacks write into _calls, often with the frame number, and steps GameLoop by
 * hand, so the whole order can be compared at the end. They also check how such work is ended: by
 * emptying a bag, by disabling the object, or by stopping a scheduler.
 */
using System.Collections;

namespace Quarvel.Engine.Tests;

public class TaskTests : IDisposable
{
    private readonly List<string> _calls = [];

    public TaskTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    /// <summary>
    /// Adds nothing of its own; it is there because routines are started on a component.
    /// </summary>
    private sealed class Actor : Component;

    private record Hit(int Damage);

    private void Frames(int count, float seconds = 0.05f)
    {
        for (var i = 0; i < count; i++) GameLoop.Frame(seconds);
    }

    [Fact]
    public void Messages_reach_their_listeners_in_order_whatever_these_do()
    {
        var bag = new Bag();
        IDisposable? last = null;
        MessageBus.Subscribe<Hit>(h =>
        {
            _calls.Add($"first {h.Damage}");
            // Publishes from inside a listener: Hit 2 runs through all listeners before Hit 1 goes
            // on to the next.
            if (h.Damage == 1) MessageBus.Publish(new Hit(2));
        }).AddTo(bag);
        // Must not keep the listeners after it from being called.
        MessageBus.Subscribe<Hit>(_ => throw new InvalidOperationException("on purpose"));
        MessageBus.Subscribe<Hit>(h =>
        {
            _calls.Add($"second {h.Damage}");
            // Runs for Hit 2 first and again for Hit 1, so disposing twice has to be harmless. The
            // last listener is gone before either message reaches it.
            last!.Dispose();
            MessageBus.Subscribe<Hit>(x => _calls.Add($"late {x.Damage}")).AddTo(bag);
        }).AddTo(bag);
        last = MessageBus.Subscribe<Hit>(h => _calls.Add($"gone {h.Damage}"));
        MessageBus.Subscribe<object>(_ => _calls.Add("other type"));

        MessageBus.Publish(new Hit(1));
        // A listener added during a message does not get that message, hence no late entry; the
        // one for object gets none, as the type has to match exactly.
        Assert.Equal(["first 1", "first 2", "second 2", "second 1"], _calls);

        bag.Clear();
        MessageBus.Publish(new Hit(3));
        // The listeners outside the bag still get Hit 3, but one only throws and the other waits
        // for another type, so the count stays at 4.
        Assert.Equal(4, _calls.Count);
    }

    [Fact]
    public void Timers_count_frames_and_seconds_until_their_bag_is_emptied()
    {
        var bag = new Bag();
        Timers.AfterFrames(0, () => _calls.Add($"0 frames: {Time.FrameCount}")).AddTo(bag);
        Timers.AfterFrames(2, () => _calls.Add($"2 frames: {Time.FrameCount}")).AddTo(bag);
        Timers.AfterSeconds(0.2f, () => _calls.Add($"0.2 s: {Time.FrameCount}")).AddTo(bag);
        Timers.EverySeconds(0.1f, () => _calls.Add($"beat: {Time.FrameCount}")).AddTo(bag);
        Frames(5);
        // A wait of n frames ends in frame n + 1. With 0.05 seconds a frame, the beat comes in
        // frames 2 and 4, and 0.2 seconds are over in frame 4.
        Assert.Equal(["0 frames: 1", "beat: 2", "2 frames: 3", "0.2 s: 4", "beat: 4"], _calls);

        // Only the beat is still running; it would come again in frame 6.
        bag.Dispose();
        Frames(5);
        Assert.Equal(5, _calls.Count);
    }

    [Fact]
    public void A_routine_waits_for_frames_time_conditions_and_inner_steps()
    {
        var open = false;
        var actor = SceneObject.Create("Actor").Add<Actor>();
        GameLoop.Draw = () => _calls.Add("draw");
        var routine = actor.Run(Steps());
        _calls.Add("caller goes on");
        Frames(2);
        GameLoop.Draw = null;
        Frames(2);
        open = true;
        Frames(2);
        // The routine runs up to its first yield inside Run, before the caller goes on. The 0.1
        // seconds count from frame 1 and end in frame 3; the condition is met in frame 5, and the
        // inner routine takes one frame more.
        Assert.Equal(["begun 0", "caller goes on", "frame 1", "draw", "drawn 1", "draw", "time 3", "open 5", "done 6"], _calls);
        Assert.True(routine.IsOver);

        IEnumerator Steps()
        {
            _calls.Add($"begun {Time.FrameCount}");
            yield return null;
            _calls.Add($"frame {Time.FrameCount}");
            // Goes on in the same frame, but after Draw.
            yield return Wait.EndOfFrame;
            _calls.Add($"drawn {Time.FrameCount}");
            yield return Wait.Seconds(0.1f);
            _calls.Add($"time {Time.FrameCount}");
            yield return Inner();
            yield return actor.Run(Last());
            _calls.Add($"done {Time.FrameCount}");
        }

        IEnumerator Last()
        {
            yield return null;
        }

        IEnumerator Inner()
        {
            yield return Wait.Until(() => open);
            _calls.Add($"open {Time.FrameCount}");
        }
    }

    [Fact]
    public void Routines_end_with_their_object_and_scheduled_ones_when_told()
    {
        var actor = SceneObject.Create("Actor").Add<Actor>();
        var scheduler = new Scheduler();
        actor.Run(Count("own"));
        // Would be due within the two frames below, but disabling the object drops it, and
        // enabling does not bring it back.
        actor.CallAfter(0.05f, () => _calls.Add("never"));
        scheduler.Run(Count("shared"));

        actor.Owner.SetActive(false);
        actor.Owner.SetActive(true);
        Frames(2);
        scheduler.StopAll();
        Frames(2);

        // Both routines begin at once. Disabling closes the first immediately, while the
        // scheduler's runs for two more frames until StopAll.
        Assert.Equal(["own", "shared", "own closed", "shared", "shared", "shared closed"], _calls);

        IEnumerator Count(string name)
        {
            // The finally block of an unfinished iterator runs only when it is disposed, so the
            // closed entry shows that a stopped routine is cleaned up and not just forgotten.
            try
            {
                while (true)
                {
                    _calls.Add(name);
                    yield return null;
                }
            }
            finally
            {
                _calls.Add($"{name} closed");
            }
        }
    }
}
