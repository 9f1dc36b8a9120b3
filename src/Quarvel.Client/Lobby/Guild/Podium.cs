using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The three best stand on packing cases and wear the hats that they won.
public sealed class Podium : Component
{
    public const int Places = 3;
    public const float Height = 404;

    private const float SwaySeconds = 1.6f, RiseSeconds = 0.3f, BetweenCases = 0.12f, BetweenHats = 0.07f, FallSeconds = 0.16f, Patience = 1.5f;
    private const float Deep = 330, HeadTop = 150, HatTall = 24;

    /// First, second and third: middle, left, right.
    private static readonly (float X, float Tall, int Hats, string Wood, string Tone)[] Cases = [(360, 130, 5, "Gold", "Red"), (136, 114, 3, "Oak", "Slate"), (584, 106, 2, "Oak", "Slate")];

    private readonly List<(SceneObject Case, Image Leader, Label Name, Label Trophies, Image Flag, Image Hat)> _stands = [];
    private readonly int[] _worn = new int[Places];
    private List<LeaderBoardDataItem> _players = [];
    private Routine? _entrance;

    /// `isNew`: The player has just come in.
    public void Show(List<LeaderBoardDataItem> players, bool isNew)
    {
        _players = players;
        for (var i = 0; i < Places; i++)
        {
            var (_, leader, name, trophies, flag, _) = _stands[i];
            if (_entrance is null or { IsOver: true }) _worn[i] = Cases[i].Hats;
            Dress(i);
            (name.Text, trophies.Text) = (players[i].Name, $"{players[i].Trophy:N0}");
            flag.ShowFlag(players[i].Country);
        }
        if (isNew) _entrance = Run(Enter());
    }

    protected override void OnEnabled()
    {
        for (var i = 0; i < Places; i++)
        {
            var leader = _stands[i].Leader;
            Tweens.Kill(leader);
            leader.Transform.LocalAngles = new Vector3(0, 0, -1);
            leader.Transform.RotateTo(new(0, 0, 1), SwaySeconds + i * 0.2f).Eased(Ease.InOutSine).Looped(backAndForth: true).For(leader);
        }
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        for (var i = 0; i < Places; i++)
        {
            var (box, leader, _, _, _, hat) = _stands[i];
            Tweens.Kill(leader);
            hat.Owner.SetActive(false);
            Stand(i, box, leader, 0);
        }
    }

    /// The cases rise, the winner's last; then the hats fall on those who won them.
    private IEnumerator Enter()
    {
        var sounds = GameSingleton.Instance.SoundToolManager;
        for (var i = 0; i < Places; i++)
        {
            var (box, leader) = (_stands[i].Case, _stands[i].Leader);
            _worn[i] = 0;
            Dress(i);
            Stand(i, box, leader, Deep);
        }
        // Nobody goes on stage half painted.
        var asked = Time.UnscaledNow;
        var pictures = Enumerable.Range(0, Places).SelectMany(place => Enumerable.Range(0, Cases[place].Hats + 1).Select(hats => Wearing(place, hats)).Concat(Enumerable.Range(0, Cases[place].Hats).Select(number => Hat(place, number))))
            .Select(Resources.LoadInBackground<Sprite>).ToArray();
        while (!Array.TrueForAll(pictures, picture => picture.IsDone) && Time.UnscaledNow - asked < Patience) yield return null;

        for (var i = 0; i < Places; i++)
        {
            var (place, box, leader) = (i, _stands[i].Case, _stands[i].Leader);
            Tweens.Value(Deep, 0, RiseSeconds, depth => Stand(place, box, leader, depth)).Eased(Ease.OutBack).Delayed((Places - 1 - i) * BetweenCases).Named(this);
        }
        yield return Wait.Seconds(RiseSeconds + Places * BetweenCases);
        for (var round = 0; round < Cases[0].Hats; round++)
            for (var i = Places - 1; i >= 0; i--)
            {
                if (round >= Cases[i].Hats) continue;
                Drop(i, round);
                yield return Wait.Seconds(BetweenHats);
                sounds.PlaySound(SoundId.UI_StatCounter)?.Raise(round / 12f);
            }
        yield return Wait.Seconds(FallSeconds);
    }

