/*
 * Checks that pooled objects return in the state their template gave them, and that resources are
 * made once and shared. The constructor registers the templates nested in this class, and
 * Pool.Spawn then finds them by path. Witness records what an object looks like at the moment it
 * is enabled, so the tests can see whether place, parent and scale were set before that. The last
 * test leaves the pool aside and loads resources, at once and in the background.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

public class PoolTests : IDisposable
{
    private static readonly List<string> Calls = [];

    public PoolTests()
    {
        GameLoop.Reset();
        Calls.Clear();
        Templates.Register(typeof(PoolTests).Assembly);
    }

    public void Dispose() => GameLoop.Reset();

    private class Witness : Component
    {
        protected override void OnCreated() => Calls.Add("created");
        /// <summary>
        /// Reads the state during the callback, so a place or parent set only after enabling would
        /// show up here as a wrong entry.
        /// </summary>
        protected override void OnEnabled() => Calls.Add($"enabled under {Owner.Parent?.Name} at {Transform.LocalPosition.X}, size {Transform.LocalScale.X}");
        protected override void OnDisabled()
        {
            Calls.Add("disabled");
            // Recycling disables the object, which leads back here in the middle of recycling; the
            // pool has to bear this second call without looping or keeping the object twice.
            Pool.Recycle(Owner);
        }
    }

    [Template("Prefabs/Arrow")]
    private static class ArrowTemplate
    {
        private static SceneObject Build()
        {
            var arrow = new SceneObject("Arrow");
            arrow.Transform.LocalPosition = new(2, 0, 0);
            arrow.Add<Witness>();
            return arrow;
        }
    }

    [Template("Prefabs/Troops/*")]
    private static class TroopTemplate
    {
        /// <summary>
        /// The name is what the star stands for in the path, such as 1027; null makes Spawn return
        /// null too.
        /// </summary>
        public static SceneObject? Build(string name) => name == "9999" ? null : new(name);
    }

    [Fact]
    public void An_object_comes_back_as_its_template_made_it()
    {
        var field = SceneObject.Create("Field");
        var arrow = Pool.Spawn("Prefabs/Arrow", field, new Vector3(5, 0, 0))!;
        arrow.Transform.LocalScale = new(3);
        Pool.Recycle(arrow);
        // If the second call put the arrow into the pool again, the two Spawn calls below would
        // hand out the same object twice.
        Pool.Recycle(arrow);
        Assert.Empty(field.Children);
        Assert.False(arrow.Active);

        Assert.Same(arrow, Pool.Spawn("Prefabs/Arrow", field));
        Assert.NotSame(arrow, Pool.Spawn("Prefabs/Arrow", field));
        // The second life has x = 2 from the template, not 5 from the first spawn, and size 1
        // although it was set to 3.
        Assert.Equal(["created", "enabled under Field at 5, size 1", "disabled", "enabled under Field at 2, size 1"], Calls.Take(4));
    }

    [Fact]
    public void Free_objects_outlive_their_scene_but_dead_ones_are_not_given_out()
    {
        Pool.Warm("Prefabs/Arrow", 2);
        // Warmed objects are built but not yet created in the sense of the callbacks; that waits
        // for the first Spawn.
        Assert.Empty(Calls);
        var first = Pool.Spawn("Prefabs/Arrow")!;
        Pool.Recycle(first);
        Scenes.Register("Next", () => { });
        Scenes.Load("Next");
        GameLoop.Frame(0.02f);
        Assert.Same(first, Pool.Spawn("Prefabs/Arrow"));
        Pool.Recycle(first);
        // The dead object still lies in the pool here, so Spawn has to pass over it.
        first.DestroyNow();
        Assert.True(Pool.Spawn("Prefabs/Arrow").Exists());
    }

    [Fact]
    public void A_delayed_recycling_spares_the_next_life()
    {
        var arrow = Pool.Spawn("Prefabs/Arrow")!;
        // This delay belongs to the first life. The arrow is recycled and spawned again at once,
        // so when 0.1 seconds are over it must not touch the second life.
        Pool.Recycle(arrow, 0.1f);
        Pool.Recycle(arrow);
        Pool.Spawn("Prefabs/Arrow");
        Pool.Recycle(arrow, 0.2f);
        // After 0.15 seconds the first delay has run out and the second has not; the fourth frame
        // reaches 0.2 and ends this life.
        for (var i = 0; i < 3; i++) GameLoop.Frame(0.05f);
        Assert.True(arrow.Active);
        GameLoop.Frame(0.05f);
        Assert.False(arrow.Active);
    }

    [Fact]
    public void One_template_can_cover_a_family_of_paths()
    {
        Assert.Equal("1027", Pool.Spawn("Prefabs/Troops/1027")!.Name);
        Assert.Null(Pool.Spawn("Prefabs/Troops/9999"));
        Assert.Null(Pool.Spawn("Prefabs/Nothing"));
    }

    [Fact]
    public void Resources_are_made_once_by_the_nearest_maker_also_in_the_background()
    {
        var made = 0;
        Resources.Register("Test/", path => $"text {path} {Interlocked.Increment(ref made)}");
        Resources.Register("Test/Own/", path => path.EndsWith('x') ? null : "own");
        Assert.Equal("own", Resources.Load<string>("Test/Own/a"));
        // The maker with the longer prefix returns null for this path, so the shorter prefix takes
        // over. The count of 1 shows that it had made nothing before.
        Assert.Equal("text Test/Own/x 1", Resources.Load<string>("Test/Own/x"));
        // The maker builds a new string on each call, so the same reference means the first result
        // was kept.
        Assert.Same(Resources.Load<string>("Test/Own/x"), Resources.Load<string>("Test/Own/x"));
        Assert.Null(Resources.Load<Sprite>("Test/Own/x"));

        var arrived = "";
        using var gate = new ManualResetEventSlim();
        Resources.Register("Test/Slow/", path =>
        {
            gate.Wait();
            return $"text {path}";
        });
        var loading = Resources.LoadInBackground<string>("Test/Slow/b").OnDone(text => arrived = text);
        // The maker is still blocked at the gate; the frame has to pass without waiting for it.
        GameLoop.Frame(0.01f);
        Assert.Equal("", arrived);
        gate.Set();
        // Frames must go on while waiting, because the result is handed over in a frame and not on
        // the background thread.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            GameLoop.Frame(0.01f);
            return loading.IsDone;
        }, TimeSpan.FromMinutes(1)));
        Assert.Equal("text Test/Slow/b", arrived);
        loading.Release();
        // Release dropped the kept text, so the maker runs again; the gate is already open and
        // does not block it.
        Assert.NotSame(arrived, Resources.Load<string>("Test/Slow/b"));
    }
}
