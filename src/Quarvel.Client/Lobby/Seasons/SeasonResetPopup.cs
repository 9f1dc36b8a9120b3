/*
 * Shows what the end of the season will bring: the title tells whether trophies go down, and a
 * list gives the cards for each span of trophies. Init fills the texts and fits the panel before
 * it opens the popup. Plan tells the list to make its rows with GuaranteeRewardItem.Build and fill
 * them with InitData. SeasonResetTemplate lays the panel out for MostRowsSeen rows and Fit
 * corrects it by the difference, so both must start from the same count.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// What the end of the season brings, and what it takes.
public sealed class SeasonResetPopup : AnimatedPopup
{
    /// More rows are reached by scrolling.
    internal const int MostRowsSeen = 8;
    internal const float Pitch = 96;

    /// Around the rows, for their edges.
    internal const float Rim = 8;

    public SetTextBlock? season;
    internal Label title = null!, seasonEndTime = null!;
    internal RecycledList rewards = null!;

    /// <summary>
    /// The number of rows the panel is sized for at present. It starts at the template's eight,
    /// because Fit changes the height only by a difference.
    /// </summary>
    private int _rowsSeen = MostRowsSeen;

    private static List<SeasonRewardConfigData> Rows => GameSingleton.Instance.GameConfigManager.seasonRewardDataSearchHelper.GetListData();

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        RefreshUI();
        OpenPopup();
    }

    public void RefreshUI()
    {
        var (trophies, seasons) = (Player.Me.trophy, SeasonLocalData.Now);
        season?.Set($"{Ui.Local("TITLE_Season_10")} {seasons.GetCurrentSeasonID()}");
        title.Text = GameSingleton.Instance.GameConfigManager.seasonRewardDataSearchHelper.isUserReachedDowngradeableTrophy(trophies)
            ? Ui.Local("TITLE_Season_2", $"{seasons.GetTrophyAfterDowngrade(trophies):N0}")
            : Ui.Local("TITLE_Season_9");
        seasonEndTime.Text = SeasonTime.Left;
        Fit(Math.Min(Rows.Count, MostRowsSeen));
    }

    internal static ListPlan Plan() => new ListPlan()
        .Space(Rim)
        .Rows(Pitch, () => Rows.Count, GuaranteeRewardItem.Build, (item, i) => item.InitData(Rows[i], Player.Me.trophy))
        .Space(Rim);

    private void Fit(int rows)
    {
        // Five rows give (5 - 8) * 96 = -288, so the panel shrinks; a second refresh with five
        // rows then adds 0. If _rowsSeen were not updated, each refresh would shrink it again.
        Owner.GrowPanel((rows - _rowsSeen) * Pitch);
        _rowsSeen = rows;
        // The rim is added on both sides: five rows make a list of 624 by 496.
        rewards.RectTransform.SizeDelta = new(GuaranteeRewardItem.Width + 2 * Rim, rows * Pitch + 2 * Rim);
        rewards.Reload();
    }
}

/// The cards that are certain for a span of trophies.
public sealed class GuaranteeRewardItem : Component
{
    internal const float Width = 608;

    private const int NoEnd = 100000;
    private static readonly Rarity[] Rarities = [Rarity.Common, Rarity.Rare, Rarity.Epic, Rarity.Hero, Rarity.Legendary];

    private Label _range = null!;
    private SceneObject _chosen = null!;
    private readonly List<(Image Card, Label Count)> _slots = [];

    /// <summary>
    /// A row object can be filled again for another entry, so whatever depends on the entry is set
    /// on each call, unused slots included.
    /// </summary>
    public void InitData(SeasonRewardConfigData row, int trophies)
    {
        _range.Text = row.Maxmedal < NoEnd ? Ui.Range(row.Minmedal, row.Maxmedal) : $"{row.Minmedal:N0}+";
        _chosen.SetActive(trophies >= row.Minmedal && trophies <= row.Maxmedal);
        // The order must match Rarities, since one index picks both the count and the card's
        // picture.
        int[] counts = [row.Commoncardreward, row.Rarecardreward, row.Epiccardreward, row.Herocardreward, row.Legendcardreward];
        // Rarities without cards leave no gap: counts of 10, 0, 3, 0, 0 put common in slot 0 and
        // epic in slot 1, and the last loop hides slots 2 to 4.
        var free = 0;
        for (var i = 0; i < counts.Length; i++)
        {
            if (counts[i] <= 0) continue;
            var (card, count) = _slots[free++];
            card.Owner.SetActive(true);
            (card.Sprite, card.Alpha, count.Text) = (GameSingleton.Instance.VisualDatabaseManager.GetCardIconByRarity(Rarities[i]), 1, $"x{counts[i]}");
        }
        for (; free < _slots.Count; free++) _slots[free].Card.Owner.SetActive(false);
    }

    internal static GuaranteeRewardItem Build()
    {
        // The place takes the full pitch of 96 and the row in it 90, which leaves 3 free above and
        // below.
        var place = SceneObject.Rect("Place");
        place.RectTransform.Sized(Width, SeasonResetPopup.Pitch);
        var row = place.Row("Reward", Width / 2, SeasonResetPopup.Pitch / 2, Width, 90);
        var item = row.Add<GuaranteeRewardItem>();
        item._chosen = row.Piece("Chosen", "RowChosen", 304, 45, 608, 90).Owner.Parent!;
        item._range = row.Text("Range", 88, 45, 150, 40, Letters.OnSign with { Size = 24, Align = TextAlign.Left }, Letters.Ink);
        row.Icon("Trophy", 188, 45, 38);
        // One slot for each rarity is the most that InitData can fill.
        for (var i = 0; i < Rarities.Length; i++)
        {
            var card = row.Picture("Card", "", 250 + i * 78, 57, new(44, 54));
            card.PreservesAspect = true;
            item._slots.Add((card, card.Owner.Text("Count", 22, -11, 70, 26, Letters.OnSign with { Size = 21 }, Letters.Ink)));
        }
        return item;
    }
}

[Template("Prefabs/Popups/Season/SeasonResetPopup")]
internal static class SeasonResetTemplate
{
    private static SceneObject Build() => Ui.Popup<SeasonResetPopup>(688)
        .Ribbon(popup => popup.season, "Gold")
        .WayOut(beside: false)
        .Part(210, (popup, place) =>
        {
            popup.title = place.Text("Text", 210, 140, 400, 120, Letters.OnPaper with { Size = 28, Align = TextAlign.Left }, Letters.Ink);
            popup.seasonEndTime = place.Tag("Time", 150, 36, 280, 52, "Clock");
            place.Picture("Cabinet", "GUI/Season/Cabinet_3", 524, 108, new(146, 214));
        })
        .Part(SeasonResetPopup.MostRowsSeen * SeasonResetPopup.Pitch, (popup, place) =>
        {
            popup.rewards = place.List("Rewards", SeasonResetPopup.Plan());
            popup.rewards.RectTransform.At(0.5f, 1, 0, SeasonResetPopup.Rim);
        })
        .Done();
}
