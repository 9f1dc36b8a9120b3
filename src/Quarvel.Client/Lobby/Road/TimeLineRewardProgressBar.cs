using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// The tailor's tape beside the road: as long as the player's trophies, paler up to his best. It has pieces only for what can be seen.
public sealed class TimeLineRewardProgressBar : Component
{
    private const float Row = KitPrints.RoadRow;
    private const int Pieces = 8, Marks = 12;

    // Pieces of the template
    private RectTransform _slot = null!, _now = null!, _best = null!, _flag = null!;
    private readonly List<RectTransform> _tape = [];
    private readonly List<Label> _marks = [];
    private Label _trophies = null!;

    private readonly List<(int Trophy, float Position)> _checkPoints = [];
    private ArenaTabScrollViewController _road = null!;
    private float _nowLength, _bestLength;

    public void Init(List<ArenaTabData> arenas, ArenaTabScrollViewController road)
    {
        var data = RoadmapLocalData.Now;
        (_road, var start) = (road, 0f);
        _checkPoints.Clear();
        foreach (var arena in arenas)
        {
            _checkPoints.Add((arena.checkPointTrophy, start + data.arenaTabHeight / 2));
            start += data.arenaTabHeight;
            foreach (var step in arena.listRewardData)
            {
                _checkPoints.Add((step.Trophy, start + data.rewardItemSpace + data.rewardItemHeight / 2));
                start += data.rewardItemSpace + data.rewardItemHeight;
            }
            if (arena.listRewardData.Count > 0) start += data.rewardItemSpace;
        }
        var trophies = Player.Me.trophy;
        (_nowLength, _bestLength) = (Measure(trophies), Measure(data.currentTrophyMax));
        data.currnetTrophyPos = (int)_nowLength;
        _trophies.Text = $"{trophies:N0}";
    }

    protected override void OnLateUpdate()
    {
        if (_checkPoints.Count == 0) return;
        var seen = RectTransform.Size.Y;
        var below = _road.Length - _road.scroller.Offset - seen;
        _now.Sized(40, Math.Clamp(_nowLength - below, 0, seen));
        _best.Sized(40, Math.Clamp(_bestLength - below, 0, seen));
        var first = MathF.Floor(below / Row);
        for (var i = 0; i < _tape.Count; i++) _tape[i].AnchoredPosition = new(20, (first + i % Pieces + 0.5f) * Row - below);
        _flag.AnchoredPosition = new(8, _nowLength - below);
        var next = _checkPoints.FindIndex(point => point.Position > below - 40);
        for (var i = 0; i < Marks; i++)
        {
            var isSeen = next >= 0 && next + i < _checkPoints.Count && _checkPoints[next + i].Position < below + seen + 40;
            // The flag says the same more exactly.
            isSeen = isSeen && Math.Abs(_checkPoints[next + i].Position - _nowLength) > 44;
            _marks[i].Owner.SetActive(isSeen);
            if (!isSeen) continue;
            _marks[i].RectTransform.AnchoredPosition = new(_marks[i].RectTransform.AnchoredPosition.X, _checkPoints[next + i].Position - below);
            _marks[i].Text = $"{_checkPoints[next + i].Trophy:N0}";
        }
    }

    /// Between two marks the tape grows evenly.
    private float Measure(int trophies)
    {
        var (last, place) = (0, 0f);
        foreach (var (trophy, position) in _checkPoints)
        {
            if (trophy > trophies) return place + (position - place) * (trophies - last) / (trophy - last);
            (last, place) = (trophy, position);
        }
        return place;
    }

    public static TimeLineRewardProgressBar Build(SceneObject column)
    {
        var side = column.With(SceneObject.Rect("Tape"));
        (side.RectTransform.AnchorMin, side.RectTransform.AnchorMax, side.RectTransform.Pivot) = (Vector2.Zero, new(0, 1), new(0, 0.5f));
        side.RectTransform.SizeDelta = new(180, 0);
        var bar = side.Add<TimeLineRewardProgressBar>();
        bar._slot = side.With(SceneObject.Rect("Slot")).RectTransform;
        (bar._slot.AnchorMin, bar._slot.AnchorMax, bar._slot.SizeDelta, bar._slot.AnchoredPosition) = (Vector2.Zero, new(0, 1), new(48, 40), new(36, 0));
        bar._slot.Owner.Face("Slot").BlocksTouches = false;
        bar._best = bar.Window("Tape_Pale");
        bar._now = bar.Window("Tape");
        for (var i = 0; i < Marks; i++)
        {
            var mark = side.Text("Mark", 108, 0, 84, 34, Letters.OverPictures with { Size = 25, Align = TextAlign.Left, Wraps = false });
            bar._marks.Add(mark);
        }
        var flag = side.Picture("Trophies", "GUI/Kit/Flag_Trophies", 8, 0);
        flag.RectTransform.Pivot = new(0, 0.5f);
        flag.Owner.Icon("Trophy", 38, 25, 40);
        bar._trophies = flag.Owner.Text("Text", 94, 26, 76, 40, Letters.OnSign with { Size = 26 }, Letters.Ink);
        bar._flag = flag.RectTransform;
        return bar;
    }

    private RectTransform Window(string picture)
    {
        var window = Owner.Part(picture, 36, 0, 40, 0);
        window.RectTransform.Pivot = new(0.5f, 0);
        window.Add<RectMask>();
        for (var i = 0; i < Pieces; i++) _tape.Add(window.Picture("Piece", "GUI/Kit/" + picture, 20, 0).RectTransform);
        return window.RectTransform;
    }
}
