using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The three best stand on packing cases and wear the hats that they won.
public sealed class Podium : Component
{
    public const int Places = 3;
    public const float Height = 368;
    private const float HopSeconds = 6, SwaySeconds = 1.6f;

    /// First, second and third: middle, left, right.
    private static readonly (float X, float Tall, int Hats, string Wood, string Tone)[] Cases = [(360, 130, 5, "Gold", "Red"), (136, 110, 3, "Oak", "Slate"), (584, 96, 2, "Oak", "Slate")];

    private readonly List<(Image Leader, Label Name, Label Trophies, Image Flag)> _stands = [];
    private List<LeaderBoardDataItem> _players = [];

    public void Show(List<LeaderBoardDataItem> players)
    {
        _players = players;
        for (var i = 0; i < Places; i++)
        {
            var (leader, name, trophies, flag) = _stands[i];
            (leader.Sprite, leader.Alpha) = (Resources.Load<Sprite>($"GUI/Leaders/{PlayerAvatarDatabase.GetCard(players[i].AvatarId)}_{Cases[i].Hats}"), 1);
            leader.Placeholder = Color.Clear;
            (name.Text, trophies.Text) = (players[i].Name, $"{players[i].Trophy:N0}");
            var country = players[i].Country == "" ? null : Resources.Find<Sprite>("GUI/CountryFlags/" + players[i].Country);
            (flag.Sprite, flag.Alpha) = (country, country is null ? 0 : 1);
        }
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
        foreach (var stand in _stands) Tweens.Kill(stand.Leader);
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
        var stands = new (Image, Label, Label, Image)[Places];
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
            var name = box.Text("Name", 134, tall - 46, 160, 36, Letters.OnSign with { Size = 25 }, ink);
            box.Icon("Trophy", 72, tall - 78, 32);
            var trophies = box.Text("Trophies", 122, tall - 78, 70, 30, Letters.OnSign with { Size = 22 }, ink);
            var flag = box.Picture("Flag", "", 188, tall - 78, new(40, 28));
            stands[i] = (leader, name, trophies, flag);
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

/// A house for each friend: lit when he is there, red when he quarrels, dark when he sleeps.
public sealed class Houses : Component
{
    public const float Height = 130;
    private const int Most = 6;

    private static readonly Color Night = Color.Hex("#5F6E9A"), Angry = Color.Hex("#FF8F86");

    private readonly List<(Image House, SceneObject Glow, SceneObject Sleep)> _houses = [];

    public void Show(List<LeaderBoardDataItem> players)
    {
        var friends = players.Where(player => player.UserId != CacheTool.cacheUserID).Take(Most).ToArray();
        for (var i = 0; i < Most; i++)
        {
            var (house, glow, sleep) = _houses[i];
            house.Owner.SetActive(i < friends.Length);
            glow.SetActive(i < friends.Length && friends[i].Status == 2);
            sleep.SetActive(i < friends.Length && friends[i].Status == 1);
            if (i < friends.Length) house.Color = friends[i].Status switch { 2 => Color.White, 3 => Angry, _ => Night };
        }
    }

    internal static Houses Build()
    {
        var street = SceneObject.Rect("Houses");
        street.RectTransform.Sized(720, Height);
        var houses = street.Add<Houses>();
        for (var i = 0; i < Most; i++)
        {
            var (x, y) = (72 + i * 115, 56 + i % 2 * 12);
            var glow = street.Picture("Glow", "GUI/Kit/Glow", x, y, new(170, 150));
            glow.Color = Color.Hex("#FFE39A").Faded(0.8f);
            var house = street.Icon("Home", x, y, 104);
            var sleep = street.Text("Sleep", x + 44, y + 46, 40, 36, Letters.OverPictures with { Size = 26 });
            sleep.Text = "z";
            houses._houses.Add((house, glow.Owner, sleep.Owner));
        }
        return houses;
    }
}
