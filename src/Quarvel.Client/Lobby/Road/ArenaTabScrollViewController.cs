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

    /// The arena that the player has just reached, until its zip opens; else 0.
    private int _zipped;

    private int FirstClosed => _zipped > 0 ? _zipped : Player.Me.Arena + 1;
    private static RoadmapLocalData Road => RoadmapLocalData.Now;

    /// From the first arena's lower edge to the end.
    public float Length => scroller.Content?.SizeDelta.Y ?? 0;

    public void Init(int zipped)
    {
        _zipped = zipped;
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

    public void Unzip()
    {
        if (_zipped == 0) return;
        var arena = scroller.Cells.OfType<ArenaCell>().FirstOrDefault(cell => cell.arenaID == _zipped);
        _zipped = 0;
        foreach (var step in scroller.Cells.OfType<TimeLineRewardItem>().Where(step => step.DataIndex == arena?.DataIndex + 1)) step.zip.Open();
        CallAfter(RoadZip.Seconds, () =>
        {
            if (arena?.Owner.Active == true) arena.Open();
        });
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
        if (cell is ArenaCell arena) arena.SetData(tab, ((IListSource)this).GetCellViewSize(list, dataIndex), tab.arena == _zipped);
        else (cell as TimeLineRewardItem)?.Init(tab, step, step == tab.listRewardData.Count - 1 && tab.arena + 1 == FirstClosed);
        return cell;
    }
}
