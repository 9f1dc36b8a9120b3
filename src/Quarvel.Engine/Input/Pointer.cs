using System.Numerics;

namespace Quarvel.Engine;

/// What the player's finger does. The mouse is one too, as long as its button is down.
public static class Pointer
{
    private static readonly PerRun<Hand> Own = new(() => new());

    private static List<Touch> Current => Own.Value.Current;

    /// Off, all fingers but the first are ignored.
    public static ref bool MultiTouch => ref Own.Value.MultiTouch;

    public static IReadOnlyList<Touch> Touches => Current;

    /// Of the first finger, or where the mouse rests.
    public static Vector2 Position => Own.Value.Position;

    /// Also true in the frame of the press.
    public static bool IsDown => Current is [{ Phase: not TouchPhase.Ended }, ..];

    public static bool WasPressed => Current is [{ Phase: TouchPhase.Began }, ..];
    public static bool WasReleased => Current is [{ Phase: TouchPhase.Ended }, ..];

    /// Any finger lies on something of the interface, also in the frame of its release.
    public static bool IsOverUi
    {
        get
        {
            foreach (var touch in Current)
                if (touch.IsOverUi) return true;
            return false;
        }
    }

    /// Turns of the mouse wheel in this frame; up is positive.
    public static float Wheel => Own.Value.Wheel;

    /// Seconds since the player last touched, pointed, turned the wheel or used a key.
    public static double Rest => Time.UnscaledNow - Own.Value.LastStir;

    /// The host tells before each frame where a finger is.
    /// `position`: From (0, 0), the lower left corner of the game's picture, to (1, 1).
    public static void Feed(Vector2 position, bool down, int id = 0) => Own.Value.Fed[id] = (position, down);

    public static void FeedWheel(float turns) => Own.Value.FedWheel += turns;

    /// Where to touch to hit the middle of that object.
    public static Vector2 PlaceOf(SceneObject thing)
    {
        var middle = thing.Transform is RectTransform rect ? rect.WorldBox().Center : new(thing.Transform.Position.X, thing.Transform.Position.Y);
        return Picking.CameraOf(thing)?.ToScreen(middle) ?? default;
    }

    /// That object stays, but what it shows or does has changed: a second quick tap wasn't meant for it.
    public static void Startle(SceneObject thing)
    {
        if (Picking.At(Position)?.Object.IsBelow(thing) == true) Own.Value.Aim.Startle(Position);
    }

    /// Whether a tap there would press something, or come too soon after it has changed.
    internal static bool IsSure(Vector2 position) => Own.Value.Aim.IsSure(position);

    internal static void Run()
    {
        var own = Own.Value;
        (own.Wheel, own.FedWheel) = (own.FedWheel, 0);
        Current.RemoveAll(t => t.Phase == TouchPhase.Ended);
        var before = own.Position;
        foreach (var (id, (position, down)) in own.Fed)
        {
            var touch = Current.Find(t => t.Id == id);
            // A finger that was ignored when it landed stays so until it lifts.
            var lands = down && own.Landed.Add(id);
            if (!down) own.Landed.Remove(id);
            if (touch is null && lands && (MultiTouch || Current.Count == 0)) Current.Add(touch = new(id) { Position = position, Origin = position });
            else if (touch is not null) Move(touch, position, down);
            if (Current.Count == 0 || touch == Current[0]) own.Position = position;
        }
        if (Current.Count > 0 || Wheel != 0 || own.Position != before || Keys.AreUsed) own.LastStir = Time.UnscaledNow;
        own.Aim.Watch(own.Position);
        for (var i = 0; i < Current.Count; i++)
        {
            if (i == 0) Answer(own, Current[0]);
            else Current[i].IsOverUi = Picking.At(Current[i].Position) is { IsUi: true };
        }
        if (Wheel != 0 || Pages != 0) own.Aim.Lead();
        if (Wheel != 0) Picking.At(Position)?.Object.Tell<IWheel, float>((w, turns) => w.OnWheel(turns), Wheel);
        if (Pages != 0) Leaf(Pages);
    }

    private static void Answer(Hand own, Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && !own.Aim.Press(touch.Position)) touch.Use();
        own.Events.Run(touch);
        if (touch.Dragged is not null) own.Aim.Lead();
    }

    private static int Pages => (Keys.Beats(Key.PageUp) ? 1 : 0) - (Keys.Beats(Key.PageDown) ? 1 : 0);

    /// Meant for what lies under the mouse, or else for what fills the screen.
    private static void Leaf(float pages)
    {
        var leafed = Picking.At(Position)?.Object.Bearer<IWheel>() ?? Picking.At(new(0.5f))?.Object.Bearer<IWheel>();
        leafed.TellOwn<IWheel, float>((w, count) => w.OnPage(count), pages);
    }

    private static void Move(Touch touch, Vector2 position, bool down)
    {
        touch.Phase = down ? TouchPhase.Held : TouchPhase.Ended;
        touch.Step = touch.Camera.Exists() ? (position - touch.Position) * touch.Camera.View.Size : default;
        touch.Position = position;
    }

    private sealed class Hand
    {
        public readonly List<Touch> Current = [];
        public readonly Dictionary<int, (Vector2 Position, bool Down)> Fed = [];
        public readonly HashSet<int> Landed = [];
        public readonly TouchEvents Events = new();
        public readonly Aim Aim = new();
        public bool MultiTouch = true;
        public Vector2 Position;
        public float Wheel, FedWheel;
        public double LastStir;
    }
}
