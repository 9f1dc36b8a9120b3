/*
 * Shows the nests of the current week and lets the player take today's pack. RefreshUI sets packs
 * and day names, and RefreshIndex paints the statuses and chooses between the collect button and
 * the countdown; a timer repeats the latter every half second. Collect runs Take, which plays the
 * nest's Give, asks for the pack to be shown and claims the reward. DailyRewardTemplate builds the
 * page and fills the fields used here.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

/// The hen house: each day somebody gets up from a pack.
public sealed class DailyRewardPopup : DroppingPopup
{
    public const string Path = "Prefabs/Popups/DailyReward/DailyRewardPopup";

    private const float timeStepRefreshUI = 0.5f;

    // Pieces of the template
    internal List<DailyRewardItem> listRewardItems = [];
    internal SceneObject buttonCollect = null!, buttonClose = null!, normalNotice = null!;
    internal Countdown timeCountdown = null!;

    private RewardStatus todayRewardStatus;
    /// <summary>
    /// The day the nests were last filled for; when today's index differs, RefreshIndex fills them
    /// anew.
    /// </summary>
    private int _shownDay;
    private Routine? _taking;

    private static DailyRewardLocalData Days => DailyRewardLocalData.Now;
    /// <summary>
    /// Index of the week's first day, counted over all weeks: in week 2 it is 2 * DaysOfWeek, and
    /// nest i shows that day plus i.
    /// </summary>
    private static int FirstOfWeek => Days.GetWeekRoutine() * DailyRewardLocalData.DaysOfWeek;

    public void CustomInit()
    {
        Init(BasePopupType.Queue);
        SetPopupPriority(PopupPriorityEnum.Medium, 0);
        // A friend's battle begins: it comes again with the next lobby.
        MessageBus.Subscribe<LoadSceneEvent>(_ => Leave()).AddTo(_disposable);
        OpenPopup();
    }

    /// Its turn may come on another day than it was called.
    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        RectTransform.Stretch();
        // Has to come before RefreshIndex, because setting the packs clears the status that
        // RefreshIndex then paints.
        RefreshUI();
        RefreshIndex();
        Preferences.SetString(PlayerPrefKey.KEY_SHOW_DAILYREWARD, GameTime.Stamp());
    }

    public void RefreshUI()
    {
        _shownDay = Days.GetTodayIndex();
        for (var i = 0; i < listRewardItems.Count; i++)
            if (Days.GetDataItem(FirstOfWeek + i) is { } day) listRewardItems[i].Init(day.cardPackType, day.dayIndex);
        // Names the pack to NightLane before the player taps. An available reward must have its
        // data item, or this throws.
        if (Days.IsTodayRewardAvailable()) NightLane.Expect((CardPackType)Days.GetDataItem(_shownDay)!.cardPackType);
    }

    public void RefreshIndex()
    {
        // Midnight brings another day, and perhaps another week.
        if (_shownDay != Days.GetTodayIndex()) RefreshUI();
        for (var i = 0; i < listRewardItems.Count; i++)
            if (Days.GetDataItem(FirstOfWeek + i) is { } day) listRewardItems[i].Init(day.rewardStatus);
        todayRewardStatus = Days.GetToDayStatus();
        var isWaiting = todayRewardStatus == RewardStatus.CanCollect;
        buttonCollect.SetActive(isWaiting);
        normalNotice.SetActive(isWaiting);
        buttonClose.SetActive(!isWaiting);
        if (!isWaiting) timeCountdown.Begin(GameTime.UntilMidnight, TimeFormat.HourMinuteSecond, prefix: Ui.Local("TITLE_DAILYREWARD_3") + " ");
        // The parent is switched because the countdown sits on a child of the tag; hiding only the
        // child would leave the rest of the tag.
        timeCountdown.Owner.Parent!.SetActive(!isWaiting);
    }

    /// The hen flies up and the pack comes to the front before it opens.
    public void Collect()
    {
        // True when nothing was started yet or the last taking is over, so a second tap during the
        // flight does not claim twice.
        if (todayRewardStatus == RewardStatus.CanCollect && _taking is not { IsOver: false }) _taking = Run(Take());
    }

    public override void ClosePopup()
    {
        // The popup stays open until today's reward counts as collected, as of the last
        // RefreshIndex.
        if (todayRewardStatus != RewardStatus.Collected) return;
        PopupManager.Instance.OnCloseDailyRewardPopup();
        base.ClosePopup();
    }

    protected override void OnCreated() => Owner.Every(timeStepRefreshUI, () =>
    {
        // Waits while a pack is being taken, since a new status would kill the nest's tweens in
        // mid-flight.
        if (_taking is not { IsOver: false }) RefreshIndex();
    });

    private IEnumerator Take()
    {
        // Read once, so the claim keeps this day even if midnight passes during the animation.
        var today = Days.GetTodayIndex();
        if (Days.GetDataItem(today) is not { } day) yield break;
        var nest = listRewardItems[today - FirstOfWeek];
        yield return nest.Give();
        var pack = (CardPackType)day.cardPackType;
        // The claim goes out only when the receiver calls back with an id, not at the tap.
        MessageBus.Publish(new ShowCardPackRequest(pack, id => MessageBus.Publish(new RequestClaimDailyReward(today, day.cardPackType, id))));
        CachedPack.Remember(pack, RequestType.DailyRequest, record => (record.todayIndex, record.rewardType) = (today, day.cardPackType));
        Report.Send(GameAnalyticsEvent.core_receive_daily_login, Report.Text(reward_category, "Pack"), Report.Whole(database_version, ServerLine.Now.Version), Report.Text(reward_value, day.quantity), Report.Text(reward_name, day.cardPackType),
            Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArenaNumber, Report.GameStage);
        yield return Wait.Seconds(0.5f);
        // Puts pack and bird back with the old status. Then the routine ends, the timer refreshes
        // again, and a reward collected meanwhile lets the chick hatch.
        nest.Settle();
    }
}

[Template(DailyRewardPopup.Path)]
internal static class DailyRewardTemplate
{
    private static SceneObject Build()
    {
        var page = DroppingPopup.Build<DailyRewardPopup>(out var popup, out var place, hasPurse: false);
        place.Part("House", 360, 703, 700, 1154).ClosesOutside(popup);
        place.Picture("Coop", "GUI/Kit/Coop", 360, 1280 - 674);
        place.Picture("Roof", "GUI/Kit/Roof_Green", 360, 1280 - 157);
        // Nests must be added in the order of the days, since the list index is the day within the
        // week. Nest 4 stands in column 1 and row 1: 148 + 212 = 360 and 932 - 252 = 680.
        for (var i = 0; i < DailyRewardLocalData.DaysOfWeek - 1; i++)
            popup.listRewardItems.Add(DailyRewardItem.Build(place, 148 + i % 3 * 212, 932 - i / 3 * 252, 184, 196, i % 2 == 0 ? "Hen" : "PaleHen", 106));
        // The last day of the week; its width of 608 makes it the great nest.
        popup.listRewardItems.Add(DailyRewardItem.Build(place, 360, 378, 608, 288, "Dragon", 148));
        popup.buttonClose = place.Head("TITLE_DAILY_NEST", "Blue", 1280 - 124, popup.OnBackPressed)!.Owner;

        popup.normalNotice = place.Text("Notice", 360, 183, 580, 40, Letters.OverPictures with { Size = 25 }).Says("TITLE_DAILYREWARD_1").Owner;
        var take = place.Sign("CollectButton", Meaning.Main, 360, 98, 520, Ui.LargeSign, "TITLE_TAKE");
        take.Clicked += popup.Collect;
        popup.buttonCollect = take.Owner;
        popup.timeCountdown = place.Tag("NextNest", 360, 170, 440, 52, "Clock").Countdown();
        // Hidden until RefreshIndex knows whether today's reward still waits.
        popup.timeCountdown.Owner.Parent!.SetActive(false);
        return page;
    }
}
