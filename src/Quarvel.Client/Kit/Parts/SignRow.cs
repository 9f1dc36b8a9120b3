/*
 * Collects buttons as placing actions with a share of the width, and builds them when Place gets
 * the screen and the row. Add has to come before Place, which counts the signs and sums their
 * shares.
 */
using System.Linq.Expressions;

namespace Quarvel.Client.Kit;

/// The buttons at the foot of a popup or a screen, side by side.
internal sealed class SignRow<T> where T : Component
{
    private const float Gap = 16, WidestSign = 300;

    private readonly List<(float Share, Action<T, SceneObject, float> Place)> _signs = [];

    public bool IsEmpty => _signs.Count == 0;

    public void Add(Meaning meaning, string key, Action<T> press, Expression<Func<T, SetTextBlock?>>? caption, float share, Action<T, Button>? more) =>
        _signs.Add((share, (screen, row, wide) =>
        {
            var sign = row.Sign($"{meaning}Button", meaning, 0, 0, wide, Ui.MediumSign, key);
            sign.Clicked += () =>
            {
                // A popup that is already closing ignores further clicks.
                if (screen is not BasePopup { IsClosing: true }) press(screen);
            };
            if (caption is not null) screen.Keep(caption, sign.Caption());
            more?.Invoke(screen, sign);
        }));

    public void Place(T screen, SceneObject row)
    {
        // One that is hidden leaves its room to the others.
        var line = row.Add<RowLayout>();
        (line.Spacing, line.Gather) = (Gap, new(0.5f));
        // SizeDelta is taken as the width, so the row needs a fixed size, not stretched anchors.
        var room = row.RectTransform.SizeDelta.X - (_signs.Count - 1) * Gap;
        if (_signs.Count == 1) room = Math.Min(room, WidestSign);
        // In a row 632 wide, shares 1 and 3 divide 616 into 154 and 462.
        foreach (var (share, place) in _signs) place(screen, row, MathF.Round(room * share / _signs.Sum(sign => sign.Share)));
    }
}
