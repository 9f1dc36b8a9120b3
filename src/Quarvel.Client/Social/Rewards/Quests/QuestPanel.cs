/*
 * Lists the player's quests in a popup and follows a claimed reward from the tap to its showing. A
 * ClaimQuestRewardEvent makes Claim remember the quest and ask for its reward; RefreshQuestEvent
 * then either reloads the list or first lets the helped neighbour's row say thanks, and
 * OnServerConfirmQuestCompleteEvent shows the reward at the remembered place. These three steps
 * meet in _pendingQuestDataModel. The template class builds the scene objects and gives the panel
 * its list, its empty view and the plan for its rows.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Rules;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

/// A quest's reward is wanted; it lies at that place of the world.
public sealed record ClaimQuestRewardEvent(QuestDataModel questData, Vector3 rewardVisualPosition);

/// A house full of neighbours who need something.
public sealed class QuestPanel : DroppingPopup
{
    /// After that a claim counts as lost and may be made again.
    private const float LongestClaim = 5;

    // Pieces of the template
    internal RecycledList questScroller = null!;
    internal SceneObject emptyText = null!;

    private readonly Bag _subscriptions = new();
    private readonly List<QuestItemView> _rows = [];
    private List<QuestDataModel> _questData = [];
    private QuestDataModel? _pendingQuestDataModel;
    private Vector3 _rewardStartPosition;
    private double _claimedAt, _nextNod;

    /// Neighbours who are saying thanks.
    private int _thankful;

    private static QuestManager Quests => GameSingleton.Instance.QuestManager;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        (_pendingQuestDataModel, _nextNod) = (null, 0);
        RefreshQuestList();
        // Some errands are run at home, too.
        MessageBus.Publish(new RequestQuests());
        Report.Send(GameAnalyticsEvent.core_view_quest);
    }

    /// <summary>
    /// An empty result returns before _questData is replaced, so then only the visibility of the
    /// two views changes.
    /// </summary>
    public void RefreshQuestList()
    {
        // Who was helped says thanks before the others move up.
        if (_thankful > 0) return;
        var quests = Quests.GetDisplayQuestList();
        emptyText.SetActive(quests.Count == 0);
        questScroller.Owner.SetActive(quests.Count > 0);
        if (quests.Count == 0) return;
        // The delegates in Plan read this field, so it is replaced before the reload.
        _questData = quests;
        questScroller.Reload(keepOffset: true);
    }

    public void OnReceiveOpenSceneEvent(OpenTabInLobbyTrigger trigger) => ClosePopup();

    /// <summary>
    /// Goes by the remembered quest, not by the content of the answer: the reward is shown only
    /// once that quest has left QuestList; until then it stays pending.
    /// </summary>
    public void OnConfirmClaimReward(OnServerConfirmQuestCompleteEvent answer)
    {
        if (_pendingQuestDataModel is not { rewardData: { } reward } quest || Quests.QuestList.Exists(other => other.Id == quest.Id)) return;
        // Forgotten before the showing, so a second confirmation finds nothing pending and shows
        // nothing.
        _pendingQuestDataModel = null;
        PopupManager.Instance.ShowClaimed([reward.Reward], _rewardStartPosition);
    }

    internal ListPlan Plan() => new ListPlan().Rows(QuestItemTemplate.Height, () => _questData.Count, MakeRow, (row, i) => row.SetData(_questData[i]));

    protected override void OnEnabled()
    {
        // Clearing first keeps a repeated enabling from handling each message twice.
        _subscriptions.Clear();
        MessageBus.Subscribe<RefreshQuestEvent>(_ => OnQuestsChanged()).AddTo(_subscriptions);
        MessageBus.Subscribe<ClaimQuestRewardEvent>(Claim).AddTo(_subscriptions);
        MessageBus.Subscribe<OnServerConfirmQuestCompleteEvent>(OnConfirmClaimReward).AddTo(_subscriptions);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(OnReceiveOpenSceneEvent).AddTo(_subscriptions);
        emptyText.SetActive(false);
    }

    protected override void OnDisabled()
    {
        _subscriptions.Clear();
        // A farewell that was cut off would not count down again, and RefreshQuestList would go on
        // refusing to reload.
        _thankful = 0;
    }

    /// One neighbour at a time nods.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Time.Now < _nextNod) return;
        // NextDouble gives 0 up to but not including 1, so the pause is 2 to just under 4 seconds;
        // a draw of 0.25 makes it 2.5.
        _nextNod = Time.Now + 2 + Random.Shared.NextDouble() * 2;
        var seen = _rows.Where(row => row.Owner.Active).ToArray();
        if (seen.Length > 0) seen[Random.Shared.Next(seen.Length)].Nod();
    }

    /// <summary>
    /// Remembers the row it builds, because nods and farewells search _rows and pass over rows that
    /// aren't active at the moment.
    /// </summary>
    private QuestItemView MakeRow()
    {
        var row = QuestItemTemplate.Build();
        _rows.Add(row);
        return row;
    }

    private void OnQuestsChanged()
    {
        var claimed = _pendingQuestDataModel;
        // A farewell needs a pending quest that has left QuestList and an active row that still
        // shows it. Otherwise, also when the confirmation has already cleared the pending quest,
        // the list is refreshed at once.
        var row = claimed is null || Quests.QuestList.Exists(quest => quest.Id == claimed.Id) ? null : _rows.Find(row => row.Owner.Active && row.Quest?.Id == claimed.Id);
        if (row is null) RefreshQuestList();
        else Run(SayGoodbye(row));
    }

    private IEnumerator SayGoodbye(QuestItemView row)
    {
        // A count, not a flag: with two farewells under way, the first to end leaves 1 and its
        // refresh returns early; the second leaves 0 and reloads, which also makes up for
        // refreshes turned away meanwhile.
        _thankful++;
        yield return row.SayThanks();
        _thankful--;
        RefreshQuestList();
    }

    private void Claim(ClaimQuestRewardEvent wish)
    {
        var quest = wish.questData;
        // One claim at a time, whichever quest it is for. A claim made at 10 holds off another at
        // 14.9, as 4.9 < 5; at 15 a new one takes its place.
        if (quest.rewardData?.Reward is not { } reward || (_pendingQuestDataModel is not null && Time.UnscaledNow - _claimedAt < LongestClaim)) return;
        (_pendingQuestDataModel, _rewardStartPosition, _claimedAt) = (quest, wish.rewardVisualPosition, Time.UnscaledNow);
        if (reward.Type == RewardType.Pack)
        {
            var pack = (CardPackType)reward.Id;
            // For a pack the request waits until the callback brings an id, while the five seconds
            // are already running.
            MessageBus.Publish(new ShowCardPackRequest(pack, id => MessageBus.Publish(new RequestQuestReward(quest.Id, id))));
            CachedPack.Remember(pack, RequestType.QuestRequest, record => record.questID = quest.Id);
        }
        else MessageBus.Publish(new RequestQuestReward(quest.Id, ""));
        LogMessage.Log("RequestClaimReward " + quest);
        // Counted when the reward is asked for, not when the server confirms it.
        Report.Send(GameAnalyticsEvent.core_receive_quest, Report.Text(reward_category, reward.Type), Report.Whole(reward_value, reward.Quantity), Report.Text(quest_id, quest.Id),
            Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArenaNumber, Report.GameStage);
    }
}

[Template("Prefabs/Popups/QuestPanel")]
internal static class QuestPanelTemplate
{
    /// Where the storeys begin below the roof.
    private const float Eaves = 212;

    private static SceneObject Build()
    {
        var page = DroppingPopup.Build<QuestPanel>(out var panel, out var place);
        var storeys = panel.board.With(SceneObject.Rect("Storeys"));
        (storeys.RectTransform.AnchorMin, storeys.RectTransform.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (storeys.RectTransform.OffsetMin, storeys.RectTransform.OffsetMax) = (new(-QuestItemTemplate.Width / 2, 0), new(QuestItemTemplate.Width / 2, -Eaves));
        panel.questScroller = storeys.List("Quests", panel.Plan());
        panel.questScroller.SoftEdge = 0;
        BuildEmpty(storeys, panel);

        // The roof stays while the storeys slide past below it.
        place.RectTransform.At(0.5f, 1).Sized(720, 230);
        place.MoveToFront();
        place.Picture("Roof", "GUI/Kit/Roof_Blue", 360, 230 - 171);
        place.Head("TITLE_QUESTS", "Red", 230 - 142, panel.OnBackPressed);
        return page;
    }

    private static void BuildEmpty(SceneObject storeys, QuestPanel panel)
    {
        // Kept on the panel too, as RefreshQuestList shows and hides this whole branch.
        var quiet = panel.emptyText = storeys.With(SceneObject.Rect("Quiet"));
        quiet.RectTransform.At(0.5f, 1).Sized(QuestItemTemplate.Width, 1260);
        for (var floor = 0; floor < 6; floor++)
        {
            // Storeys count downwards from 1260, and the added half aims at the middle of each:
            // floor 0 lies half a height below 1260, floor 1 one and a half.
            quiet.Picture("Storey", "GUI/Kit/Storey", QuestItemTemplate.Width / 2, 1260 - (floor + 0.5f) * QuestItemTemplate.Height);
            // Three to a storey, at 126, 335 and 544; storeys 2 and 3 get none.
            for (var i = 0; i < 3 && floor is not (2 or 3); i++) quiet.Picture("Shut", "GUI/Kit/Shut", 126 + i * 209, 1260 - floor * QuestItemTemplate.Height - 96);
        }
        var note = quiet.Piece("Note", "Slip_568x196", 334, 620, 568, 196).Owner.Parent!;
        note.Text("Title", 284, 130, 500, 60, Letters.OnPaper with { Size = 38 }, Letters.Ink).Says("QUEST_QUIET");
        note.Text("Hint", 284, 66, 500, 76, Letters.OnPaper with { Size = 26 }, Letters.Faint).Says("QUEST_QUIET_HINT");
        quiet.Picture("Cat", "GUI/Kit/Sleeper_Cat", 334, 770).Owner.Add<Breath>();
    }
}
