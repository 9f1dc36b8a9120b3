using System.Linq.Expressions;

namespace Quarvel.Client.Kit;

/// Builds a screen that fills the window. Its parts lie below each other, keep clear of a notch, and follow the window's height and the length of their texts.
public sealed class ScreenBuilder<T> where T : Component, new()
{
    /// Boards are a little wider than their parts.
    private const float Width = 720, Gap = 16, BoardSide = 56, BoardEdge = 40;

    private readonly float _top, _bottom;
    private readonly List<Action<T, SceneObject>> _parts = [], _trimmings = [];
    private readonly SignRow<T> _signs = new();
    private string? _backdrop;
    private float _side;
    private Color _ink = Letters.Chalk;
    private Action<T, SceneObject>? _board;

    internal ScreenBuilder(float top, float bottom, float side) => (_top, _bottom, _side) = (top, bottom, side);

    private float Wide => Width - 2 * _side;

    /// A picture behind everything: one of GUI/LobbyBackground, or a wall of the kit.
    public ScreenBuilder<T> Backdrop(string path)
    {
        _backdrop = path;
        return this;
    }

    /// Paper on a wooden board behind the parts, with a title on cloth. Popups get a way out, too.
    public ScreenBuilder<T> Board(string key, string tone = "Red")
    {
        (_side, _ink) = (BoardSide, Letters.Ink);
        _board = (screen, panel) =>
        {
            panel.Face("Panel");
            panel.Ribbon(Wide - 40, tone).Get<Label>()!.Says(key);
            if (screen is BasePopup popup) panel.CloseSign().Clicked += popup.OnBackPressed;
        };
        return this;
    }

