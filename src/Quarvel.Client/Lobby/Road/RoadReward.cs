using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// The road's next reward below the bar that runs to the next arena: it hangs where it is won. What waits already stands at the bar's end.
public sealed class RoadReward : Component
{
    private const float Below = -84, AtEnd = 51, Furthest = 0.86f;

    public SceneObject box = null!;
    public RewardGroup rewardGroup = null!;

    protected override void OnEnabled()
    {
        var (config, road) = (GameSingleton.Instance.GameConfigManager, RoadmapLocalData.Now);
        var isReady = RewardGroup.GetListRewardCanCollect().Count > 0;
        var next = config.roadmapRewardSearchHelper.GetUpcomingReward(road.currentTrophyMax);
        var most = Math.Max(1, config.arenaConfigDataSearchHelper.GetArenaUpThreshold(Player.Me.Arena));
        var place = isReady || next is null ? 1 : Math.Min(Furthest, next.Trophy / (float)most);
        (box.RectTransform.AnchorMin, box.RectTransform.AnchorMax) = (new(place, 0.5f), new(place, 0.5f));
        box.RectTransform.AnchoredPosition = isReady ? new(AtEnd, 0) : new(0, Below);
        // Whoever has taken the whole road has only the arena before him.
        box.SetActive(isReady || next is not null);
        rewardGroup.Init();
        GetInParents<ProgressTrophy>()?.isRewardReached = trophies => RewardGroup.GetListRewardCanCollect(trophies).Count > 0;
    }

    /// It is fetched at home: nobody should press it in vain.
    internal void Tell()
    {
        box.Transform.PunchScale(new(0.1f), 0.25f, 1).For(box);
        if (RewardGroup.GetListRewardCanCollect().Count > 0) Toast.Tell("RESULT_GIFT_HOME");
        else if (GameSingleton.Instance.GameConfigManager.roadmapRewardSearchHelper.GetUpcomingReward(RoadmapLocalData.Now.currentTrophyMax) is { } next)
            MessageBus.Publish(new ToastPopupData(Ui.Local("TITLE_TrophyRoad4", $"{next.Trophy:N0}") + " <sprite=2>", NotificationIconType.None, true));
    }
}

[Template("Prefabs/Popups/Gameplay/RoadReward")]
internal static class RoadRewardTemplate
{
    private static SceneObject Build()
    {
        var bar = SceneObject.Rect("RoadReward");
        var reward = bar.Add<RoadReward>();
        reward.box = bar.Part("Reward", 0, 0, 10, 10);
        PlayerInforTemplate.BuildReward(reward.box, reward.rewardGroup = reward.box.Add<RewardGroup>(), 5, 5);
        var touch = reward.box.Part("Touch", 5, 5, 120, 120);
        touch.TouchArea();
        touch.Add<Button>().Clicked += reward.Tell;
        return bar;
    }
}
