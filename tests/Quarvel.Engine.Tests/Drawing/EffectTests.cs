/*
 * Runs particle effects, figure animations and panel animators through GameLoop and checks their
 * state at chosen moments. Nothing moves by itself: Run turns seconds into frames of a fixed step,
 * so each expected number follows from the time that has passed. The loop is static and is reset
 * around each test.
 */
namespace Quarvel.Engine.Tests;

public class EffectTests : IDisposable
{
    private static readonly Sprite Dot = new(new Texture(2, 2, new byte[16]));

    public EffectTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    private static void Run(float seconds, float step = 0.02f)
    {
        // Rounds before the cast, since a float division such as 0.26 / 0.02 may fall just below
        // 13 and would lose a frame.
        for (var i = 0; i < (int)MathF.Round(seconds / step); i++) GameLoop.Frame(step);
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.04f)]
    public void An_effect_emits_the_same_at_any_frame_rate_and_ends(float step)
    {
        var effect = SceneObject.Create("Effect").Add<ParticleEffect>();
        effect.Recipe = new(Dot) { Duration = 0.6f, Rate = 50, Bursts = [(0, 5), (0.2f, 10)], Life = 1 };

        Run(0.4f, step);
        // After 0.4 seconds 50 * 0.4 = 20 particles have come from the rate and 5 + 10 from the
        // bursts, 35 in all.
        Assert.InRange(effect.Count, 34, 36);
        Run(0.4f, step);
        // Emission ends at 0.6 seconds with 30 + 15 = 45, and none has lived its full second yet.
        // The upper bound leaves room for one frame that runs past the end.
        Assert.InRange(effect.Count, 44, 46 + (int)(50 * step));
        Assert.False(effect.IsEmitting);
        Run(1, step);
        // At 1.8 seconds even those born at 0.6 are gone.
        Assert.False(effect.IsAlive);
    }

    [Fact]
    public void Stopping_lets_particles_fly_on_and_pausing_holds_them()
    {
        var parent = SceneObject.Create("Parent").Add<ParticleEffect>();
        var child = SceneObject.Create("Child", parent.Owner).Add<ParticleEffect>();
        parent.Recipe = child.Recipe = new(Dot) { Loops = true, Rate = 100, Life = 0.5f };
        Run(0.2f);

        parent.Pause();
        Run(1);
        // Pausing the parent holds the child too: a second is twice a particle's life, yet all 20
        // remain.
        Assert.Equal(20, child.Count);
        parent.Play();
        parent.Stop();
        Run(0.1f);
        // Stop also reaches the child, so no new ones come. The oldest are about 0.3 seconds old
        // and still live, and after another 0.5 all are past their life.
        Assert.Equal(20, child.Count);
        Run(0.5f);
        Assert.Equal(0, child.Count);
    }

    [Fact]
    public void A_figure_plays_its_clips_by_name()
    {
        var frames = Enumerable.Range(0, 4).Select(i => Dot with { Name = $"{i}" }).ToArray();
        var clips = new Dictionary<string, FigureClip> { ["Run"] = new([0, 1], 1, true), ["Attack"] = new([2, 3], 0.5f) };
        var figure = SceneObject.Create("Figure").Add<FigureRenderer>().Player;
        var ended = new List<string>();
        figure.Sheet = new(frames, clips);
        figure.Ended += ended.Add;
        string Shown() => figure.Now(out _)!.Name;

        figure.Play("Run");
        Run(1.6f);
        // A pass of "Run" takes 1 second over two frames, so 1.6 seconds is 0.6 into the second
        // pass, in the half of frame 1.
        Assert.Equal("1", Shown());
        // The sheet has no such clip, so the figure keeps running.
        figure.Play("Swim");
        Assert.Equal("Run", figure.Clip);

        figure.Play("Attack");
        figure.Speed = 2;
        // At double speed 0.2 seconds count as 0.4 of the clip's 0.5, which is in its second
        // frame.
        Run(0.2f);
        Assert.Equal("3", Shown());
        figure.IsFrozen = true;
        Run(1);
        Assert.Empty(ended);
        figure.IsFrozen = false;
        Run(1);
        Assert.Equal(["Attack"], ended);
        // A clip that does not loop tells its end once and stays on its last frame.
        Assert.Equal("3", Shown());
    }

    [Fact]
    public void A_figure_that_is_still_drawn_begins_to_move_in_its_last_look()
    {
        // The path becomes the name of the frame, so the frame on show tells which sheet the
        // figure wears.
        Resources.Register("Test/Figure/", path => new FigureSheet([Dot with { Name = path }], new Dictionary<string, FigureClip> { ["Run"] = new([0], 1, true) }));
        var figure = SceneObject.Create("Figure").Add<FigureRenderer>().Player;
        figure.Wear("Test/Figure/First");
        figure.Wear("Test/Figure/Second");
        // Clip and looks are asked for before a sheet has to be there. Whichever load ends first,
        // the last look worn must win and the clip must start.
        figure.Play("Run");
        Loading<FigureSheet>[] looks = [Resources.LoadInBackground<FigureSheet>("Test/Figure/First"), Resources.LoadInBackground<FigureSheet>("Test/Figure/Second")];
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Loads finish on their own time, so each try runs frames until the figure shows
            // something and both looks are done.
            Run(0.1f);
            return figure.Now(out _) is not null && looks.All(look => look.IsDone);
        }, TimeSpan.FromSeconds(30)));

        Run(1.5f);
        Assert.Equal("Test/Figure/Second", figure.Now(out _)!.Name);
        Assert.False(figure.HasEnded);
    }

    [Fact]
    public void A_panel_unfolds_or_shows_its_end_at_once()
    {
        var panel = SceneObject.Rect("Panel").Enter();
        var crown = SceneObject.Rect("Crown").Enter(panel);
        crown.RectTransform.AnchoredPosition = new(10, 20);
        var animator = panel.Add<Animator>();
        var called = 0;
        // The heights are added to where the crown already stands, at 20, so it starts at 320 and
        // settles at 20.
        var win = animator.Add("Win").MoveY("Crown", (0, 300), (0.5f, 0, Ease.Linear)).Scale("Crown", (0.5f, 1), (1, 2, Ease.Linear)).Call(0.2f, () => called++);
        animator.Add("Win_Skip").EndOf(win);

        animator.Play("Win");
        Assert.Equal(320, crown.RectTransform.AnchoredPosition.Y);
        Run(0.26f);
        // At 0.26 of 0.5 seconds 300 * 0.48 = 144 are left, plus 20 makes 164. The call at 0.2 has
        // come once.
        Assert.Equal((1, 164), (called, MathF.Round(crown.RectTransform.AnchoredPosition.Y)));
        Run(0.5f);
        // At 0.76 seconds the move is over, and the scale is 1 + 0.26 / 0.5 = 1.52.
        Assert.Equal((20, 1.5f), (crown.RectTransform.AnchoredPosition.Y, MathF.Round(crown.Transform.LocalScale.X, 1)));

        animator.Play("Win");
        animator.Play("Win_Skip");
        // No frame runs after Play, so the skipping state must set the final place and scale at
        // once.
        Assert.Equal((20, 2), (crown.RectTransform.AnchoredPosition.Y, crown.Transform.LocalScale.X));

        // The states only move it: whether it shows is for others to say.
        crown.SetActive(false);
        animator.Play("Win");
        Assert.False(crown.ActiveSelf);
    }
}
