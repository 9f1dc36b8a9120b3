using System.Numerics;

namespace Quarvel.Engine.Tests;

public class TweenTests : IDisposable
{
    private readonly List<string> _calls = [];
    private readonly Transform _card = SceneObject.Create("Card").Transform;

    public void Dispose() => GameLoop.Reset();

    private static void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds / 0.05f); i++) GameLoop.Frame(0.05f);
    }

    [Fact]
    public void A_tween_waits_runs_its_rounds_and_tells_how_far_it_is()
    {
        _card.LocalPosition = new(1, 2, 3);
        _card.MoveLocalXTo(3, 0.1f).Delayed(0.1f).Eased(Ease.Linear).Looped(2, backAndForth: true)
            .OnStart(() => _calls.Add("start")).OnLoop(() => _calls.Add($"loop {_card.LocalPosition.X}"))
            .OnComplete(() => _calls.Add("complete"));
        Run(0.1f);
        Assert.Equal(1, _card.LocalPosition.X);
        Run(0.05f);
        Assert.Equal(new Vector3(2, 2, 3), _card.LocalPosition);
        Run(0.15f);
        Assert.Equal(new Vector3(1, 2, 3), _card.LocalPosition);
        Assert.Equal(["start", "loop 3", "loop 1", "complete"], _calls);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void Killing_finds_tweens_by_target_and_id_and_a_destroyed_target_ends_them()
    {
        var other = SceneObject.Create("Other").Transform;
        _card.ScaleTo(2, 1).OnComplete(() => _calls.Add("complete"));
        other.ScaleTo(2, 1).Named("grow");
        other.MoveLocalXTo(5, 1).OnComplete(() => _calls.Add("never"));
        Run(0.1f);
        Tweens.Kill(_card, complete: true);
        Tweens.Kill("grow");
        Assert.Equal(2, _card.LocalScale.X);
        Assert.InRange(other.LocalScale.X, 1.1f, 1.3f);
        other.Owner.DestroyNow();
        Run(1);
        Assert.Equal(["complete"], _calls);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void A_tween_stands_with_the_clock_and_restarts_where_it_began_while_real_time_goes_on()
    {
        var tween = _card.MoveLocalXTo(1, 0.2f).Eased(Ease.Linear);
        var real = Tweens.Whole(0, 10, 0.2f, v => _calls.Add($"{v}")).Eased(Ease.Linear).InRealTime();
        Run(0.1f);
        Time.Scale = 0;
        Run(0.1f);
        Assert.Equal(0.5f, _card.Position.X, 4);
        Assert.True(real.IsOver);
        Assert.Equal(["2", "5", "8", "10"], _calls.Distinct());

        Time.Scale = 1;
        tween.Restart();
        Run(0.05f);
        Assert.Equal(0.25f, _card.Position.X, 4);
        Run(0.15f);
        tween.Restart();
        Run(0.05f);
        Assert.Equal(0.25f, _card.Position.X, 4);
    }

    [Theory]
    [InlineData(0, 0f, 1)]
    [InlineData(10, 1f, 9)]
    [InlineData(10, 0f, 5)]
    public void A_punch_swings_and_comes_back_to_rest(int vibrato, float elasticity, int peaks)
    {
        var seen = new List<float> { 1 };
        _card.PunchScale(new(0.5f), 1, vibrato, elasticity).OnUpdate(() => seen.Add(_card.LocalScale.X));
        for (var i = 0; i < 1000; i++) GameLoop.Frame(0.001f);
        Assert.Equal(1, _card.LocalScale.X);
        Assert.Equal(1.5f, seen.Max(), 2);
        Assert.Equal(elasticity > 0, seen.Min() < 0.6f);
        var turns = Enumerable.Range(1, seen.Count - 2).Count(i => MathF.Abs(seen[i] - 1) > 0.02f && (seen[i] - seen[i - 1]) * (seen[i + 1] - seen[i]) < 0);
        Assert.Equal(peaks, turns);
    }

    [Fact]
    public void A_punch_during_a_punch_still_comes_back_to_rest()
    {
        _card.PunchScale(new(0.5f), 0.4f).OnComplete(() => _calls.Add("first over"));
        Run(0.1f);
        _card.PunchScale(new(0.5f), 0.4f);
        Run(0.05f);
        Assert.Equal(["first over"], _calls);
        Run(0.5f);
        Assert.Equal(1, _card.LocalScale.X);
    }

    [Fact]
    public void Paths_jumps_turns_and_shakes_go_their_way()
    {
        _card.FollowPath([new(1, 0, 0), new(1, 3, 0)], 0.4f, i => _calls.Add($"point {i} at {_card.Position.X}, {_card.Position.Y}"));
        Run(0.2f);
        Assert.Equal(new Vector3(1, 1, 0), _card.Position, (a, b) => Vector3.Distance(a, b) < 1e-4f);
        Run(0.2f);
        Assert.Equal(["point 0 at 1, 0", "point 1 at 1, 3"], _calls);

        _card.FollowPath([new(1, 3, 0)], 0.05f);
        Run(0.05f);
        _card.JumpTo(new(5, 3, 0), 2, 2, 0.4f);
        Run(0.1f);
        Assert.Equal(new Vector3(2, 5, 0), _card.Position, (a, b) => Vector3.Distance(a, b) < 1e-4f);
        Run(0.3f);

        _card.LocalAngles = new(0, 0, 350);
        _card.RotateTo(new Vector3(0, 0, 20), 0.2f).Eased(Ease.Linear);
        Run(0.1f);
        Assert.Equal(5, _card.LocalAngles.Z, 3);
        Run(0.1f);

        var farthest = 0f;
        _card.ShakePosition(1, new(0.3f, 0.1f, 0), fades: false).OnUpdate(() => farthest = MathF.Max(farthest, MathF.Abs(_card.Position.Y - 3)));
        Run(1);
        Assert.InRange(farthest, 0.01f, 0.1001f);
        Assert.Equal(new Vector3(5, 3, 0), _card.Position, (a, b) => Vector3.Distance(a, b) < 1e-4f);
    }

    [Fact]
    public void Every_ease_begins_at_0_ends_at_1_and_has_no_gaps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 3);
            Assert.Equal(1, ease.At(1), 3);
            for (var t = 0f; t < 1; t += 0.001f) Assert.True(MathF.Abs(ease.At(t + 0.001f) - ease.At(t)) < 0.03f, $"{ease} leaps at {t}");
        }
        Assert.True(Ease.OutBack.At(0.6f) > 1);
    }

    [Fact]
    public void Hundreds_of_tweens_make_no_garbage_while_they_run()
    {
        for (var i = 0; i < 300; i++)
        {
            _card.MoveTo(new(1, 2, 0), 100);
            _card.PunchScale(new(1), 100);
        }
        Run(0.5f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(0.5f);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 5000);
    }
}
