/*
 * Shows how many finished quests still hold a reward and hides the mark at zero; it recounts on
 * each RefreshQuestEvent while enabled.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Counts quests whose reward waits.
public sealed class QuestCompleteNotification : BaseNotificationIcon
{
    public SceneObject notificationObject = null!;

    /// Something more that shows together with the mark.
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
        // Events sent while this was disabled were missed, so it counts once now. OnDisabled drops
        // the subscription, and enabling again does not double it.
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();
}
