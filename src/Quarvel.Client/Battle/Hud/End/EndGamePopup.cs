/*
 * Leads through the end of a battle in three phases: result, progress and pack. CustomInit stores
 * the data and opens the first, and ShowNextPhase moves on from currentPhase. The reward of a
 * victory may arrive late; then the progress phase stays until WaitForReward has it or gives up,
 * and calls ShowNextPhase again. The pack page leads to ShowCardPack or home, and leaving goes
 * through ClosePopup, which tells the tutorial and draws the curtain.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

public enum EndGamePopupPhase { Result, Progress, CardPack }

/// The end of a battle: one page tells who won and what it brought, another one opens the pack.
public sealed class EndGamePopup : BasePopup
{
    public EndGamePhaseResult endGamePhaseResult = null!;
    public EndGamePhaseProgress endGamePhaseProgress = null!;
    public EndGamePhaseCardPack endGamePhaseCardPack = null!;

    private const float KeysFly = 2, LongestAnswer = 10, TurnSeconds = 0.2f;

    private EndGamePopupData endGamePopupData;
    /// <summary>
    /// receiveEventCloseCardPack lets the closing of the pack count once and picks the curtain;
    /// isWaiting keeps repeated taps from starting a second wait.
    /// </summary>
    private bool receiveEventCloseCardPack, isWaiting;

    public EndGamePopupPhase currentPhase { get; private set; }

    public void CustomInit(EndGamePopupData data)
    {
        Init(BasePopupType.Overlay);
        OpenPopup(addDarkBgCover: false);
        RectTransform.Stretch();
        (endGamePopupData, receiveEventCloseCardPack, isWaiting) = (data, false, false);
        if (data.winRewardData is { packId: >= 0 } won) Resources.LoadInBackground<FigureSheet>(GamePictures.Pack((CardPackType)won.packId));
        ShowFirstPhase();
        MessageBus.Subscribe<OnPopupCardPackClose>(_ => OnPopupCardPackClose()).AddTo(_disposable);
        MessageBus.Subscribe<CardPackPopupInfoCloseEvent>(CardPackPopupInfoCloseEvent).AddTo(_disposable);
    }

    public void ShowFirstPhase()
    {
        currentPhase = EndGamePopupPhase.Result;
        endGamePhaseProgress.Show(false);
        endGamePhaseCardPack.Show(false);
        endGamePhaseResult.Init(this, endGamePopupData);
    }

    public void ShowNextPhase()
    {
        switch (currentPhase)
        {
            case EndGamePopupPhase.Result:
                currentPhase = EndGamePopupPhase.Progress;
                endGamePhaseProgress.Init(this, endGamePopupData);
                break;
            // Stays in this phase while the reward is on its way; WaitForReward itself calls
            // ShowNextPhase when it is done.
            case EndGamePopupPhase.Progress when IsRewardDue:
                if (!isWaiting) Run(WaitForReward());
                break;
            case EndGamePopupPhase.Progress:
                endGamePopupData.winRewardData = Reward;
                currentPhase = EndGamePopupPhase.CardPack;
                endGamePhaseCardPack.Init(this, endGamePopupData);
                // Init closes the popup when there is no pack, and then no page may turn.
                if (IsOpen) Run(TurnPage());
                break;
        }
    }

    /// The winners stay until their pack can be seen.
    private IEnumerator TurnPage()
    {
        var page = endGamePhaseCardPack.Owner;
        yield return page.HideUntilPainted();
        var group = page.Get<CanvasGroup>()!;
        group.Alpha = 0;
        Tweens.Value(0f, 1, TurnSeconds, alpha => group.Alpha = alpha).For(page);
        yield return Wait.Seconds(TurnSeconds);
        // Hidden only after the fade of 0.2 seconds, so the old pages show behind the new one
        // until it is opaque.
        endGamePhaseResult.Show(false);
        endGamePhaseProgress.Show(false);
    }

    /// After a lesson the server hears of the victory from the game, and answers when it can.
    internal bool IsRewardDue => endGamePopupData is { state: GameState.Win, isTestData: false } && Reward is null;

    /// <summary>
    /// The popup's own reward goes first; EndBattleInfo.Last is where a late answer shows up.
    /// </summary>
    internal WinRewardData? Reward => endGamePopupData.winRewardData ?? EndBattleInfo.Last.winRewardData;

    /// Then the pack comes to him at home.
    private static bool IsForgotten => TCPServer.Existing is { IsForgotten: true } or { isClosed: true };

    private IEnumerator WaitForReward()
    {
        isWaiting = true;
        if (!IsForgotten) PopupManager.Instance.ShowProgressPopup(LongestAnswer);
        var asked = Time.UnscaledNow;
        // Ends at the answer, at a closed or forgotten server, or after 10 seconds; with no server
        // object IsForgotten is false, so the time limit is what ends a vain wait.
        yield return Wait.Until(() => EndBattleInfo.Last.winRewardData is not null || IsForgotten || Time.UnscaledNow - asked > LongestAnswer);
        PopupManager.Instance.HideProgressPopup();
        isWaiting = false;
        // The reward of −1 is not null, so IsRewardDue turns false and ShowNextPhase does not wait
        // again; its packId below 0 then sends the player home.
        endGamePopupData.winRewardData = Reward ?? new(-1, -1, -1);
        if (endGamePopupData.winRewardData is { packId: >= 0 } won) Resources.LoadInBackground<FigureSheet>(GamePictures.Pack((CardPackType)won.packId));
        ShowNextPhase();
    }

    public void OnClick_ButtonHome()
    {
        ClosePopup();
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    /// The same battle once more, against the bot.
    public void OnClick_PlayAgain()
    {
        ClosePopup();
        // Otherwise Reward would find the old battle's reward in the next one.
        EndBattleInfo.Last = new();
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));
    }

    /// Opens the pack when the keys have arrived, wherever the player is by then.
    public void RequestOpenCardPack(CardPackType pack) => GameSingleton.Instance.GetCommonTiming().CallAfter(KeysFly, () => ShowCardPack(pack, isEnoughKey: true));

    /// <summary>
    /// Static and free of the popup's state, as the delayed call may come when the popup is gone.
    /// The request hands an id to the callback, which passes it on in the open event; missing keys
    /// are remembered as still to be paid.
    /// </summary>
    public static void ShowCardPack(CardPackType pack, bool isEnoughKey)
    {
        MessageBus.Publish(new ShowCardPackRequest(pack, id => MessageBus.Publish(new RequestOpenCardPackEvent(isEnoughKey, pack, id))));
        CachedPack.Remember(pack, RequestType.EndGameRequest, record => record.payMissingKeys = !isEnoughKey);
        GameSceneLoader.Instance.Expect(SceneName.LobbyScene);
    }

    public void RequestSkipPack()
    {
        MessageBus.Publish(new SkipPackRequest(endGamePhaseCardPack.Pack));
        GameplayAnalyticsTracking.SendEvent_core_skip_chest();
        GameplayAnalyticsTracking.SendEvent_core_pack_end_game("Skip");
        OnClick_ButtonHome();
    }

    private void OnPopupCardPackClose()
    {
        if (receiveEventCloseCardPack) return;
        receiveEventCloseCardPack = true;
        GameplayAnalyticsTracking.SendEvent_core_pack_end_game("Success");
        // The pack is spent, so the stored reward must no longer name one.
        EndBattleInfo.Last.winRewardData?.packId = -1;
        OnClick_ButtonHome();
    }

    private void CardPackPopupInfoCloseEvent(CardPackPopupInfoCloseEvent left)
    {
        if (left.requestOpenCardPack) endGamePhaseCardPack.OpenFromSheet();
        else ClosePopup();
    }

    public override void OnBackPressed() { }

    public override void ClosePopup()
    {
        // A popup already closed skips this block, so the tutorial hears of the end once; it
        // therefore stands before the base call. The curtain takes the result's background, or
        // none after an opened pack.
        if (IsOpen && !endGamePopupData.isTestData)
        {
            GameSingleton.Instance.TutorialManager.OnBattleFinish();
            MessageBus.Publish(new OnBackButtonFunctionChanged(true));
            GameplayUIRoot.Existing?.DrawCurtain(receiveEventCloseCardPack ? null : endGamePhaseResult.background.Sprite);
        }
        base.ClosePopup();
    }
}
