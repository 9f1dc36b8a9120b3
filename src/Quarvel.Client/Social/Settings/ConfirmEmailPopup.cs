using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// The mouse of the letter box would like to write back.
public sealed class ConfirmEmailPopup : AnimatedPopup
{
    public TextInput _emailInputField = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        _emailInputField.Text = "";
        OpenPopup(true, 200, false, true);
    }

    public void SubmitData()
    {
        var email = _emailInputField.Text.Trim();
        if (email == "")
        {
            MessageBus.Publish(new ToastPopupData(Ui.Local("submit_toast_text_empty_text"), NotificationIconType.Warning, true));
            return;
        }
        // Nobody is thanked for a letter that stayed here.
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        Report.Send(GameAnalyticsEvent.social_rate_send_email, Report.Scene, Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel,
            Report.Whole(GameAnalyticsParameterName.rated_star, CacheTool.gameRateStars), Report.GameStage);
        TCPServer.Instance.SendEmailData(email);
        MessageBus.Publish(new ToastPopupData(Ui.Local("submit_toast_text"), NotificationIconType.None, true));
        ClosePopup();
    }
}

[Template("Prefabs/Popups/ConfirmEmailPopup")]
internal static class ConfirmEmailTemplate
{
    private const int Mouse = 3002;

    private static SceneObject Build() => Ui.Popup<ConfirmEmailPopup>(640)
        .Ribbon("TITLE_EMAIL", "Blue")
        .WayOut()
        .Part(260, (_, place) =>
        {
            var mouse = place.Part("Mouse", place.RectTransform.SizeDelta.X / 2, 20, 0, 0);
            mouse.Transform.LocalScale = new(2.8f);
            var figure = mouse.Add<FigureImage>();
            figure.BlocksTouches = false;
            figure.Player.Wear(GamePictures.Stage(Mouse));
            figure.Player.Play("Cheer");
        })
        .Part(84, (popup, place) =>
        {
            popup._emailInputField = place.Field("Email", place.RectTransform.SizeDelta.X / 2, 42, place.RectTransform.SizeDelta.X, 80, "TITLE_EMAIL_HINT");
            popup._emailInputField.Limit = 120;
        })
        .GoldButton("TITLE_SEND", p => p.SubmitData())
        .Done();
}
