/*
 * Asks for the player's email address and sends it to the server. SubmitData trims the text, stops
 * with a warning if nothing is left, then checks the connection, and only after that reports the
 * event, sends the address, thanks the player and closes. The template draws the letter box and
 * ties the input field and the send button to the popup.
 */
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
        // Clears what an earlier opening may have left in the field.
        _emailInputField.Text = "";
        OpenPopup();
    }

    public void SubmitData()
    {
        // Trimmed first, so a text of mere spaces counts as empty.
        var email = _emailInputField.Text.Trim();
        if (email == "")
        {
            Toast.Warn("submit_toast_text_empty_text");
            return;
        }
        // Nobody is thanked for a letter that stayed here.
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        Report.Send(GameAnalyticsEvent.social_rate_send_email, Report.Scene, Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel,
            Report.Whole(GameAnalyticsParameterName.rated_star, GameSingleton.Instance.RateGameManager.StarRated), Report.GameStage);
        TCPServer.Instance.SendEmailData(email);
        Toast.Tell("submit_toast_text");
        ClosePopup();
    }
}

[Template("Prefabs/Popups/ConfirmEmailPopup")]
internal static class ConfirmEmailTemplate
{
    private const float BoxHeight = 236;

    private static SceneObject Build() => Ui.Popup<ConfirmEmailPopup>(672)
        .Ribbon("TITLE_EMAIL", "Blue")
        .WayOut(beside: false)
        .Part(BoxHeight, (_, place) =>
        {
            var middle = place.RectTransform.SizeDelta.X / 2;
            // Its lower half stands in the ground.
            var ground = place.Part("Ground", middle, BoxHeight / 2, 2 * middle, BoxHeight);
            ground.Add<RectMask>();
            ground.Picture("LetterBox", "GUI/Kit/LetterBox", middle, 80).Transform.LocalScale = new(0.9f);
            var slot = place.Part("Slot", middle - 40, 176, 230, 150);
            // Cuts the mouse off at the slot's edges, so it seems to sit inside the box.
            slot.Add<RectMask>();
            slot.Picture("Mouse", "GUI/Kit/Actor_Sorter", 115, 44).Owner.Add<Breath>();
            // Placed after the mouse and outside its mask, so the lip covers it from the front;
            // its scale must match the letter box.
            place.Picture("Lip", "GUI/Kit/LetterLip", middle, 96).Transform.LocalScale = new(0.9f);
        })
        .Part(84, (popup, place) =>
        {
            popup._emailInputField = place.Field("Email", place.RectTransform.SizeDelta.X / 2, 42, place.RectTransform.SizeDelta.X, 80, "TITLE_EMAIL_HINT");
            popup._emailInputField.Limit = 120;
        })
        .GoldButton("TITLE_SEND", p => p.SubmitData())
        .Done();
}
