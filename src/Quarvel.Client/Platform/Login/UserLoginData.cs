namespace Quarvel.Client.Platform;

public enum LoginType { Editor, Guest, Social, GamesService, AutoLogin, SwitchAccount, Reconnect }

/// With what a player signs in to the game server.
public readonly record struct UserLoginData(
    string userName,
    LoginType loginTypeForServer,
    string userID,
    string gamesServiceID,
    string socialID,
    string tokenID,
    string deviceID,
    string clientVersion,
    string registrationToken);

/// The login of this run.
public sealed class UserLoginLocalData
{
    public static UserLoginLocalData Now => Engine.Run.Get<UserLoginLocalData>();

    private UserLoginData loginData;

    /// Where operators reach this installation; a desktop has no such address.
    public string RegistrationToken { get; internal set; } = "";

    public void SetLoginData(UserLoginData data) => loginData = data;
    public UserLoginData GetLoginData() => loginData;
}

/// The stored login is ready to be sent.
public readonly struct OnSendUserLoginData;

/// Somebody signed in, signed out or linked an account.
public readonly struct OnLoginStatusChanged;

/// The account that already owns what the player just signed in with.
public readonly record struct SwitchAccountData(string userID, string serverUserID, string userName, int userLevel, bool needSendMergeID);
