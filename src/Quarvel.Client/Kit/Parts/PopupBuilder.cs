using System.Linq.Expressions;

namespace Quarvel.Client.Kit;

/// Builds a popup on a panel. Its parts lie below each other in the order in which they are added, its buttons side by side at the foot.
/// `height`: 0 for as high as its parts need; otherwise texts take the room that is left.
public sealed class PopupBuilder<T>(float width, float height) where T : BasePopup, new()
{
    private const float Side = 40, Roof = 64, Foot = 38, Gap = 16, LineHeight = 35;

    private readonly List<(float Height, bool Grows, Action<T, SceneObject> Fill)> _parts = [];
    private readonly SignRow<T> _signs = new();
    private readonly List<Action<T, SceneObject>> _trimmings = [];

    /// A title on cloth, the same each time.
    public PopupBuilder<T> Ribbon(string key, string tone = "Red") => Trim((_, panel) => panel.Ribbon(width - 76, tone).Get<Label>()!.Says(key));

    /// A title on cloth that the popup writes.
    public PopupBuilder<T> Ribbon(Expression<Func<T, SetTextBlock?>> field, string tone = "Red") => Trim((popup, panel) => popup.Keep(field, panel.Ribbon(width - 76, tone)));

    /// A way out at the corner. It does what the back key does.
    /// `beside`: So does a tap beside the panel. Off where something written would be lost, or where somebody waits.
    public PopupBuilder<T> WayOut(bool beside = true)
    {
        Trim((popup, panel) => panel.CloseSign().Clicked += popup.OnBackPressed);
        return beside ? ClosesOutside() : this;
    }

    /// Somebody who looks over the board's edge.
    public PopupBuilder<T> Guest(string who, Action<T, Guest>? keep = null) => Trim((popup, panel) =>
    {
        var guest = panel.Guest(who);
        keep?.Invoke(popup, guest);
    });

    /// A tap beside the panel does what the back key does.
    public PopupBuilder<T> ClosesOutside() => Trim((popup, panel) => panel.ClosesOutside(popup));

    /// A text on the paper, the same each time.
    public PopupBuilder<T> Text(string key, int lines = 3) => Part(lines * LineHeight, (_, place) => Write(place).Says(key), true);

    /// A text on the paper that the popup writes.
    public PopupBuilder<T> Body(Expression<Func<T, SetTextBlock?>> field, int lines = 3) => Part(lines * LineHeight, (popup, place) => popup.Keep(field, Write(place).Block()), true);

    public PopupBuilder<T> Icon(string icon, float size = 110) => Part(size, (_, place) => place.Icon(icon, place.RectTransform.SizeDelta.X / 2, size / 2, size));

    /// Anything else. It gets a place as wide as the paper and of that height.
    public PopupBuilder<T> Part(float height, Action<T, SceneObject> fill, bool grows = false)
    {
        _parts.Add((height, grows, fill));
        return this;
    }

    public PopupBuilder<T> GreenButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Confirm, key, press, caption);
    public PopupBuilder<T> GoldButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Main, key, press, caption);
    public PopupBuilder<T> PlainButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Neutral, key, press, caption);
    public PopupBuilder<T> RedButton(string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null) => Button(Meaning.Danger, key, press, caption);

    /// `caption`: Where the popup writes the button's text itself.
    /// `more`: Does the rest to the finished button.
    public PopupBuilder<T> Button(Meaning meaning, string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption = null, float share = 1, Action<T, Button>? more = null)
    {
        _signs.Add(meaning, key, press, caption, share, more);
        return this;
    }

    public SceneObject Done()
    {
        var panel = SceneObject.Rect(typeof(T).Name);
        var popup = panel.Add<T>();
        if (!_signs.IsEmpty) Part(Ui.MediumSign, _signs.Place);
        var needed = _parts.Sum(part => part.Height) + Math.Max(0, _parts.Count - 1) * Gap + Roof + Foot;
        var tall = height > 0 ? height : needed;
        panel.RectTransform.Sized(width, tall);
        panel.Face(Ui.Board(tall));

        var growing = _parts.Count(part => part.Grows);
        var (spare, top) = (tall - needed, tall - Roof);
        // Without a text to take it, the free room lies between the parts.
        var extra = growing > 0 ? spare / growing : 0;
        var gap = growing > 0 ? Gap : Gap + spare / (_parts.Count + 1);
        if (growing == 0) top -= spare / (_parts.Count + 1);
        foreach (var (high, grows, fill) in _parts)
        {
            var room = grows ? high + extra : high;
            fill(popup, panel.Part("Part", width / 2, top - room / 2, width - 2 * Side, room));
            top -= room + gap;
        }
        foreach (var trim in _trimmings) trim(popup, panel);
        return panel;
    }

    private PopupBuilder<T> Trim(Action<T, SceneObject> trim)
    {
        _trimmings.Add(trim);
        return this;
    }

    private static Label Write(SceneObject place)
    {
        var size = place.RectTransform.SizeDelta;
        return place.Text("Text", size.X / 2, size.Y / 2, size.X - 12, size.Y, Letters.OnPaper with { Size = 30 }, Letters.Ink);
    }
}
