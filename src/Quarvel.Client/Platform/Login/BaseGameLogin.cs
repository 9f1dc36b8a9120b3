/*
 * Defines the sign-in steps with defaults that do nothing, report nobody as signed in and give a
 * placeholder id, so a platform overrides just what it supports. The user id is kept in
 * KnownServer and the name in Preferences, from where later runs can read them.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Platform;

/// Signs the player in and out.
public class BaseGameLogin
{
    private const string UserName = "USERNAME";
    private const string NoPlatformId = "editor";

    /// <summary>
    /// Init is virtual and runs before a derived constructor's body, so an override can rely on its
    /// field initializers but not on what its constructor sets.
    /// </summary>
    public BaseGameLogin() => Init();

    /// The player may sign in elsewhere, too. Where he can't, nothing offers it.
    public virtual bool HasAccountsElsewhere => false;

    public virtual void Init() { }

    /// Everything is ready: sign the player in.
    public virtual void FirstCheck() { }

    /// <summary>
    /// Player.Account must be known by now; EditorLogin.FirstCheck reads this id back to choose
    /// between login and registration.
    /// </summary>
    public virtual void SaveCacheUserID() => KnownServer.UserId = Player.Account.UserId;
    public virtual string GetCachedUserID() => KnownServer.UserId;
    /// <summary>
    /// A player without a name is stored as an empty one.
    /// </summary>
    public virtual void SaveCacheUserName() => Preferences.SetString(UserName, Player.Me.username ?? "");
    public virtual string GetCacheUserName() => Preferences.GetString(UserName);

    public virtual void Login_GamesService() { }
    public virtual bool IsLoggedIn_GamesService() => false;
    public virtual void LogOut_GamesService() { }
    public virtual bool IsPlatformSdkAuthWithGamesService() => false;
    public virtual void TryToLinkGamesServiceAccount() { }

    public virtual void Login_Social() { }
    public virtual bool IsLoggedIn_Social() => false;
    public virtual void LogOut_Social() { }
    public virtual bool IsPlatformSdkAuthWithSocial() => false;
    public virtual void TryToLinkSocialAccount() { }

    public virtual void Login_Guest() { }
    public virtual void SwitchAccount(SwitchAccountData data) { }
    public virtual void DontSwitchAccountHandler() { }
    public virtual void LinkAccountFailedHandle() { }
    public virtual void LinkAccountFailedWithSameIDHandle() { }

    public virtual string GetPlatformSdkID() => NoPlatformId;
    public virtual string GetGamesServiceID() => NoPlatformId;
    public virtual string GetSocialID() => NoPlatformId;
}
