/*
 * Connects the spin messages to the clock and its buttons. A LuckySpinRequest marks the clock as
 * spinning, LuckySpinRespond hands it the prizes to strike, and refresh messages lay out new
 * previews. The flag isSpiningAnimation on the clock is shared by all of this: OnUpdate derives
 * the buttons from it and offers a way out when an answer is late.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Social;

/// A cuckoo clock that strikes prizes instead of hours. A mouse rides its hand.
public sealed class LuckySpinPopup : BasePopup
{
    /// Then the player may leave: what was struck comes to him at home.
    private const float LongestAnswer = 8;

    internal LuckySpinRewardPreviewGroup luckySpinRewardPreviewGroup = null!;
    internal LuckySpinButtonGroup luckySpinButtonGroup = null!;

    /// A pack that was struck is opened by the server right away.
    private PackDataResponseFromServer? dataFromCardPack;
    private double _askedAt;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup(bgCoverAlpha: 0);
        RectTransform.Stretch();
        OpenInTheDark();
        Resources.LoadInBackground<Sprite>("GUI/Kit/Actor_RiderFlying");
        LostHats.Prepare();
        var (clock, buttons) = (luckySpinRewardPreviewGroup, luckySpinButtonGroup);
        MessageBus.Subscribe<LuckySpinRequest>(wish =>
        {
            // A mere question about the time must not hide the buttons or start the wait.
            if (wish.SpinItemType == DailySpinType.None) return;
            (clock.isSpiningAnimation, _askedAt) = (true, Time.UnscaledNow);
        }).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinRespond>(answer =>
        {
            // A pack's content comes in a message of its own and has to be here before this answer
            // to be passed along.
            if (answer.listSpinReward.Length > 0) clock.OnGetRewardRespond(this, answer, dataFromCardPack);
            else clock.isSpiningAnimation = false;
            // Dropped after each answer, so that a later spin can't show an earlier pack.
            dataFromCardPack = null;
            buttons.SetView();
        }).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinRefreshTimeUI>(_ =>
        {
            // InitDefaultData throws away the results and ends the spinning state, so it must not
            // run in the middle of a turn.
            if (!clock.isSpiningAnimation)
            {
                // Asked before InitDefaultData, which may put the prizes there.
                var isFirst = !clock.HasPrizes;
                clock.InitDefaultData();
                if (isFirst) clock.FlipPrizes();
            }
            buttons.SetView();
        }).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinPreviewRewardRefresh>(_ =>
        {
            clock.InitDefaultData();
            clock.FlipPrizes();
            buttons.SetView();
        }).AddTo(_disposable);
        // What was paid or won is told after the answer, and prices that are too high are red.
        MessageBus.Subscribe<OnPlayerCurrencyValueChanged>(_ => buttons.SetView()).AddTo(_disposable);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(_ => ClosePopup()).AddTo(_disposable);
        MessageBus.Subscribe<PackDataResponseFromServer>(pack => dataFromCardPack = pack).AddTo(_disposable);
        // Runs before the spinning state is restored from IsAwaited, because it resets that state
        // to false.
        clock.InitDefaultData();
        (clock.isSpiningAnimation, _askedAt) = (LuckySpinLocalData.Now.IsAwaited, Time.UnscaledNow);
        buttons.SetView();
        Report.Send(GameAnalyticsEvent.core_view_spin);
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN, 1);
    }

    public override void OnBackPressed()
    {
        // During a strike, going back first skips to the rewards; only without a skip button does
        // it leave.
        if (luckySpinRewardPreviewGroup.IsButtonSkipActive()) luckySpinRewardPreviewGroup.OnClick_ButtonSkip();
        else base.OnBackPressed();
    }

    public override void ClosePopup()
    {
        dataFromCardPack = null;
        CloseInTheDark();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var clock = luckySpinRewardPreviewGroup;
        if (!clock.HasPrizes && !clock.isSpiningAnimation && durationTracking > LongestAnswer)
        {
            // InitDefaultData reads the previews, so the substitutes are put in place before it.
            LuckySpinLocalData.Now.SetFakePreviewDatas();
            clock.InitDefaultData();
        }
        luckySpinButtonGroup.SetButtonsStatus(!clock.isSpiningAnimation);
        // Must follow SetButtonsStatus, which hides the close button while spinning. For a spin
        // asked at 100, it returns once the time passes 108 with no rewards waiting.
        if (clock.isSpiningAnimation && !clock.HasUnseenRewards && Time.UnscaledNow - _askedAt > LongestAnswer) luckySpinButtonGroup.closeButton.SetActive(true);
    }
}
