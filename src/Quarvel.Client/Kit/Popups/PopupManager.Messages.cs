using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

public sealed partial class PopupManager
{
    private const float MaintenanceRetry = 5;

    private SimplePopupWithMessage? simplePopupWithMessage;
    private CommonMessagePopup? _cannotPlayPopup;
    private PolicyRequestPopup? policyRequestPopup;

    public void ShowMessagePopup(ShowMessagePopup data) => Spawn<CommonMessagePopup>(Templates.messagePopup)?.InitData(data, true);

    public void ShowCannotPlayPopup(CannotPlay trouble)
    {
        if (_cannotPlayPopup is { IsOpen: true }) return;
        _cannotPlayPopup = Spawn<CommonMessagePopup>(Templates.messagePopup);
        _cannotPlayPopup?.InitData(new()
        {
            title = Ui.Local(trouble.why is null ? "TITLE_CONNECTION_LOST_0" : "TITLE_Alert"),
            message = trouble.why is null ? Ui.Local("TITLE_CONNECTION_LOST_1") : Ui.Local(trouble.why, trouble.what ?? ""),
            confirmBtnText = Ui.Local("TITLE_RETRY_LOGIN"), hideNegativeBtn = true, OnConfirmAction = Retry, OnCloseAction = Retry, guest = "Pigeon", isLastWord = true,
        }, true);

        void Retry()
        {
            _cannotPlayPopup = null;
            if (TCPServer.Instance.isConnect) MessageBus.Publish(new OnSendUserLoginData());
            else TCPServer.Instance.TryAgain();
        }
    }

    /// It was found without the player's help.
    public void HideCannotPlayPopup()
    {
        _cannotPlayPopup?.ClosePopup();
        _cannotPlayPopup = null;
    }

    public void ShowOtherCertificatePopup() => ShowMessagePopup(new()
    {
        title = Ui.Local("TITLE_Warning"), message = Ui.Local("MESSAGE_OTHER_CERTIFICATE"), confirmBtnText = Ui.Local("TITLE_TRUST_SERVER"), negativeBtnText = Ui.Local("TITLE_COME_BACK_LATER"),
        OnConfirmAction = TCPServer.Instance.TrustNewCertificate, OnCloseAction = Device.Quit, guest = "Pigeon", isLastWord = true,
    });

    public void ShowSimpleMessPopup(string value) => ShowSimple("TITLE_Alert", value, SimplePopupMessageBehavior.Close, "TITLE_OK", true);
    public void ShowQuitWithMessPopup(string value) => ShowSimple("TITLE_Alert", value, SimplePopupMessageBehavior.Quit, "TITLE_COME_BACK_LATER", false);
    public void ShowQuestRewardDetailPopup(string questDetailString) => ShowSimple("Quest_Title_Reward", questDetailString, SimplePopupMessageBehavior.Close, "TITLE_OK", true);

    public void ShowForceUpdatePopup(string mess)
    {
        if (MarketingConfig.gameLinkApp == "") ShowQuitWithMessPopup(mess);
        else ShowSimple("TITLE_UPDATE_NOTICE", mess, SimplePopupMessageBehavior.UpdateGameVersion, "TITLE_UPDATE", false);
    }

    public void ShowErrorPackResponsePopup(string errorDetailString, Action action) =>
        simplePopupWithMessage = ShowSimple("TITLE_TIMEOUT_OPEN_CARD_PACK", errorDetailString, SimplePopupMessageBehavior.Action, "RELOAD_TIMEOUT_OPEN_CARD_PACK", false, action);

    public void HideErrorPackResponsePopup()
    {
        simplePopupWithMessage?.HideOnGetPackFromServer();
        simplePopupWithMessage = null;
    }

    public void ShowConfirmPopup(string _title, string _content, Action? _callBackConfirm, Action? _callBackCancel) =>
        Spawn<ConfirmPopup>(Templates.confirmPopup)?.CustomInit(_title, _content, _callBackConfirm, _callBackCancel);

    /// Whoever spends gems outside of the shop is asked once.
    /// `question`: Has a place for the price.
    public void AskToPay(int gems, string title, Action pay, string question = "TITLE_SPEND_SURE") => ShowConfirmPopup(title, Ui.Local(question, Ui.GemPrice(gems)), pay, null);

    public void ShowDeleteFriendPopup(string friendName, Action? _callBackConfirm, Action? _callBackCancel) =>
        Spawn<ConfirmPopup>("Prefabs/Friend/RemoveFriendPopup")?.CustomInit(Ui.Local("TITLE_DeleteFriend"), Ui.Local("MESSAGE_DeleteFriend", friendName), _callBackConfirm, _callBackCancel);

    public void ShowNoticePopup(string title, string content) => Spawn<NoticePopup>("Prefabs/Popups/NoticePopup")?.CustomInit(title, content);
    public void ShowMessagePopupSeasonReset() => ShowNoticePopup(Ui.Local("TITLE_Notice"), Ui.Local("TITLE_MAINTENANCE_2"));

    /// Confirming waits a little, and asks again when the server is not back yet.
    public void ShowMaintainPopup(string durationValueStr) => ShowMessagePopup(new()
    {
        message = Ui.Local("TITLE_MAINTENANCE", durationValueStr),
        confirmBtnText = Ui.Local("TITLE_RETRY_LOGIN"), negativeBtnText = Ui.Local("TITLE_No"), hideNegativeBtn = true, guest = "Smith", isLastWord = true,
        OnConfirmAction = () =>
        {
            ShowLoadingPopup(MaintenanceRetry);
            Timers.AfterSeconds(MaintenanceRetry, () =>
            {
                HideLoadingPopup();
                if (TCPServer.Instance.isUnderMaintenace) ShowMaintainPopup(durationValueStr);
            }).AddTo(_disposable);
        },
    });

    public void ShowNotifyPopup(NotifyPopupData data, Action? actionOnShowUp) => Spawn<NotifyPopup>(Templates.notifyPopup)?.CustomInit(data, actionOnShowUp);

    public void ShowNotEnoughResourcesPopup(NotEnoughResourceEvent args) =>
        Spawn<NotEnoughResourcesPopup>(Templates.notEnoughResourcesPopup)?.CustomInit(args.resourceType, args.missingValue, args.myAction, args.shopItemData);

    public void ShowPolicyRequestPopup()
    {
        if (policyRequestPopup is { IsOpen: true } last) Pool.Recycle(last.Owner);
        policyRequestPopup = Spawn<PolicyRequestPopup>("Prefabs/Popups/PolicyRequestPopup");
        policyRequestPopup?.Init(BasePopupType.Overlay);
    }

    private SimplePopupWithMessage? ShowSimple(string title, string message, SimplePopupMessageBehavior behavior, string button, bool allowCloseClickOutside, Action? action = null)
    {
        var popup = Spawn<SimplePopupWithMessage>(Templates.simplePopupWithMessage);
        popup?.CustomInit(Ui.Local(title), message, behavior, action, Ui.Local(button), allowCloseClickOutside);
        return popup;
    }
}
