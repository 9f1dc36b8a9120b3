namespace Quarvel.Client.Kit;

/// Asks before something happens.
public sealed class ConfirmPopup : AnimatedPopup
{
    public SetTextBlock? title, content;

    private Action? callBackConfirm, callBackCancel;

    public void CustomInit(string _title, string _content, Action? _callBackConfirm, Action? _callBackCancel)
    {
        Init(BasePopupType.Overlay);
        (callBackConfirm, callBackCancel) = (_callBackConfirm, _callBackCancel);
        SetContent(_title, _content);
        OpenPopup();
    }

    public void SetContent(string _title, string _content)
    {
        title?.Set(_title);
        content?.Set(_content);
    }

    public void Confirm()
    {
        callBackConfirm?.Invoke();
        ClosePopup();
    }

    public void Cancel()
    {
        callBackCancel?.Invoke();
        ClosePopup();
    }

    public override void OnBackPressed() => Cancel();
}

[Template("Prefabs/Popups/ConfirmPopup")]
internal static class ConfirmTemplate
{
    private static SceneObject Build() => Ui.Popup<ConfirmPopup>()
        .Ribbon(p => p.title, "Blue")
        .Guest("Fox")
        .Body(p => p.content, lines: 4)
        .PlainButton("TITLE_Cancel", p => p.Cancel())
        .Button(Meaning.Confirm, "TITLE_Confirm", p => p.Confirm(), more: (_, sign) => sign.IsDear = true)
        .Done();
}

/// Losing a friend wants a warning colour.
[Template("Prefabs/Friend/RemoveFriendPopup")]
internal static class RemoveFriendTemplate
{
    private static SceneObject Build() => Ui.Popup<ConfirmPopup>()
        .Ribbon(p => p.title)
        .Guest("Fox")
        .Body(p => p.content, lines: 4)
        .PlainButton("TITLE_Cancel", p => p.Cancel())
        .RedButton("TITLE_Confirm", p => p.Confirm())
        .Done();
}
