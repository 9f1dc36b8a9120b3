using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// A house for each friend: lit when he is there, red when he quarrels, dark when he sleeps.
public sealed class Houses : Component
{
    public const float Height = 130;
    private const int Most = 6;

    private static readonly Color Night = Color.Hex("#5F6E9A"), Angry = Color.Hex("#FF8F86");

    private readonly List<(Image House, SceneObject Glow, SceneObject Sleep)> _houses = [];

    public void Show(List<LeaderBoardDataItem> players)
    {
        var friends = players.Where(player => player.UserId != Player.Account.UserId).Take(Most).ToArray();
        for (var i = 0; i < Most; i++)
        {
            var (house, glow, sleep) = _houses[i];
            house.Owner.SetActive(i < friends.Length);
            glow.SetActive(i < friends.Length && friends[i].Presence == Presence.Online);
            sleep.SetActive(i < friends.Length && friends[i].Presence == Presence.Offline);
            if (i < friends.Length) house.Color = friends[i].Presence switch { Presence.Online => Color.White, Presence.InBattle => Angry, _ => Night };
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
            house.Owner.Name = "FriendsHouse";
            var sleep = street.Text("Sleep", x + 44, y + 46, 40, 36, Letters.OverPictures with { Size = 26 });
            sleep.Text = "z";
            houses._houses.Add((house, glow.Owner, sleep.Owner));
        }
        return houses;
    }
}