    /// A title on cloth at the window's left edge, and for popups a way out at the right one. They lie in the 80 units above the parts.
    public ScreenBuilder<T> Title(string key, string tone = "Red") => Over((screen, root) =>
    {
        var head = root.With(SceneObject.Rect("Head"));
        (head.RectTransform.AnchorMin, head.RectTransform.AnchorMax, head.RectTransform.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        head.RectTransform.SizeDelta = new(0, 80);
        var notch = head.Add<SafeScreenHeaderAdapter>();
        (notch.header, notch.headerOriginLocalPosition) = (head.RectTransform, new(0, 80 - _top, 0));
        var ribbon = head.Ribbon(Width - 140, tone);
        ribbon.Get<Label>()!.Says(key);
        ribbon.Owner.Parent!.RectTransform.At(0, 1, -6, -6);
        if (screen is not BasePopup popup) return;
        var way = head.CloseSign();
        way.RectTransform.AnchoredPosition = new(-48, -40);
        way.Clicked += popup.OnBackPressed;
    });

    /// A text, the same each time. It is as high as it has lines.
    public ScreenBuilder<T> Text(string key, TextStyle? style = null, Color? color = null) => Add((_, column) => Write(column, style, color).Says(key));

    /// A text that the screen writes.
    public ScreenBuilder<T> Body(Expression<Func<T, SetTextBlock?>> field, TextStyle? style = null, Color? color = null) =>
        Add((screen, column) => screen.Keep(field, Write(column, style, color).Block()));

    /// Anything else. It gets a place of that height and the whole width.
    /// `grows`: Takes its share of the height that is left; stretch what lies in it.
    public ScreenBuilder<T> Part(float height, Action<T, SceneObject> fill, bool grows = false) => Add((screen, column) =>
    {
        var place = column.With(SceneObject.Rect("Part"));
        place.RectTransform.Sized(Wide, height);
        var wish = place.Add<LayoutElement>();
        (wish.PreferredHeight, wish.FlexibleHeight) = (height, grows ? 1 : 0);
        fill(screen, place);
    });

    /// Places side by side, equally wide.
    public ScreenBuilder<T> Row(float height, params Action<T, SceneObject>[] fills) => Part(height, (screen, place) =>
    {
        var wide = (Wide - (fills.Length - 1) * Gap) / fills.Length;
        for (var i = 0; i < fills.Length; i++) fills[i](screen, place.Part("Place", wide / 2 + i * (wide + Gap), height / 2, wide, height));
    });

    /// Equal places in rows; add the things to it at any time.
    public ScreenBuilder<T> Grid(float width, float height, Action<T, SceneObject> fill) => Add((screen, column) => fill(screen, column.Grid("Grid", Wide, new(width, height))));

    /// A list that takes the height that is left.
    /// `field`: Where the screen keeps it, to reload it or to glide to a row.
    public ScreenBuilder<T> List(Func<T, ListPlan> plan, Expression<Func<T, RecycledList?>>? field = null) => Part(0, (screen, place) =>
    {
        var list = place.List("List", plan(screen));
        if (field is not null) screen.Keep(field, list);
    }, true);

    /// Parts that can be scrolled when they don't fit into the height that is left.
    public ScreenBuilder<T> Scroll(Action<ScreenBuilder<T>> parts, Expression<Func<T, ScrollView?>>? field = null) => Part(0, (screen, place) =>
    {
        var scroll = place.Scroll("Scroll", Gap);
        var inner = new ScreenBuilder<T>(0, 0, _side) { _ink = _ink };
        parts(inner);
        inner.Fill(screen, scroll.Content!.Owner);
        if (field is not null) screen.Keep(field, scroll);
    }, true);

    public ScreenBuilder<T> GreenButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Confirm, key, press, caption);
    public ScreenBuilder<T> GoldButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Main, key, press, caption);
    public ScreenBuilder<T> PlainButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Neutral, key, press, caption);

    /// Buttons lie side by side below all other parts.
    public ScreenBuilder<T> Button(Meaning meaning, string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null, float share = 1, Action<T, Button>? more = null)
    {
        _signs.Add(meaning, key, press, caption, share, more);
        return this;
    }

    /// What lies over the parts, such as a header; hang it with RectTransform.At.
    public ScreenBuilder<T> Over(Action<T, SceneObject> trim)
    {
        _trimmings.Add(trim);
        return this;
    }

    public SceneObject Done()
    {
        var root = SceneObject.Rect(typeof(T).Name);
        root.RectTransform.Stretch();
        var screen = root.Add<T>();
        if (_backdrop is not null) root.Backdrop(_backdrop);
        var frame = root.With(SceneObject.Rect("Parts"));
        Hang(frame.RectTransform);
        var column = frame;
        if (_board is not null)
        {
            _board(screen, frame);
            column = frame.With(SceneObject.Rect("Column"));
            column.RectTransform.Stretch(0, 34, 0, 56);
        }
        column.Add<ColumnLayout>().Spacing = Gap;
        Fill(screen, column);
        foreach (var trim in _trimmings) trim(screen, root);
        return root;
    }

    private void Hang(RectTransform frame)
    {
        var half = Width / 2 - (_board is null ? _side : _side - BoardEdge);
        (frame.AnchorMin, frame.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (frame.OffsetMin, frame.OffsetMax) = (new(-half, _bottom), new(half, -_top));
        var notch = frame.Owner.Add<SafeScreenScrollviewAdapter>();
        (notch.scrollViewRect, notch.originTopMargin) = (frame, new(-half, _top));
    }

    private void Fill(T screen, SceneObject column)
    {
        if (!_signs.IsEmpty) Part(Ui.MediumSign, _signs.Place);
        foreach (var part in _parts) part(screen, column);
    }

    private Label Write(SceneObject column, TextStyle? style, Color? color)
    {
        var label = column.Text("Text", 0, 0, Wide, 0, style ?? Letters.OnPaper with { SmallestSize = 0 }, color ?? _ink);
        label.Owner.Add<ContentFitter>();
        return label;
    }

    private ScreenBuilder<T> Add(Action<T, SceneObject> part)
    {
        _parts.Add(part);
        return this;
    }
}
