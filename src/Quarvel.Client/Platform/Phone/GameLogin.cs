/*
 * Signs the player in with the phone's authentication, then hands his data to the game server.
 * FirstCheck is the way in: it takes up a kept account if needed, then goes on as the signed-in
 * player or through Login_Guest, and success ends in SendUserLoginData. Linking runs through
 * StartLink, SignIn and SendLinkAccountData, after which SwitchAccount or DontSwitchAccountHandler
 * may follow. Between these calls, loginState and cacheLinkFunction carry which account is meant.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Platform;

public enum LoginState { Guest, GamesServiceLogin, SocialLogin }

/// A new player is a guest. Later he may link an account elsewhere, by which another phone knows him again.
public sealed class GameLogin : BaseGameLogin
{
    private const float Patience = 15, LongPatience = 30;

    private readonly IAuthentication _auth = IPhone.Here!.Authentication;
    private readonly IAccountElsewhere _gamesService = IPhone.Here!.GamesService, _social = IPhone.Here!.SocialNetwork;
    /// <summary>
    /// The first is the account last signed in to, the second the one for which a link was last
    /// started. Guest stands for none in both.
    /// </summary>
    private LoginState loginState, cacheLinkFunction;
    private bool needSendLinkAccountData, _isSigningIn, _hasLooked, _triesByItself;
    private IDisposable? _nextTry;

    public override bool HasAccountsElsewhere => true;

    public override void Init()
    {
        _auth.Changed += TellStatus;
        TellStatus();
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.InitLoginServicesDone);
    }

    public override void FirstCheck()
    {
        // This check replaces the planned one, which would otherwise sign in a second time.
        _nextTry?.Dispose();
        // The game may have been installed anew. Whoever is refused with what is found begins anew.
        if (!_hasLooked && GetCachedUserID() == "") FindAccount();
        // Set whether or not anything was found, so a later check doesn't bring back an account
        // that the server has refused.
        _hasLooked = true;
        if (_auth.UserId == "") Login_Guest();
        else SendUserLoginData(LoginType.AutoLogin);
    }

    public override void SaveCacheUserID()
    {
        base.SaveCacheUserID();
        // The server's place is part of the name, so accounts on different servers don't overwrite
        // each other. FindAccount reads the same two names.
        _auth.Keep("user@" + KnownServer.Place, KnownServer.UserId);
        _auth.Keep("key@" + KnownServer.Place, KnownServer.Key);
    }

    public override void Login_Guest()
    {
        // Two reasons to sign in must not make two guests.
        if (_isSigningIn) return;
        // Who asks hears it, and not at each try that follows.
        if (!GameInternetConnection.IsInternetAvailable(!_triesByItself))
        {
            TryLater();
            return;
        }
        // Signing out of both first empties their ids, so SendUserLoginData reports a guest
        // without accounts elsewhere.
        LogOut_GamesService();
        LogOut_Social();
        (needSendLinkAccountData, _isSigningIn, loginState) = (false, true, LoginState.Guest);
        MessageBus.Publish(new RequestProgress(LongPatience, "LOADING_TEXT_3"));
        _auth.SignInAsGuest(reply =>
        {
            // Cleared on failure too; otherwise the try that TryLater plans would return at the
            // top of Login_Guest.
            _isSigningIn = false;
            if (IsDone("Sign in as a guest", reply)) SendUserLoginData(LoginType.Guest);
            else TryLater();
        });
    }

    public override void Login_GamesService() => SignIn(LoginState.GamesServiceLogin);
    public override bool IsLoggedIn_GamesService() => _gamesService.IsSignedIn;
    public override void LogOut_GamesService() => SignOut(_gamesService);
    public override bool IsPlatformSdkAuthWithGamesService() => _auth.IsLinked(_gamesService);
    public override void TryToLinkGamesServiceAccount() => StartLink(LoginState.GamesServiceLogin);

    public override void Login_Social() => SignIn(LoginState.SocialLogin);
    public override bool IsLoggedIn_Social() => _social.IsSignedIn;
    public override void LogOut_Social() => SignOut(_social);
    public override bool IsPlatformSdkAuthWithSocial() => _auth.IsLinked(_social);
    public override void TryToLinkSocialAccount() => StartLink(LoginState.SocialLogin);

    public override string GetPlatformSdkID() => _auth.UserId;
    public override string GetGamesServiceID() => _gamesService.UserId;
    public override string GetSocialID() => _social.UserId;

    /// The player goes on as whoever owns the account that he has just signed in to.
    public override void SwitchAccount(SwitchAccountData data)
    {
        // Account() gives the games service even for Guest, so Guest has to be ruled out before it
        // is used below.
        if (loginState == LoginState.Guest || !GameInternetConnection.IsInternetAvailable(true)) return;
        LogMessage.Log("S278 User want to switch account! " + data.userID);
        if (GameSceneLoader.Instance.currentScene != SceneName.FirstScene) MessageBus.Publish(new LoadSceneEvent(SceneName.FirstScene));
        MessageBus.Publish(new RequestProgress(LongPatience, "LOADING_TEXT_4"));
        TCPServer.Existing?.State = ConnectorStateEnum.Login;
        // Leaves the account that was not chosen, so its id doesn't go to the server with the
        // login data.
        SignOut(loginState == LoginState.SocialLogin ? _gamesService : _social);
        _auth.SignIn(Account(loginState), reply =>
        {
            // The order matters: FindAccount reads what the player now signed in has kept, so it
            // may only run once the switch has worked.
            if (IsDone("Switch accounts", reply) && FindAccount())
            {
                SendUserLoginData(LoginType.SwitchAccount);
                return;
            }
            // He is still who he was.
            Toast.Warn("TITLE_LINK_ACCOUNT_FAILED");
            FirstCheck();
        });
    }

    public override void DontSwitchAccountHandler()
    {
        LogMessage.Log("S278 User dont want to switch account!");
        // Guest means that no link is open. The reset below makes a second call, such as one from
        // LinkAccountFailedHandle, do nothing.
        if (cacheLinkFunction == LoginState.Guest) return;
        SignOut(Account(cacheLinkFunction));
        cacheLinkFunction = LoginState.Guest;
    }

    public override void LinkAccountFailedHandle() => DontSwitchAccountHandler();

    private void TryLater()
    {
        // At most one try is pending: with a failure at 0 s and another at 5 s, the next check
        // comes at 20 s, not at 15 s and 20 s.
        _nextTry?.Dispose();
        _nextTry = Timers.AfterRealSeconds(Patience, () =>
        {
            // Holds only during this call, so that a try nobody asked for stays quiet about a
            // missing connection.
            _triesByItself = true;
            FirstCheck();
            _triesByItself = false;
        });
    }

    private IAccountElsewhere Account(LoginState where) => where == LoginState.SocialLogin ? _social : _gamesService;

    private void StartLink(LoginState where)
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        (cacheLinkFunction, needSendLinkAccountData) = (where, true);
        // needSendLinkAccountData must be set by now, for the answer to SignIn reads it to tell a
        // link from a plain sign-in.
        SignIn(where);
    }

    private void SignIn(LoginState where)
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        MessageBus.Publish(new RequestProgress(Patience, "LOADING_TEXT_3"));
        Account(where).SignIn(isSignedIn =>
        {
            LogMessage.Log($"S278 {where}: {isSignedIn}");
            MessageBus.Publish(new ProgressOver());
            // A refusal leaves loginState as it was; the progress display has already been ended
            // above.
            if (!isSignedIn) return;
            loginState = where;
            if (needSendLinkAccountData) SendLinkAccountData(where);
            TellStatus();
        });
    }

    /// Whose account it is, the game server says.
    private void SendLinkAccountData(LoginState where)
    {
        // Used up here, so the next plain sign-in isn't sent as a link as well.
        needSendLinkAccountData = false;
        MessageBus.Publish(new RequestProgress(LongPatience));
        var code = where == LoginState.SocialLogin ? OperationsCode.LinkAccountSocial : OperationsCode.LinkAccountGamesService;
        MessageBus.Publish(new LinkAccountData(code, Account(where).UserId));
        // Runs beside the message to the game server; its reply is only logged and decides nothing
        // here.
        _auth.Link(Account(where), reply => IsDone("Link " + where, reply));
    }

    /// The game server opens an account to whoever has its key.
    private bool FindAccount()
    {
        var (user, key) = (_auth.Find("user@" + KnownServer.Place), _auth.Find("key@" + KnownServer.Place));
        // Half a pair counts as none, and KnownServer then keeps its values.
        if (user == "" || key == "") return false;
        (KnownServer.UserId, KnownServer.Key) = (user, key);
        return true;
    }

    private void SendUserLoginData(LoginType type)
    {
        // Only a guest registers; AutoLogin and SwitchAccount log in. State and login data are
        // both set before the message goes out, so its receivers find them ready.
        TCPServer.Existing?.State = type == LoginType.Guest ? ConnectorStateEnum.Register : ConnectorStateEnum.Login;
        // The server names newcomers; later the player does.
        UserLoginLocalData.Now.SetLoginData(new(type == LoginType.Guest ? "" : GetCacheUserName(), type, GetCachedUserID(), GetGamesServiceID(), GetSocialID(),
            KnownServer.Key, KnownServer.OldProof, Device.AppVersion, UserLoginLocalData.Now.RegistrationToken));
        MessageBus.Publish(new OnSendUserLoginData());
    }

    private static void SignOut(IAccountElsewhere account)
    {
        if (account.IsSignedIn) account.SignOut();
        // Told even when nobody was signed in, so receivers must bear repeated messages.
        TellStatus();
    }

    private static void TellStatus() => MessageBus.Publish(new OnLoginStatusChanged());

    private static bool IsDone(string what, Reply reply)
    {
        LogMessage.Log($"S278 {what}: {reply.Error ?? "done"}");
        // Any error text counts as failure, Reply.Canceled included.
        return reply.Error is null;
    }
}
