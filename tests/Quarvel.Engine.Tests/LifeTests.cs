/*
 * Checks when a component's callbacks run, how one scene replaces another, and where anchored
 * rectangles end up. Witness writes each callback into the shared list Calls, and the tests
 * compare that list with the expected order after stepping GameLoop by hand. The game is global,
 * so it is reset before and after each test.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

public class LifeTests : IDisposable
{
    /// <summary>
    /// Static because Witness holds no reference to the test; the constructor empties it, since
    /// xUnit makes a new instance for each test but statics stay.
    /// </summary>
    private static readonly List<string> Calls = [];

    public LifeTests()
    {
        GameLoop.Reset();
        Calls.Clear();
    }

    public void Dispose() => GameLoop.Reset();

    private class Witness : Component
    {
        protected override void OnCreated() => Calls.Add("created");
        protected override void OnEnabled() => Calls.Add("enabled");
        protected override void OnStart() => Calls.Add("start");
        protected override void OnUpdate() => Calls.Add("update");
        protected override void OnDisabled() => Calls.Add("disabled");
        protected override void OnDestroyed() => Calls.Add("destroyed");
    }

    [Fact]
    public void An_object_lives_through_its_callbacks_in_order()
    {
        var thing = new SceneObject("Thing");
        thing.Add<Witness>();
        // Adding a component to an object that has not entered the scene calls nothing yet;
        // created and enabled come with Enter.
        Assert.Empty(Calls);

        thing.Enter();
        Calls.Add("init");
        GameLoop.Frame(0.02f);
        thing.SetActive(false);
        thing.SetActive(true);
        thing.Destroy();
        GameLoop.Frame(0.02f);

        // Start comes once, not again after the second enabled. Destroy waits: the next frame
        // still brings an update before disabled and destroyed.
        Assert.Equal(["created", "enabled", "init", "start", "update", "disabled", "enabled", "update", "disabled", "destroyed"], Calls);
        Assert.False(thing.Exists());
    }

    [Fact]
    public void A_new_scene_is_enabled_before_its_notice_and_starts_a_frame_later()
    {
        SceneObject.Create("Old").Add<Witness>();
        Scenes.Register("New", () => SceneObject.Create("Camera").Add<Witness>());
        Scenes.Loaded += _ => Calls.Add("loaded");
        Scenes.Load("New");

        GameLoop.Frame(0.02f);
        GameLoop.Frame(0.02f);

        // The old scene still gets its start and update after Load was called, and is destroyed
        // before the new one is created.
        Assert.Equal(["created", "enabled", "start", "update", "disabled", "destroyed", "created", "enabled", "loaded", "start", "update"], Calls);
    }

    [Fact]
    public void Places_on_a_canvas_follow_their_anchors_and_keep_their_world_place_when_moved()
    {
        var canvas = SceneObject.Rect("Canvas");
        canvas.RectTransform.Sized(720, 1280);
        canvas.Transform.LocalScale = new(0.01f);
        canvas.Enter();
        var corner = SceneObject.Rect("Corner");
        corner.RectTransform.At(1, 1, -20, -10).Sized(100, 50);
        corner.Enter(canvas);
        var filler = SceneObject.Rect("Filler");
        filler.RectTransform.Stretch(10);
        filler.Enter(canvas);

        // The anchor (1, 1) is the canvas corner at (360, 640); less (20, 10) that is (340, 630),
        // and the scale of 0.01 makes it (3.4, 6.3).
        Assert.Equal(new Vector3(3.4f, 6.3f, 0), corner.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1e-4f);
        // A margin of 10 on each side takes 20 from 720 and from 1280.
        Assert.Equal(new Vector2(700, 1260), filler.RectTransform.Size);

        corner.SetParent(filler);
        Assert.Equal(new Vector3(3.4f, 6.3f, 0), corner.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1e-4f);
        Assert.Equal(1, corner.Transform.LocalScale.X, 4);
    }
}
