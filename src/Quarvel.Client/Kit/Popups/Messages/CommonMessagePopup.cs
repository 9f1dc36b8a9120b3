namespace Quarvel.Client.Kit;

/// A message with one or two answers.
public sealed class CommonMessagePopup : AnimatedPopup
{
    public SetTextBlock? titleText, contentText, confirmText, negativeText;
    public SceneObject negativeBtnObj = null!;
    public Button confirmButton = null!;
    public Guest guest = null!;

    private Action? onClose, onConfirm;
    private bool _isLastWord;

    public override bool IsLastWord => _isLastWord;

    public void InitData(ShowMessagePopup data, bool isOpen)
    {
        titleText?.Set(data.title);
        titleText?.Show(data.title != "");
        contentText?.Set(data.message);
        guest.Invite(data.guest);
        (onClose, onConfirm, _isLastWord) = (data.OnCloseAction, data.OnConfirmAction, data.isLastWord);
        confirmText?.Set(data.confirmBtnText == "" ? Ui.Local("TITLE_Confirm") : data.confirmBtnText);
        negativeText?.Set(data.negativeBtnText == "" ? Ui.Local("TITLE_Cancel") : data.negativeBtnText);
        negativeBtnObj.SetActive(!data.hideNegativeBtn);
        confirmButton.Mean(data.isDanger ? Meaning.Danger : Meaning.Confirm);
        if (isOpen) OpenPopup();
    }

    public void OnConfirm()
    {
        ClosePopup();
        onConfirm?.Invoke();
    }

    public void OnNegative()
    {
        ClosePopup();
        onClose?.Invoke();
    }

    public override void OnBackPressed() => OnNegative();
}

[Template("Prefabs/Popups/CommonMessagePopup")]
internal static class CommonMessageTemplate
{
    private static SceneObject Build() => Ui.Popup<CommonMessagePopup>()
        .Ribbon(p => p.titleText)
        .Guest("Goose", (p, guest) => p.guest = guest)
        .Body(p => p.contentText, lines: 4)
        .Button(Meaning.Neutral, "", p => p.OnNegative(), p => p.negativeText, more: (p, sign) => p.negativeBtnObj = sign.Owner)
        .Button(Meaning.Confirm, "", p => p.OnConfirm(), p => p.confirmText, more: (p, sign) => p.confirmButton = sign)
        .Done();
}
