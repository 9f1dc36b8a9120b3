namespace Quarvel.Engine;

/// Something that a camera draws by itself: a sprite, a figure, particles, a whole canvas.
/// All of them stand in one list, sorted by sorting layer, then order, then age.
public abstract class Renderer : Component
{
    public static List<Renderer> Running => Own.Value;

    private static readonly PerRun<List<Renderer>> Own = new(() => []);

    public SortingLayer SortingLayer { get; set; }
    public int Order { get; set; }

    /// One report is enough: the next frame fails the same way.
    internal bool HasFailed { get; set; }

    /// How many of its object's units a canvas unit is: on a canvas the same, in the field a hundredth.
    protected float Unit => IsOnCanvas ? 1 : 0.01f;

    private bool IsOnCanvas
    {
        get
        {
            for (var at = Transform; at is not null; at = at.Parent)
                if (at is RectTransform) return true;
            return false;
        }
    }

    /// What is lower on the screen stands in front: an order for each hundredth of a world unit.
    public static int OrderAt(float worldY) => -(int)MathF.Round(worldY * 100, MidpointRounding.ToEven);

    /// What lies on a canvas is drawn with it, by one camera alone.
    internal bool IsSeenBy(Camera camera) =>
        (camera.Sees >> Owner.Layer & 1) != 0 && (this is Canvas || !IsOnCanvas || GetInParents<Canvas>()?.Viewer is not { } viewer || viewer == camera);

    /// Derived classes that override these call them too.
    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled() => Running.Remove(this);

    public abstract void Draw(Painter painter, Camera camera);
}
