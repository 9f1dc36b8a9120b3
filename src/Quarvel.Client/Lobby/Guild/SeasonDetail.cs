/*
 * Shows a past season in two sizes: a cell with its best few rows, and a popup with the whole
 * board. Build makes the cell and its rows once, and SetData then fills them from one season's
 * data, so Build has to come first. The cell keeps just the season number, which the see-more
 * button passes to PopupManager. In the popup, CustomInit fetches the board by such a number and
 * reloads a list whose plan reads the fetched array.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// A season past: its three best, and the champion's hats under glass.
public sealed class SeasonDetailItem : Component
{
    public const float Height = 440;
    private const int Shown = 3;

    private Label _title = null!;
    private Image _dome = null!;
    private SceneObject _seeMore = null!;
    private readonly List<LeaderBoardItemUi> listItemsUI = [];
    private int seasonIndex;

    public void SetData(PreviousSeasonData data)
    {
        seasonIndex = data.seasonIndex;
        _title.Text = $"{Ui.Local("TITLE_Season_10")} {seasonIndex}";
        // Four pictures take turns, Dome_4 to Dome_7: season 10 gives 4 + 10 % 4 = 6, so Dome_6.
        _dome.Sprite = Resources.Load<Sprite>($"GUI/Kit/Dome_{4 + seasonIndex % 4}");
        for (var i = 0; i < Shown; i++)
        {
            // A season with two entries hides row 2 and leaves its old data unread. Rows are
            // switched on here as well, since the cell may have held a shorter season before.
            listItemsUI[i].Owner.SetActive(i < data.dataItems.Length);
            if (i < data.dataItems.Length) listItemsUI[i].SetData(data.dataItems[i], i);
        }
        // Just the season right before the current one offers its whole board: in season 12 that
        // is season 11.
        _seeMore.SetActive(SeasonLocalData.Now.GetCurrentSeasonID() == seasonIndex + 1);
    }

    public void OnClickSeeMore()
    {
        LogMessage.Log("See more function");
        PopupManager.Instance.ShowSeasonDetailPopup(seasonIndex);
    }

    internal static SeasonDetailItem Build()
    {
        var cell = SceneObject.Rect("PastSeason");
        cell.RectTransform.Sized(720, Height);
        var item = cell.Add<SeasonDetailItem>();
        var board = cell.Panel("Board", 360, 220, 696, 412);
        item._dome = board.Picture("Dome", "GUI/Kit/Dome_4", 100, 200, new(142, 341));
        item._dome.Press().Clicked += () => item._dome.Transform.PunchScale(new(0.04f, -0.02f, 0), 0.3f, 3).For(item._dome);
        item._title = board.Text("Title", 330, 362, 270, 50, Letters.OnSign with { Size = 32, Align = TextAlign.Left }, Letters.Ink);
        var more = board.Sign("SeeMoreButton", Meaning.Neutral, 570, 362, 200, 64, "TITLE_SEE_MORE");
        more.Clicked += item.OnClickSeeMore;
        item._seeMore = more.Owner;
        // The rows are added in order of place, at heights 274, 176 and 78, because SetData takes
        // the list index as the place.
        for (var i = 0; i < Shown; i++)
        {
            var row = LeaderBoardItemUi.Build(480, false);
            board.With(row.Owner);
            (row.RectTransform.AnchorMin, row.RectTransform.AnchorMax, row.RectTransform.AnchoredPosition) = (Vector2.Zero, Vector2.Zero, new(428, 274 - i * 98));
            item.listItemsUI.Add(row);
        }
        return item;
    }
}

/// The whole board of a season past.
public sealed class SeasonDetailPopup : AnimatedPopup
{
    public SetTextBlock? title;
    internal RecycledList leaderboardUi = null!;

    private LeaderBoardDataItem[] _data = [];

    public void CustomInit(int seasonIndex)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        title?.Set($"{Ui.Local("TITLE_Season_10")} {seasonIndex}");
        // A season without stored data becomes an empty board. The array must be in place before
        // Reload, which has the list count its rows anew.
        _data = SeasonLocalData.Now.GetListLeaderboardDataBySeason(seasonIndex) ?? [];
        leaderboardUi.Reload();
    }

    /// <summary>
    /// The lambdas read the field and not a copy of the array, so the plan can be made before any
    /// season is chosen.
    /// </summary>
    internal ListPlan Plan() => new ListPlan().Rows(PlayerRow.Pitch, () => _data.Length, () => LeaderBoardItemUi.Build(584, false), (row, i) => row.SetData(_data[i], i));
}

[Template("Prefabs/Popups/Season/SeasonDetailPopup")]
internal static class SeasonDetailTemplate
{
    private static SceneObject Build() => Ui.Popup<SeasonDetailPopup>(688, 1080)
        .Ribbon(popup => popup.title, "Gold")
        .WayOut()
        .Part(960, (popup, place) => popup.leaderboardUi = place.List("List", popup.Plan()))
        .Done();
}
