using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// The same sheet as in the mailbox, for whoever was asked how they like the game.
public sealed class FeedbackPopup : AnimatedPopup
{
    internal FeedbackTab feedbackTab = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup();
        feedbackTab.Init(this, OnConfirmSendFeedback);
        feedbackTab.Show(true);
    }

    /// Whom the makers can't reach otherwise is asked for an address.
    private static void OnConfirmSendFeedback(string content)
    {
        Report.Send(GameAnalyticsEvent.social_rate_send_feedback, Report.Scene, Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel,
            Report.Whole(GameAnalyticsParameterName.rated_star, GameSingleton.Instance.RateGameManager.StarRated), Report.Text(GameAnalyticsParameterName.feedback, content), Report.GameStage);
        var login = PlatformServicesProvider.Instance.gameLogin;
        if (login?.IsLoggedIn_Social() != true || !login.IsLoggedIn_GamesService()) PopupManager.Instance.ShowConfirmEmailPopup();
    }
}

[Template("Prefabs/Popups/FeedbackPopup")]
internal static class FeedbackTemplate
{
    private static SceneObject Build() => Ui.Popup<FeedbackPopup>(700)
        .Ribbon("TITLE_WRITE_US", "Blue")
        .WayOut(beside: false)
        .Part(860, (popup, place) => popup.feedbackTab = FeedbackTab.Build(place))
        .Done();
}