    private void Drop(int place, int number)
    {
        var (_, leader, _, _, _, hat) = _stands[place];
        hat.Show(Resources.Load<Sprite>(Hat(place, number)));
        hat.Owner.SetActive(true);
        var lands = leader.RectTransform.AnchoredPosition + new Vector2(0, HeadTop + number * HatTall);
        hat.RectTransform.AnchoredPosition = lands + new Vector2(0, 190);
        hat.RectTransform.MoveAnchoredTo(lands, FallSeconds).Eased(Ease.InQuad).Named(this).OnComplete(() =>
        {
            hat.Owner.SetActive(false);
            _worn[place] = number + 1;
            Dress(place);
            leader.Transform.PunchScale(new(0.03f, -0.05f, 0), 0.16f, 2).Named(this);
        });
    }

    private int Card(int place) => PlayerAvatarDatabase.GetCard(_players[place].AvatarId);
    private string Wearing(int place, int hats) => $"GUI/Leaders/{Card(place)}_{hats}";
    private string Hat(int place, int number) => $"GUI/Kit/Hat_{Card(place) + number}";
    private void Dress(int place) => _stands[place].Leader.Show(Resources.Load<Sprite>(Wearing(place, _worn[place])));

    private static void Stand(int place, SceneObject box, Image leader, float depth)
    {
        var (x, tall, _, _, _) = Cases[place];
        box.RectTransform.AnchoredPosition = new(x, 18 + tall / 2 - depth);
        leader.RectTransform.AnchoredPosition = new(x, 18 + tall - 24 - depth);
    }

    private void Visit(int place)
    {
        _stands[place].Leader.Transform.PunchScale(new(0.06f), 0.25f, 2);
        LeaderBoardItemUi.RequestProfile(_players[place].UserId);
    }

    internal static Podium Build()
    {
        var stage = SceneObject.Rect("Podium");
        stage.RectTransform.Sized(720, Height);
        var podium = stage.Add<Podium>();
        var stands = new (SceneObject, Image, Label, Label, Image, Image)[Places];
        // The winner stands before the others.
        foreach (var i in new[] { 2, 1, 0 })
        {
            var (x, tall, _, wood, tone) = Cases[i];
            var box = stage.Piece("Case", "Crate_" + wood, x, 18 + tall / 2, 224, tall).Owner.Parent!;
            var leader = stage.Picture("Leader", "", x, 18 + tall - 24, new(252, 287));
            leader.RectTransform.Pivot = new(0.5f, 0.04f);
            var ink = i == 0 ? Letters.Ink : Letters.Chalk;
            var number = box.Badge("Rank", 32, tall / 2 - 14, tone);
            number.Text = $"{i + 1}";
            var name = box.Text("Name", 134, tall - 46, 160, 36, Letters.OnSign with { Size = 25 }, ink).AsWritten();
            box.Icon("Trophy", 72, tall - 78, 32);
            var trophies = box.Text("Trophies", 122, tall - 78, 70, 30, Letters.OnSign with { Size = 22 }, ink);
            var flag = box.Picture("Flag", "", 188, tall - 78, new(40, 28));
            var hat = stage.Picture("Hat", "", x, 0, new(104, 70));
            hat.Owner.SetActive(false);
            stands[i] = (box, leader, name, trophies, flag, hat);
            var place = i;
            var touch = stage.Part($"Leader{i + 1}", x, 150, 220, 280);
            touch.TouchArea();
            touch.Add<Button>().Clicked += () => podium.Visit(place);
        }
        podium._stands.AddRange(stands);
        stage.Piece("Stage", "Stage", 360, 12, 708, 26).BlocksTouches = false;
        return podium;
    }
}
