/*
 * Opens the popup and gets the contents of a pack, either handed over as a gift or asked from the
 * server. InitData resets the state, sets the stage and listens for answers; with a request action
 * it also starts RepeatRequest and WaitForAnswer side by side. Both go on until getServerResponse
 * is true, which Show sets for an answer and GiveUp for a refusal. Show then starts Unpack, and
 * ClosePopup ends it all behind a dark screen.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Shop;

/// <summary>
/// Sent along with analytics events. Success may follow TimeOut for the same pack, since waiting
/// goes on after the first timeout.
/// </summary>
public enum OpenPackStatus { Request, Success, TimeOut }

/// The one screen on which packs are opened, whatever they were given for. It asks for the contents until they come; what follows stands in the other part.
public sealed partial class OpenCardPackPopup : BasePopup
{
    private const float RepeatSeconds = 2;
    private const int UsualTimeout = 6;

    /// <summary>
    /// Counted from the end of the first timeout, not from the request.
    /// </summary>
    private readonly float timeoutMessPopup = 12;
    private float timeout;
    /// <summary>
    /// getServerResponse means that there is nothing left to wait for, so a refusal sets it too.
    /// </summary>
    private bool getServerResponse, isPopupClosed;
    private CardPackType _packType;
    private string _uid = "";
    /// <summary>
    /// Null when the contents are handed over; then nothing is requested and the ids of answers
    /// aren't compared.
    /// </summary>
    private Action<string>? requestAction;
    private OpenedPack? _pack;

    private static GameSingleton Game => GameSingleton.Instance;

    public void InitData(CardPackType cardPackType, Action<string>? requestAction, BasePopupType type)
    {
        (_packType, this.requestAction, _uid) = (cardPackType, requestAction, Game.CurrentTimePackUID ?? "");
        Init(type);
        // Without the service, or with a value of zero or less, the usual 6 seconds hold.
        timeout = PlatformServicesProvider.Instance.RemoteConfigService?.GetIntValue(MarketingConfig.KEY_TIMEOUT_OPEN_CARD_PACK) is { } seconds and > 0 ? seconds : UsualTimeout;
        Activity.Now.IsOpeningPack = true;
        (isPopupClosed, getServerResponse, _pack) = (false, false, null);
        OpenPopup(bgCoverAlpha: 0);
        RectTransform.Stretch();
        SetStage();
        // Listens before the first request goes out, so that even a quick answer is heard.
        MessageBus.Subscribe<PackDataResponseFromServer>(OnGetPackDataFromServer).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(refusal =>
        {
            if (requestAction is not null && !getServerResponse && refusal.packUID == _uid) GiveUp();
        }).AddTo(_disposable);
        MessageBus.Subscribe<ResponseClaimAdReward>(_ => OnResponseClaimAdReward()).AddTo(_disposable);
        MessageBus.Publish(new PendingRefreshUi(CurrencyType.None, isPending: true, isForcePending: true));
        if (requestAction is not null)
        {
            Run(RepeatRequest(requestAction));
            Report.Send(GameAnalyticsEvent.OpenCardPack, Status(OpenPackStatus.Request));
            Run(WaitForAnswer());
        }
        OpenInTheDark();
    }

    /// The contents are here already.
    public void ForceInitData(Gift gift) => Show(gift);

    public override void ClosePopup()
    {
        if (isPopupClosed) return;
        // Set at once, though the popup goes 0.1 seconds later, so a second call in between does
        // nothing.
        isPopupClosed = true;
        MessageBus.Publish(new RequestScreenFadeIn());
        Timers.AfterSeconds(0.1f, () =>
        {
            base.ClosePopup();
            if (GameSceneLoader.Instance.currentScene != SceneName.Gameplay) MessageBus.Publish(new RequestScreenFadeOut(0.2f));
            MessageBus.Publish(new PendingRefreshUi(CurrencyType.Gem));
            MessageBus.Publish(new PendingRefreshUi(CurrencyType.Gold));
            MessageBus.Publish(new OnPopupCardPackClose());
        }).AddTo(_disposable);
    }

    /// Also when the game is loaded anew: then nobody goes on as if the pack had been shown.
    internal override void EndShowing()
    {
        base.EndShowing();
        Activity.Now.IsOpeningPack = false;
    }

    /// <summary>
    /// Asks at 0, 2, 4 seconds and so on with the same id, so the action must bear being called
    /// repeatedly. The error popup doesn't stop it; a late answer still leads to Show, which hides
    /// that popup.
    /// </summary>
    private IEnumerator RepeatRequest(Action<string> request)
    {
        while (!getServerResponse)
        {
            LogMessage.Log("Repeat Request To Server! " + _uid);
            request(_uid);
            yield return Wait.Seconds(RepeatSeconds);
        }
    }

    /// <summary>
    /// With the usual timeout the spinner comes after 6 seconds and the error popup after 6 + 12 =
    /// 18. The answer is checked after both waits, as it may come during either.
    /// </summary>
    private IEnumerator WaitForAnswer()
    {
        yield return Wait.Seconds(timeout);
        if (getServerResponse) yield break;
        lagIndicator.SetActive(true);
        Report.Send(GameAnalyticsEvent.core_pack_end_game, Report.Text(pack_name, _packType), Report.Text(result, OpenPackStatus.TimeOut), Report.Whole(database_version, ServerLine.Now.Version),
            Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.Arena, Report.GameStage, Report.Score);
        Report.Send(GameAnalyticsEvent.OpenCardPack, Status(OpenPackStatus.TimeOut));
        yield return Wait.Seconds(timeoutMessPopup);
        if (getServerResponse) yield break;
        lagIndicator.SetActive(false);
        PopupManager.Instance.ShowErrorPackResponsePopup(Ui.Local("DESC_TIMEOUT_OPEN_CARD_PACK"), GameSceneLoader.Instance.BackToFirstScene);
    }

    /// The server won't open it: there is nothing to wait for.
    private void GiveUp()
    {
        // Ends both waiting routines and makes later answers fall through.
        getServerResponse = true;
        PopupManager.Instance.HideErrorPackResponsePopup();
        ClosePopup();
    }

    /// Answers that name another pack are for somebody else.
    private void OnGetPackDataFromServer(PackDataResponseFromServer answer)
    {
        // An empty id passes this check and the next. Otherwise, while a request is out, the id
        // must equal _uid.
        if (getServerResponse || (answer.currentTimePackUID != "" && requestAction is not null && answer.currentTimePackUID != _uid)) return;
        // Too late for this window: home shows it.
        if (isPopupClosed && answer.currentTimePackUID != "") return;
        // The answer is taken only after both checks, so one meant for another pack is left alone
        // here.
        Show(OpenedPack.Take(answer));
        Report.Send(GameAnalyticsEvent.OpenCardPack, Status(OpenPackStatus.Success));
    }

    /// <summary>
    /// Needs a gift with a pack in it. Storing the routine in _show is what lets taps take effect.
    /// </summary>
    private void Show(Gift gift)
    {
        (getServerResponse, _pack, gift.Screen) = (true, gift.Pack!, this);
        lagIndicator.SetActive(false);
        PopupManager.Instance.HideErrorPackResponsePopup();
        _show = Run(Unpack(_pack.Entries));
    }

    private static GameAnalyticsParamsMixed[] Status(OpenPackStatus status) =>
        [Report.Text(request_type, Game.ReadWriteDataSetting.cacheShowCardPackPopup?.requestType ?? RequestType.Nothing), Report.Text(open_pack_status, status)];
}
