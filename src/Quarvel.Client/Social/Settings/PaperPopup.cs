using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// One of the two papers that everybody agrees to, to read again.
public sealed class PaperPopup : AnimatedPopup
{
    public SetTextBlock headline = null!;
    public Label[] paragraphs = [];

    public void CustomInit(string titleKey, string[] keys)
    {
        Init(BasePopupType.Overlay);
        headline.Set(Ui.Local(titleKey));
        Paper.Write(paragraphs, keys);
        OpenPopup();
    }
}

[Template("Prefabs/Popups/PaperPopup")]
internal static class PaperTemplate
{
    private static SceneObject Build()
    {
        var panel = Ui.Popup<PaperPopup>(Paper.Wide, Paper.Tall).Ribbon("POLICY_TITLE", "Blue").WayOut().Done();
        var popup = panel.Get<PaperPopup>()!;
        (popup.headline, popup.paragraphs, _) = Paper.Draw(panel);
        return panel;
    }
}
