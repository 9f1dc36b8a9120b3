using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// One of the two papers that everybody agrees to, to read again.
public sealed class PaperPopup : AnimatedPopup
{
    public SetTextBlock? title, content;

    public void CustomInit(string titleKey, string[] paragraphs)
    {
        Init(BasePopupType.Overlay);
        title?.Set(Ui.Local(titleKey));
        content?.Set(string.Join("\n\n", paragraphs.Select(Ui.Local)));
        OpenPopup(true, 200, false, true);
    }
}

[Template("Prefabs/Popups/PaperPopup")]
internal static class PaperTemplate
{
    private static SceneObject Build() => Ui.Popup<PaperPopup>(672)
        .Ribbon(p => p.title, "Blue")
        .WayOut()
        .Body(p => p.content, lines: 14)
        .Done();
}
