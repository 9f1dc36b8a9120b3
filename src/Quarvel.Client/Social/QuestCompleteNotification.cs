using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// <summary>Counts quests whose reward waits.</summary>
public sealed class QuestCompleteNotification : BaseNotificationIcon
{
    public SceneObject notificationObject = null!;

    /// <summary>Something more that shows together with the mark.</summary>
    public SceneObject? collectableQuest;

    public override void Refresh()
    {
        var count = GameSingleton.Instance.QuestManager.NumberCompletedQuest;
        LogMessage.Log("QuestCompleteNotification NumberCompletedQuest" + count);
        notificationObject.SetActive(count > 0);
        collectableQuest?.SetActive(count > 0);
        SetTextContent($"{count}");
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<RefreshQuestEvent>(_ => Refresh()).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();
}
