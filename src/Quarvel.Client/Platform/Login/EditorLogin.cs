/*
 * Signs in with the cached user id, or registers as a guest when there is none. Both ways end in
 * Send, which sets the connector's state, stores the login data and then announces it. Sign-in
 * through other services just shows a warning.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Platform;

/// Signs in by the id that the game server gave this installation; a new one gets a new account.
public sealed class EditorLogin : BaseGameLogin
{
    /// <summary>
    /// Runs from the base constructor, so this condition passes as soon as the object is built.
    /// </summary>
    public override void Init() => PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.InitLoginServicesDone);

    public override void FirstCheck()
    {
        var userId = GetCachedUserID();
        if (userId == "")
        {
            Login_Guest();
            return;
        }
        Send(userId);
    }

    public override void Login_Guest()
    {
        LogMessage.Log("Login Guest");
        // Goes out before Send, so listeners hear of the change while the new login data isn't
        // stored yet.
        MessageBus.Publish(new OnLoginStatusChanged());
        Send("");
    }

    public override void Login_GamesService() => TellUnsupported();
    public override void LogOut_GamesService() => TellUnsupported();
    public override void TryToLinkGamesServiceAccount() => TellUnsupported();
    public override void Login_Social() => TellUnsupported();
    public override void LogOut_Social() => TellUnsupported();
    public override void TryToLinkSocialAccount() => TellUnsupported();

    private static void Send(string userId)
    {
        // An empty id means Register, one such as "42" means Login. Without a connector the
        // assignment is skipped, but the data is still stored and announced.
        TCPServer.Existing?.State = userId == "" ? ConnectorStateEnum.Register : ConnectorStateEnum.Login;
        // The server names newcomers; later the player does.
        UserLoginLocalData.Now.SetLoginData(new("", LoginType.Editor, userId, "", "", KnownServer.Key, KnownServer.OldProof, Device.AppVersion, ""));
        // The message carries no data, so SetLoginData must come first for listeners that call
        // GetLoginData.
        MessageBus.Publish(new OnSendUserLoginData());
        LogMessage.Log("S278 dispatch editor login data");
    }

    private static void TellUnsupported() => Toast.Warn("TOAST_NOT_SUPPORTED");
}
