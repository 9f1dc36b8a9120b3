using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The same sheet as in the mailbox, for whoever was asked how they like the game.
public sealed class FeedbackPopup : AnimatedPopup
{
    internal FeedbackTab feedbackTab = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup(true, 200, false, true);
        feedbackTab.Init(this, null);
        feedbackTab.Show(true);
    }
}

[Template("Prefabs/Popups/FeedbackPopup")]
internal static class FeedbackTemplate
{
    private static SceneObject Build() => Ui.Popup<FeedbackPopup>(700)
        .Ribbon("TITLE_WRITE_US", "Blue")
        .WayOut()
        .Part(860, (popup, place) => popup.feedbackTab = FeedbackTab.Build(place))
        .Done();
}
