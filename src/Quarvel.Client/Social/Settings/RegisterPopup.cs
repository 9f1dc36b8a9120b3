using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// `defaultName`: Whose place is to be kept.
public sealed record RegisterPopupData(string defaultName);

/// Offers an account elsewhere to a new player, where a platform has one.
public sealed class RegisterPopup : AnimatedPopup
{
    private const int Step = 100;

    public SetTextBlock playerName = null!;

    public void Init(RegisterPopupData player)
    {
        Init(BasePopupType.Overlay);
        playerName.Set(Ui.AsWritten(player.defaultName));
        var isOffered = TutorialLocalData.Now.IsStep99Enable();
        Report.Send(GameAnalyticsEvent.TutorialLoginStepEnable, Report.Text(GameAnalyticsParameterName.value, isOffered ? "true" : "false"));
        if (isOffered)
        {
            OpenPopup();
            return;
        }
        SendEvent_Analytics();
        Leave();
    }

    public void OnClickButtonLoginGamesService() => Link(login => login.TryToLinkGamesServiceAccount());
    public void OnClickButtonLoginSocial() => Link(login => login.TryToLinkSocialAccount());
    public void OnClickButtonLoginGuest() => ClosePopup();

    public override void ClosePopup()
    {
        if (IsOpen && !IsClosing) SendEvent_Analytics();
        base.ClosePopup();
    }

    public void SendEvent_Analytics()
    {
        var lessons = LifetimeElement.Instance.LifetimeAnalyticsTracking;
        lessons.SendEvent_progress_tutorial_v0(Step);
        lessons.SendEvent_progress_tutorial_v1(Step);
        lessons.SendEvent_progress_tutorial_v4(Step);
    }

    private void Link(Action<BaseGameLogin> how)
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        ClosePopup();
        if (PlatformServicesProvider.Instance.gameLogin is { } login) how(login);
    }
}

[Template("Prefabs/Popups/RegisterPopup")]
internal static class RegisterTemplate
{
    private static SceneObject Build() => Ui.Popup<RegisterPopup>(672)
        .Ribbon("TITLE_LINK_ACCOUNT", "Blue")
        .WayOut(beside: false)
        .Text("DESC_LINK_ACCOUNT", 3)
        .Body(p => p.playerName, 1)
        .GreenButton("TITLE_GAMES_ACCOUNT", p => p.OnClickButtonLoginGamesService())
        .GreenButton("TITLE_SOCIAL_ACCOUNT", p => p.OnClickButtonLoginSocial())
        .PlainButton("TITLE_NOT_NOW", p => p.OnClickButtonLoginGuest())
        .Done();
}
