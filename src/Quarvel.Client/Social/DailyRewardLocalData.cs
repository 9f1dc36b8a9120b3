/*
 * Keeps the list of daily packs, which day the player has reached, and whether that day's pack can
 * be collected. SetDataConfig builds the list from the game config, SetCurrentDayData sets the
 * day, and RefreshListDataStatus then carries both into the items. That last call is needed after
 * a change, because IsTodayRewardAvailable reads the item and not todayStatus.
 * ConditionAutoOpenPopup joins this with the state of the lobby, the arena and the other popups.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// A reward on the player's road.
public enum RewardStatus
{
    CanCollect,
    Collected,
    CanCollectQueue,
    CannotCollectYet,
}

/// One day's pack.
public sealed class DailyRewardDataItem(int dayIndex, int quantity, int cardPackType, RewardStatus rewardStatus)
{
    public int dayIndex { get; } = dayIndex;
    public int quantity { get; } = quantity;
    public int cardPackType { get; } = cardPackType;
    public RewardStatus rewardStatus { get; set; } = rewardStatus;
}

/// The packs for coming back each day.
public sealed class DailyRewardLocalData
{
    public static DailyRewardLocalData Now => Engine.Run.Get<DailyRewardLocalData>();

    internal const int DaysOfWeek = 7;
    /// <summary>
    /// One second short of 24 hours. As the comparison is a strict &gt;, 86400 whole seconds are
    /// enough.
    /// </summary>
    private const int DaySeconds = 86399, FirstArena = 2;

    public List<DailyRewardDataItem> listItems = [];
    public int todayIndex;
    public RewardStatus todayStatus = RewardStatus.Collected;

    public List<DailyRewardDataItem> GetListData() => listItems;
    public int GetTodayIndex() => todayIndex;
    public RewardStatus GetToDayStatus() => todayStatus;
    /// <summary>
    /// Whole weeks, counted from 0: days 0 to 6 give 0, day 7 gives 1.
    /// </summary>
    public int GetWeekRoutine() => todayIndex / DaysOfWeek;
    /// <summary>
    /// A day outside the list gives null, and so no reward for today.
    /// </summary>
    public DailyRewardDataItem? GetDataItem(int dayIndex) => listItems.ElementAtOrDefault(dayIndex);
    public bool IsTodayRewardAvailable() => GetDataItem(todayIndex) is { rewardStatus: RewardStatus.CanCollect };

    /// <summary>
    /// The day index equals the place in the list, on which GetDataItem relies. Every item starts
    /// as CanCollect, future days included, until the statuses are refreshed.
    /// </summary>
    public void SetDataConfig() =>
        listItems = [.. GameSingleton.Instance.GameConfigManager.dailyRewardDataSearchHelper.listData.Select((row, day) => new DailyRewardDataItem(day, 1, row.Packid, RewardStatus.CanCollect))];

    /// <summary>
    /// True means that the pack still waits, false that it has been taken.
    /// </summary>
    public void SetCurrentDayData(int dayValue, bool rewardStatus) =>
        (todayIndex, todayStatus) = (dayValue, rewardStatus ? RewardStatus.CanCollect : RewardStatus.Collected);

    /// <summary>
    /// The item in the list keeps its old status until RefreshListDataStatus runs.
    /// </summary>
    public void SetCollectTodayReward() => todayStatus = RewardStatus.Collected;

    public void RefreshListDataStatus()
    {
        // With todayIndex 3, days 0 to 2 become Collected, day 3 takes todayStatus, and later days
        // become CannotCollectYet.
        foreach (var item in listItems)
            item.rewardStatus = item.dayIndex == todayIndex ? todayStatus : item.dayIndex < todayIndex ? RewardStatus.Collected : RewardStatus.CannotCollectYet;
    }

    /// The nests show themselves when a pack waits and nothing else wants to be seen.
    public bool ConditionAutoOpenPopup() =>
        IsFeatureEnable() && listItems.Count > 0 && ArenaChangeCondition() && RoadmapPopupCondition() && GameSingleton.Instance.TutorialManager.TutorialOver
        && IsTodayRewardAvailable() && GameSceneLoader.Instance.currentScene == SceneName.LobbyScene;

    public bool IsFeatureEnable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_ENABLE_DAILYREWARD) == true;
    /// <summary>
    /// While arenaData is null the comparison is false, so nothing opens.
    /// </summary>
    public bool ArenaChangeCondition() => Player.Me.arenaData?.currentArena >= FirstArena && !PopupManager.Instance.popupTrackingData.isArenaPopupOpen;
    public bool RoadmapPopupCondition() => !PopupManager.Instance.popupTrackingData.isRoadmapPopupOpen;

    /// More than a day has gone since the nests were last seen.
    public bool IsFeatureAvailable() => Preferences.GetString(PlayerPrefKey.KEY_SHOW_DAILYREWARD) is var last && (last == "" || GameTime.GetSecondSubtract(last) > DaySeconds);
}
