using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// <summary>The quest sheet as it was last received.</summary>
public sealed class QuestLocalData
{
    public QuestConfigData[] questConfigDataSaved { get; set; } = [];
}

/// <summary>The player's quests and what they ask for.</summary>
public sealed class QuestManager : IManager
{
    private const string questDataFile = "quest.dat";

    private QuestLocalData _questLocalData = new();
    private List<QuestDataModel> _listQuestData = [];

    /// <summary>Quests whose reward waits.</summary>
    public int NumberCompletedQuest => _listQuestData.Count(quest => quest.status == QuestState.Complete);

    public void Init()
    {
        if (SaveFiles.Load<QuestLocalData>(questDataFile) is { } saved)
        {
            _questLocalData = saved;
            return;
        }
        _questLocalData = new() { questConfigDataSaved = GameConfigDatabase.Instance.GameConfigDatabaseRef.questConfig.dataArray };
        SaveFiles.Save(questDataFile, _questLocalData);
    }

    public void PosInit() { }
    public void OnDisable() { }

    public QuestConfigData? GetQuestConfig(int id) => Array.Find(_questLocalData.questConfigDataSaved, quest => quest.Id == id);

    public void OnGetQuestDataFromServer(List<QuestDataModel> dataFromServer)
    {
        _listQuestData = [.. dataFromServer.Where(quest => quest.status != QuestState.ClaimReward)];
        MessageBus.Publish(new RefreshQuestEvent());
    }

    /// The server paid for it.
    public void OnServerConfirmQuestComplete(int questId)
    {
        _listQuestData.RemoveAll(quest => quest.Id == questId);
        MessageBus.Publish(new RefreshQuestEvent());
        MessageBus.Publish(new OnServerConfirmQuestCompleteEvent());
    }

    public void GetQuestConfigFromServer(QuestConfigData[] configDatas)
    {
        LogMessage.Log("Get QuestConfig from server!");
        _questLocalData = new() { questConfigDataSaved = configDatas };
        SaveFiles.Save(questDataFile, _questLocalData);
    }
}
