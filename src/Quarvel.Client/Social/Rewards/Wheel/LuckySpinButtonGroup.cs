/*
 * Runs the buttons for free, video and paid spins and for refreshing the prizes. A click checks
 * the local spin data, asks for consent where gems are spent, and publishes a request; video
 * clicks only start the video, and their request follows when its completion message arrives.
 * SetView writes prices and the countdown, while SetButtonsStatus decides which buttons can be
 * seen. In between, the update loop watches for the countdown's end and asks the server about it.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

/// The counter below the clock.
public sealed class LuckySpinButtonGroup : Component
{
    /// <summary>
    /// Index of the second paid offer; paidSpinButton0 and its texts belong to offer 0.
    /// </summary>
    private const int SeriesOffer = 1;

    // Pieces of the template
    internal SceneObject closeButton = null!;
    internal Button freeSpinButton = null!, adsSpinButton = null!, paidSpinButton0 = null!, paidSpinButton1 = null!, refreshButton = null!, adsRefreshButton = null!;
    internal SetTextBlock paidText0 = null!, paidText1 = null!, paidPrice0 = null!, paidPrice1 = null!, refreshPrice = null!;
    internal Countdown timeCountdown = null!;

    private readonly Bag _disposable = new();
    /// <summary>
    /// Set while no further question about the time is wanted; without it CheckTimeOut would
    /// publish one on every update after the countdown ends.
    /// </summary>
    private bool isRequestedTime;

    private static LuckySpinLocalData Wheel => LuckySpinLocalData.Now;
    private static VideoRewardLocalData Videos => VideoRewardLocalData.Now;
    private static SoundToolManager Sounds => GameSingleton.Instance.SoundToolManager;

    public void SetView()
    {
        Offer(0, paidText0, paidPrice0);
        Offer(SeriesOffer, paidText1, paidPrice1);
        refreshPrice.Set(Ui.GemPrice(Wheel.GetRefreshCost()));
        // A time that has already run out is shown as zero, so the countdown never begins below
        // it.
        timeCountdown.Begin(Wheel.GetTimeToNextSpin() is { Ticks: > 0 } left ? left : TimeSpan.Zero, TimeFormat.HourMinuteSecond, prefix: Ui.Local("TITLE_LuckySpin_3") + " ");

        static void Offer(int offer, SetTextBlock text, SetTextBlock price)
        {
            text.Set(SpinsOf(offer));
            price.Set(Ui.GemPrice(Wheel.GetPaidTurnCost(offer)));
        }
    }

    /// <summary>
    /// The pattern both names the amount and tests it: 5 fills the number into the plural text, 1
    /// takes the text of its own.
    /// </summary>
    private static string SpinsOf(int offer) => Wheel.GetPaidTurnAmount(offer) is var spins and not 1 ? Ui.Local("TITLE_TIMES", spins) : Ui.Local("TITLE_TIMES_1");

    /// `value`: False while the clock strikes.
    public void SetButtonsStatus(bool value)
    {
        // Read before anything changes, because a video offer is reported only when its button
        // goes from hidden to shown. The popup calls this on every update, and the report would
        // otherwise be repeated each time.
        var (couldSpin, couldRefresh) = (adsSpinButton.Owner.ActiveSelf, adsRefreshButton.Owner.ActiveSelf);
        closeButton.SetActive(value);
        timeCountdown.Owner.Parent!.SetActive(value && !Wheel.IsFreeTurnLeft());
        freeSpinButton.Owner.SetActive(value && Wheel.IsFreeTurnLeft());
        adsSpinButton.Owner.SetActive(value && !Wheel.IsFreeTurnLeft() && Wheel.IsFreeTurnWithAdsLeft() && Videos.IsFeatureAvailable(RewardType.LuckySpinSpinAds));
        // Gives way to the video button, so that one has to be set first. The refresh pair below
        // depends on its order in the same way.
        paidSpinButton0.Owner.SetActive(value && !Wheel.IsFreeTurnLeft() && !adsSpinButton.Owner.ActiveSelf);
        adsRefreshButton.Owner.SetActive(value && Wheel.IsFreeRefreshWithAdsLeft() && Videos.IsFeatureAvailable(RewardType.LuckySpinRefeshAds));
        refreshButton.Owner.SetActive(value && !adsRefreshButton.Owner.ActiveSelf);
        // This one stays in sight during a spin and merely stops reacting.
        paidSpinButton1.Interactable = value;
        if (!couldSpin && adsSpinButton.Owner.ActiveSelf) ReportVideo(GameAnalyticsEvent.shop_offer_ad, RewardType.LuckySpinSpinAds);
        if (!couldRefresh && adsRefreshButton.Owner.ActiveSelf) ReportVideo(GameAnalyticsEvent.shop_offer_ad, RewardType.LuckySpinRefeshAds);
    }

    public void OnClick_FreeSpin()
    {
        if (!Wheel.IsFreeTurnLeft())
        {
            Toast.Warn("TITLE_NO_FREE_SPIN_LEFT");
            return;
        }
        // LuckySpinPopup hears this request too and marks the clock as spinning, which takes the
        // buttons away on its next update.
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.FreeSpin, 1));
        ReportSpin("free", 1);
        Sounds.PlaySound(SoundId.LuckySpinSingle);
    }

    /// <summary>
    /// The spin itself is requested in OnEnabled's handler for OnWatchSpinAdsComplete.
    /// </summary>
    public void OnClick_AdsSpin() => GameSingleton.Instance.AdManager.PlayRewardAd(RewardType.LuckySpinSpinAds);
    public void OnClick_AdsRefresh() => GameSingleton.Instance.AdManager.PlayRewardAd(RewardType.LuckySpinRefeshAds);

    public void OnClick_PaidSpin(int index)
    {
        if (!Wheel.IsEnoughGemToPay(index))
        {
            MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem));
            return;
        }
        // Nothing is requested until the player agrees; the number of spins is read again at that
        // moment.
        PopupManager.Instance.AskToPay(Wheel.GetPaidTurnCost(index), SpinsOf(index), () => Spin(Wheel.GetPaidTurnAmount(index)));
    }

    private static void Spin(int spins)
    {
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.GemSpin, spins));
        // Only 1 and 5 spins have a sound; other amounts are requested silently.
        if (spins is 1 or 5) Sounds.PlaySound(spins == 1 ? SoundId.LuckySpinSingle : SoundId.LuckySpinX5);
        ReportSpin(spins == 1 ? "one_time" : "five_time", spins);
        ReportSpending("LuckySpin_Spin");
    }

    public void OnClick_Refresh()
    {
        if (!Wheel.IsEnoughGemToRefresh())
        {
            MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem));
            return;
        }
        PopupManager.Instance.AskToPay(Wheel.GetRefreshCost(), Ui.Local("TITLE_REFRESH"), Refresh);
    }

    private static void Refresh()
    {
        // 0 goes with a refresh paid in gems, 1 with one earned by a video.
        MessageBus.Publish(new LuckySpinRequestRefresh(0));
        Report.Send(GameAnalyticsEvent.core_refresh_spin, Report.PlayerLevel, Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArena, Report.GameStage);
        ReportSpending("LuckySpin_Refresh");
        Sounds.PlaySound(SoundId.LuckySpinRefresh);
    }

    /// The server is asked once whether another spin is free by now.
    public void CheckTimeOut()
    {
        if (isRequestedTime || Wheel.GetTimeToNextSpin().TotalSeconds > 0) return;
        isRequestedTime = true;
        // The type None with 0 spins asks without spinning, and the popup doesn't start its
        // waiting for it.
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.None, 0));
    }

    protected override void OnEnabled()
    {
        isRequestedTime = false;
        // With time left, the flag is cleared and the next run-out may ask again. If the news
        // still says zero or less, it stays set, so the same question isn't repeated on every
        // update.
        MessageBus.Subscribe<LuckySpinRefreshTimeUI>(_ => isRequestedTime = Wheel.GetTimeToNextSpin() <= TimeSpan.Zero).AddTo(_disposable);
        MessageBus.Subscribe<OnWatchSpinAdsComplete>(_ =>
        {
            MessageBus.Publish(new LuckySpinRequest(DailySpinType.AdsSpin, 1));
            ReportVideo(GameAnalyticsEvent.shop_rewarded_ad, RewardType.LuckySpinSpinAds);
        }).AddTo(_disposable);
        MessageBus.Subscribe<OnWatchRefreshAdsComplete>(_ =>
        {
            MessageBus.Publish(new LuckySpinRequestRefresh(1));
            ReportVideo(GameAnalyticsEvent.shop_rewarded_ad, RewardType.LuckySpinRefeshAds);
        }).AddTo(_disposable);
    }

    protected override void OnDisabled() => _disposable.Clear();

    protected override void OnUpdate() => CheckTimeOut();

    private static void ReportVideo(GameAnalyticsEvent what, RewardType spot) => Report.Video(what, spot, 0, spot);

    private static void ReportSpin(string kind, int spins) => Report.Send(GameAnalyticsEvent.core_use_spin, Report.Text(type, kind), Report.Whole(spin_times, spins),
        Report.PlayerLevel, Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArena, Report.GameStage);

    private static void ReportSpending(string from) => Report.Send(GameAnalyticsEvent.shop_first_action_after_top_up_gem, Report.Text(source, from),
        Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArenaNumber, Report.GameStage);
}
