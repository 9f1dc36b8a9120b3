using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// The accounts elsewhere that the player's account is linked to, where a platform has such.
public sealed class LoginGroup : Component
{
    private const float LookAgain = 0.75f;

    public StatusButton? loginGamesService, loginSocial;

    private static BaseGameLogin? Login => PlatformServicesProvider.Instance.gameLogin;

    protected override void OnCreated() => Owner.Every(LookAgain, RefreshStatus);

    public void RefreshStatus()
    {
        loginGamesService?.Refresh(Login?.IsLoggedIn_GamesService() == true);
        loginSocial?.Refresh(Login?.IsLoggedIn_Social() == true);
    }

    public void LoginGamesServiceButton_OnClick()
    {
        if (Login?.IsLoggedIn_GamesService() == true) Login.LogOut_GamesService();
        else Login?.TryToLinkGamesServiceAccount();
    }

    public void LoginSocialButton_OnClick()
    {
        if (Login?.IsLoggedIn_Social() == true) Login.LogOut_Social();
        else Login?.TryToLinkSocialAccount();
    }
}
