namespace Quarvel.Engine;

/// <summary>Something that a camera draws by itself: a sprite, a figure, particles, a whole canvas.
/// All of them stand in one list, sorted by sorting layer, then order, then age.</summary>
public abstract class Renderer : Component
{
    public static List<Renderer> Running { get; } = [];

    public SortingLayer SortingLayer { get; set; }
    public int Order { get; set; }

    /// <summary>Derived classes that override these call them too.</summary>
    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled() => Running.Remove(this);

    public abstract void Draw(Painter painter, Camera camera);
}
