using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

/// New players accept the terms and the privacy policy before they are signed in. Nothing but their answer closes it.
public sealed class PolicyRequestPopup : AnimatedPopup
{
    private const float LongestLogin = 30, CoverAlpha = 110;

    public PrivacyData data = new();
    public RectTransform container = null!;
    public SceneObject wallOfTextObject = null!;
    public SetTextBlock? wallOfTextTitle;
    public Label[] wallOfTextContents = [];
    public SceneObject confirmGroup = null!;
    public SceneObject[] firstPage = [];
    public Guest guest = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup(bgCoverAlpha: CoverAlpha);
        ShowWallOfTextGroup(false);
        ShowConfirmGroup(false);
    }

    /// The lobby's back key has no say at the door.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Keys.Back) OnBackPressed();
    }

    public void OnClick_TermServices() => ShowText("TITLE_TermServices", data.termOfServiceValue);
    public void OnClick_Privacy() => ShowText("TITLE_Privacy", data.privacyValue);

    public void OnClick_Cancel()
    {
        ShowConfirmGroup(true);
        Report.Send(GameAnalyticsEvent.general_cancel_policy);
    }

    public void OnClick_DontQuit() => ShowConfirmGroup(false);

    public void OnClick_Quit()
    {
        LogMessage.Log("User choose application quit!");
        Report.Send(GameAnalyticsEvent.general_confirm_quitGame);
        Device.Quit();
    }

    public void OnClick_Accept()
    {
        PolicyLocalData.Now.SetUserAcceptPolicy();
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.AcceptPolicy);
        OverrideClose();
        Report.Send(GameAnalyticsEvent.general_confirm_policy);
    }

    public void OverrideClose()
    {
        base.ClosePopup();
        if (PlatformServicesProvider.Instance.IsPassed(LoginCondition.ConnectedToServer)) PopupManager.Instance.ShowProgressPopup(LongestLogin);
    }

    /// Back, and a tap beside it, lead only out of what was opened on it.
    public override void ClosePopup()
    {
        ShowWallOfTextGroup(false);
        ShowConfirmGroup(false);
    }

    public void ShowWallOfTextGroup(bool visible)
    {
        wallOfTextObject.SetActive(visible);
        guest.Owner.SetActive(!visible);
    }

    public void ShowConfirmGroup(bool visible)
    {
        confirmGroup.SetActive(visible);
        foreach (var part in firstPage) part.SetActive(!visible);
    }

    public void SetScrollContainerOnTop() => container.AnchoredPosition = container.AnchoredPosition with { Y = 0 };

    private void ShowText(string title, string[] paragraphs)
    {
        ShowWallOfTextGroup(true);
        wallOfTextTitle?.Set(Ui.Local(title));
        Paper.Write(wallOfTextContents, paragraphs);
        SetScrollContainerOnTop();
    }
}

/// The paragraphs that players agree to, as keys of the text sheet.
public sealed class PrivacyData
{
    public string[] termOfServiceValue = ["TERMS_PLAY", "TERMS_ACCOUNT", "TERMS_GOODS"];
    public string[] privacyValue = ["PRIVACY_KEPT", "PRIVACY_USED", "PRIVACY_RIGHTS"];
}
