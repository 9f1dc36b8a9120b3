namespace Quarvel.Client.Kit;

/// Tells something that ends all waiting.
public sealed class NoticePopup : AnimatedPopup
{
    public SetTextBlock? title, content;

    public void CustomInit(string title, string content)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        this.title?.Set(title);
        this.content?.Set(content);
    }

    public override void ClosePopup()
    {
        if (!IsOpen) return;
        PopupManager.Instance.HideLoadingPopup();
        PopupManager.Instance.HideProgressPopup();
        base.ClosePopup();
    }
}

[Template("Prefabs/Popups/NoticePopup")]
internal static class NoticeTemplate
{
    private static SceneObject Build() => Ui.Popup<NoticePopup>()
        .Ribbon(p => p.title, "Night")
        .Guest("Smith")
        .Body(p => p.content, lines: 4)
        .GreenButton("TITLE_Confirm", p => p.ClosePopup())
        .Done();
}
