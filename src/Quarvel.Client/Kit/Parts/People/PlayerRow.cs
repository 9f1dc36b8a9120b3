/*
 * Lays out one row of a player list and fills it anew for whichever player it is given. Make
 * builds all the pieces once for a fixed width, leaving name, flag and state without their final
 * places. Show sets the texts first, as the places depend on their measured widths, and then
 * switches on what fits the player's rank and presence. Nothing is kept from the last player, so a
 * row can be reused.
 */
namespace Quarvel.Client.Kit;

/// A player in a list: rank, face, name, flag, who is there, trophies.
public sealed class PlayerRow : Component
{
    /// From row to row.
    public const float Pitch = 100;

    private const float NameLeft = 166, FlagWidth = 40;
    private const int Badges = 3;

    private static readonly Color Awake = Color.Hex("#0E8C92"), Pale = Color.Hex("#BFD6F6");

    private SceneObject _strip = null!, _sign = null!;
    private Label _rank = null!, _name = null!, _state = null!, _trophies = null!;
    private Image _flag = null!, _lamp = null!, _badge = null!;
    private float _width;

    public Portrait Portrait { get; private set; } = null!;

    internal PlayerRow Make(float width)
    {
        _width = width;
        var middle = Pitch / 2;
        // The parent is kept because Show switches the whole strip on and off through it; the same
        // goes for the sign.
        _strip = Owner.Piece("Strip", "Row", width / 2, middle, width, 92).Owner.Parent!;
        _sign = Owner.Piece("Sign", "OwnRow", width / 2, middle, width, 90).Owner.Parent!;
        _rank = Owner.Text("Rank", 40, middle, 56, 40, Letters.OnSign with { Size = 27 });
        _badge = Owner.Picture("Badge", "", 40, middle, new(60, 60));
        Portrait = Owner.Part("Portrait", 110, middle, 78, 78).Add<Portrait>().Make(78);
        _name = Owner.Text("Name", 0, middle + 15, 0, 36, Letters.OnSign with { Size = 27, Align = TextAlign.Left }).AsWritten();
        _flag = Owner.Picture("Flag", "", 0, middle + 14, new(FlagWidth + 4, 30));
        _lamp = Owner.Picture("Lamp", "GUI/Kit/LampOn", NameLeft + 12, middle - 18);
        _state = Owner.Text("State", 0, middle - 18, 0, 28, Letters.OnSign with { Size = 21, Align = TextAlign.Left });
        _trophies = Owner.Text("Trophies", width - 128, middle, 120, 40, Letters.OnSign with { Size = 27, Align = TextAlign.Right });
        Owner.Icon("Trophy", width - 36, middle, 50);
        return this;
    }

    /// `index`: In its list; every other row lies on a strip of paper.
    public void Show(PlayerLine player, int index = 0)
    {
        // The player's own row has the sign as its ground, so it gets no strip even at an even
        // index.
        _strip.SetActive(!player.IsOwn && index % 2 == 0);
        _sign.SetActive(player.IsOwn);
        foreach (var label in new[] { _rank, _name, _trophies }) label.Color = player.IsOwn ? Letters.Chalk : Letters.Ink;
        (_rank.Text, _name.Text, _trophies.Text) = (player.Rank > 0 ? $"{player.Rank}" : "---", player.Name, $"{player.Trophies:N0}");
        // Ranks 1 to 3 show a picture in place of the number. Rank 0 falls outside and shows
        // "---".
        var hasBadge = player.Rank is > 0 and <= Badges;
        _rank.Owner.SetActive(!hasBadge);
        _badge.Owner.SetActive(hasBadge);
        if (hasBadge) _badge.Show(Resources.Load<Sprite>($"GUI/Social/rank{player.Rank}"));
        Portrait.Show(player.Avatar, player.Presence, player.SocialId);

        // What the name may take, so that its flag stays clear of the trophies. In a row 620 wide
        // with a number 60 wide, this leaves 262, and the flag then ends 12 before the number.
        var room = _width - 92 - _trophies.Measure(10000).X - NameLeft - FlagWidth;
        // A short name takes only its own width, so the flag follows right behind it; a long one
        // is held to the room.
        var wide = Math.Min(room, _name.Measure(10000).X + 2);
        Put(_name, NameLeft, wide);
        _flag.ShowFlag(player.Country);
        _flag.RectTransform.AnchoredPosition = new(NameLeft + wide + 10 + FlagWidth / 2, _flag.RectTransform.AnchoredPosition.Y);

        var isSeen = player.Presence != Presence.None;
        _lamp.Owner.SetActive(isSeen);
        if (isSeen) _lamp.Sprite = Resources.Load<Sprite>("GUI/Kit/Lamp" + player.Presence switch { Presence.Online => "On", Presence.InBattle => "Red", _ => "Off" });
        // Makes way for the lamp. Without a known presence the level, if above 0, starts right
        // under the name.
        Put(_state, NameLeft + (isSeen ? 32 : 0), 220);
        (_state.Text, _state.Color) = player.Presence switch
        {
            Presence.Online => (Ui.Local("TITLE_PLAYER_ONLINE"), Awake),
            Presence.InBattle => (Ui.Local("TITLE_PLAYER_IN_BATTLE"), Letters.Bad),
            Presence.Offline => (Ui.Local("TITLE_PLAYER_OFFLINE"), Letters.Faint),
            _ => (player.Level > 0 ? $"{Ui.Local("TITLE_Level")} {player.Level}" : "", player.IsOwn ? Pale : Letters.Faint),
        };
    }

    /// <summary>
    /// Positions are centres, so a left edge has to be turned into one: 100 wide from 166 gives X =
    /// 216. Height and Y stay as Make set them.
    /// </summary>
    private static void Put(Label label, float left, float wide) =>
        (label.RectTransform.AnchoredPosition, label.RectTransform.SizeDelta) = (label.RectTransform.AnchoredPosition with { X = left + wide / 2 }, label.RectTransform.SizeDelta with { X = wide });
}
