namespace Quarvel.Client.Platform;

/// <summary>With what a player signs in to the game server.</summary>
public readonly record struct UserLoginData(
    string userName,
    int loginTypeForServer,
    string userID,
    string gamesServiceID,
    string socialID,
    string tokenID,
    string deviceID,
    string clientVersion,
    string registrationToken);

/// <summary>The login of this run.</summary>
public sealed class UserLoginLocalData
{
    private UserLoginData loginData;

    public void SetLoginData(UserLoginData data) => loginData = data;
    public UserLoginData GetLoginData() => loginData;
}

/// <summary>The stored login is ready to be sent.</summary>
public readonly struct OnSendUserLoginData;

/// <summary>Somebody signed in, signed out or linked an account.</summary>
public readonly struct OnLoginStatusChanged;

/// <summary>The account that already owns what the player just signed in with.</summary>
public readonly record struct SwitchAccountData(string userID, string serverUserID, string userName, int userLevel, bool needSendMergeID);
