using Quarvel.Art.Interface;
using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// The road as a list: the highest arena on top, above each arena the steps that lead out of it.
public sealed class ArenaTabScrollViewController : Component, IListSource
{
    // Pieces of the template
    public RecycledList scroller = null!;
    public TimeLineRewardProgressBar timeLineRewardProgressBar = null!;

    /// What each row shows: a step, or without one its arena.
    private readonly List<(ArenaTabData Arena, int Step)> _rows = [];

    private static RoadmapLocalData Road => CacheTool.roadmapLocalData;

    /// From the first arena's lower edge to the end.
    public float Length => scroller.Content?.SizeDelta.Y ?? 0;

    public void Init()
    {
        LoadData();
        timeLineRewardProgressBar.Init(Road.listArenaTabData, this);
        scroller.Reload();
    }

    public void LoadData()
    {
        var config = GameSingleton.Instance.GameConfigManager;
        Road.listArenaTabData = [.. Enumerable.Range(1, config.arenaConfigDataSearchHelper.GetCurrentMaxArenaID()).Select(arena =>
        {
            var (from, to) = (arena == 1 ? 0 : config.arenaConfigDataSearchHelper.GetArenaUpThreshold(arena - 1), config.arenaConfigDataSearchHelper.GetArenaUpThreshold(arena));
            return new ArenaTabData
            {
                arenaID = arena, arena = arena, checkPointTrophy = from, trophyStartArena = from, trophyEndArena = to,
                listRewardData = config.roadmapRewardSearchHelper.GetListRewardData(from, to),
            };
        })];
        Road.InitListRewardItemStatus();
        _rows.Clear();
        foreach (var tab in Enumerable.Reverse(Road.listArenaTabData))
        {
            for (var step = tab.listRewardData.Count - 1; step >= 0; step--) _rows.Add((tab, step));
            _rows.Add((tab, -1));
        }
    }

    /// Steps in sight look as they now stand.
    public void Refresh()
    {
        Road.InitListRewardItemStatus();
        scroller.RefreshVisibleCells();
    }

    /// Null for a step out of sight.
    public TimeLineRewardItem? Find(int step) => scroller.Cells.OfType<TimeLineRewardItem>().FirstOrDefault(item => item.data?.Id == step);

    int IListSource.GetNumberOfCells(RecycledList list) => _rows.Count;

    /// Steps keep a gap to the arenas below and above them.
    float IListSource.GetCellViewSize(RecycledList list, int dataIndex)
    {
        var (tab, step) = _rows[dataIndex];
        if (step >= 0) return KitPrints.RoadRow;
        var neighbours = Road.listArenaTabData.Count(other => (other == tab || other.arena == tab.arena - 1) && other.listRewardData.Count > 0);
        return Road.arenaTabHeight + neighbours * Road.rewardItemSpace / 2;
    }

    ListCell? IListSource.GetCellView(RecycledList list, int dataIndex, int cellIndex)
    {
        var (tab, step) = _rows[dataIndex];
        var cell = list.GetCell(step < 0 ? ArenaCell.Build : TimeLineRewardItem.Build);
        if (cell is ArenaCell arena) arena.SetData(tab, ((IListSource)this).GetCellViewSize(list, dataIndex));
        else (cell as TimeLineRewardItem)?.Init(tab, step);
        return cell;
    }
}
