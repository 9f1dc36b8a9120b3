using System.Numerics;

namespace Quarvel.Engine;

/// Draws a tree of rectangles, parents first, then children in their order.
public sealed class Canvas : Renderer
{
    /// Screens are made for this size; the canvas grows where the window has more room.
    public static readonly Vector2 Design = new(720, 1280);

    private readonly CanvasList _list = new();
    private Canvas? _above;
    private uint _checked;
    private bool _overridesSorting;
    private Camera? _camera;

    public Canvas() => SortingLayer = SortingLayer.GUI;

    /// What a canvas that fills the screen measures now.
    public static Vector2 Reference => SizeFor(Engine.Camera.Aspect);

    /// The camera whose view it fills and that alone draws it; without one it stands in the world like a picture.
    public Camera? Camera
    {
        get => _camera;
        set
        {
            _camera = value;
            Fit();
        }
    }

    /// Gives a canvas that lies on another one its own place among all renderers; otherwise it is drawn with the one above.
    public bool OverridesSorting
    {
        get => _overridesSorting;
        set
        {
            _overridesSorting = value;
            CanvasList.Changes++;
        }
    }

    /// The topmost canvas of this tree.
    public Canvas Root => Above?.Root ?? this;

    internal bool StandsAlone => _overridesSorting || Above is null;

    /// Through which the player sees it.
    internal Camera? Viewer => Root._camera.OrNull() ?? Picking.Last(1u << Owner.Layer);

    private Canvas? Above
    {
        get
        {
            if (_checked == CanvasList.Changes) return _above;
            _checked = CanvasList.Changes;
            return _above = Owner.Parent?.GetInParents<Canvas>();
        }
    }

    public static Vector2 SizeFor(float aspect) =>
        aspect > Design.X / Design.Y ? new(Design.Y * aspect, Design.Y) : new(Design.X, Design.X / aspect);

    public override void Draw(Painter painter, Camera camera)
    {
        if (!IsDrawnBy(camera)) return;
        _list.Refresh(Owner);
        _list.Draw(painter, _list.FindCover(camera.View));
    }

    /// A picture on it fills the whole view, so that nothing behind it has to be drawn.
    internal bool Hides(Camera camera)
    {
        if (!IsDrawnBy(camera)) return false;
        _list.Refresh(Owner);
        return _list.FindCover(camera.View) >= 0;
    }

    private bool IsDrawnBy(Camera camera) => StandsAlone && (Root._camera.OrNull() is not { } own || own == camera);

    /// Whether the player would see any of it there. Nobody sees what is turned edge-on.
    public bool Shows(RectTransform part) => part.WorldBox() is { Width: > 0.001f, Height: > 0.001f } box && Viewer?.View.Overlaps(box) != false;

    /// The topmost thing at that point of the world that stops the pointer.
    public Graphic? Hit(Vector2 world, SceneObject? ignored = null)
    {
        _list.Refresh(Owner);
        return _list.Hit(world, ignored);
    }

    /// Canvases follow their cameras, then layouts settle.
    internal static void Prepare()
    {
        foreach (var renderer in Running)
            if (renderer is Canvas canvas) canvas.Fit();
        Layout.Settle();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Fit();
    }

    private void Fit()
    {
        if (!_camera.Exists() || Above is not null) return;
        var view = _camera.View;
        var size = SizeFor(view.Width / view.Height);
        var scale = new Vector3(view.Height / size.Y);
        RectTransform.SizeDelta = size;
        Transform.LocalScale = scale;
        var place = new Vector3(view.Center, Transform.Position.Z);
        if (Vector3.DistanceSquared(Transform.Position, place) > 1e-10f) Transform.Position = place;
    }
}
