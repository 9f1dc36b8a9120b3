using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// The player's quests and what they ask for. The server counts them.
public sealed partial class QuestManager : IManager
{
    private const int LastLevelWithLocks = 3;

    private List<QuestDataModel> _listQuestData = [];

    /// Quests whose reward waits.
    public int NumberCompletedQuest => _listQuestData.Count(quest => quest.status == QuestState.Complete);

    public List<QuestDataModel> QuestList => GetDisplayQuestList();

    public void Init() { }
    public void PosInit() { }
    public void OnDisable() { }

    public QuestConfigData? GetQuestConfig(int id) => Array.Find(GameSingleton.Instance.Data.Sheets.Get<QuestConfig>().dataArray, quest => quest.Id == id);

    public void OnGetQuestDataFromServer(List<QuestDataModel> dataFromServer)
    {
        if (!IsQuestListChanged(dataFromServer)) return;
        _listQuestData = [.. dataFromServer.Where(quest => quest.status != QuestState.ClaimReward)];
        MessageBus.Publish(new RefreshQuestEvent());
    }

    public bool IsQuestListChanged(List<QuestDataModel> otherQuestData) =>
        otherQuestData.Count != _listQuestData.Count || !otherQuestData.ToHashSet().SetEquals(_listQuestData);

    /// The server paid for it.
    public void OnServerConfirmQuestComplete(int questId)
    {
        _listQuestData.RemoveAll(quest => quest.Id == questId);
        MessageBus.Publish(new RefreshQuestEvent());
        MessageBus.Publish(new OnServerConfirmQuestCompleteEvent());
    }

    /// The long quest first, then as many short ones as the player's level has places for, and what the empty places say.
    public List<QuestDataModel> GetDisplayQuestList()
    {
        var rules = GameSingleton.Instance.Data.Rules.Quests;
        var level = Player.Me.GetCurrentLevel().level;
        var slots = rules.GetPlaces(level);
        var shortOnes = Of(QuestType.ShortTerm, QuestType.ShortTermOneTime).Take(slots).ToList();

        List<QuestDataModel> shown = [.. Of(QuestType.LongTerm).Take(1), .. shortOnes.Concat(Of(QuestType.EventQuest)).Order()];
        for (var free = shortOnes.Count; free < slots; free++) AddBuyQuestSlot(shown);
        if (level <= LastLevelWithLocks)
            foreach (var opensAt in rules.GetLevelsOfLockedPlaces(level)) AddUnlockQuestSlot(shown, opensAt);
        return shown;
    }

    /// Another quest can be bought here.
    public static void AddBuyQuestSlot(List<QuestDataModel> list) => list.Add(new() { Id = -1, isShowBuyButton = true });

    /// At that level another quest comes here.
    public static void AddUnlockQuestSlot(List<QuestDataModel> list, int level) => list.Add(new() { Id = -1, progress = level, isLocked = true });

    private IEnumerable<QuestDataModel> Of(params QuestType[] types) => _listQuestData.Where(quest => GetQuestConfig(quest.Id) is { } row && types.Contains(row.QUESTTYPE));
}
