/*
 * Declares what a platform offers the game: analytics, social actions, advertisements, a user
 * profile, cloud data and notifications. IPlatformSpecificServices gathers the six parts, so
 * whoever holds it reaches all the others. Answers that may take time come through callbacks and
 * events, so callers shouldn't expect them to be there when a method returns.
 */
namespace Quarvel.Client.DevTools;

/// An older way to a platform's services. The game asks `PlatformServicesProvider`.
public interface IPlatformSpecificServices
{
    IAnalytics Analytics { get; }
    ISocialNetworkServices SocialServices { get; }
    IAd Ad { get; }
    IUserProfile UserProfile { get; }
    IDataCloudSaver DataCloudSaver { get; }
    INotification GameNotification { get; }
}

public delegate void OfferVideoCallback(bool completed);

public interface IAnalytics
{
    void SendEvent(string eventTitle, string eventDescription);
}

public interface IAd
{
    bool IsOfferVideoAvailable { get; }
    void RequestAds();
    void ShowInterstitial();
    /// <summary>
    /// The callback may be null, so an implementation has to check before it calls.
    /// </summary>
    void ShowOfferVideo(OfferVideoCallback? callback);
}

public interface INotification
{
    void PushNotify(string content, int delayTimeBySecond);
    void CancelAllNotify();
}

public interface ISocialNetworkServices
{
    void LogIn();
    void LogOut();
    void LikeFanpage();
    void InviteFriend();
    void ShareFanpage();
    void ShareLinkGame();
    void SharePromotionImage(int imageID);
    void ShareScreenShot();
    void InviteToGroup();
}

public interface IUserProfile
{
    /// <summary>
    /// The event carries no state; a handler that needs it asks IsSignedIn.
    /// </summary>
    event Action? OnLogStatusChangeEvent;
    void SignIn();
    bool IsSignedIn();
    void SignOut();
    void ShowLeaderBoard();
    string GetUserUniqueID();
    void GetUserFriendsUniqueID(Action<List<string>> callback);
}

public interface IDataCloudSaver
{
    /// <summary>
    /// Neither event tells of success or failure, only that the work has ended.
    /// </summary>
    event Action? OnDataBackupCompletedEvent, OnDataRestoreCompletedEvent;
    void BackupData();
    void RestoreData();
    void AutoBackUpData();
    void RetrieveData(string dbRef, Action<IDataSnapshot> callback);
    /// <summary>
    /// It has the same shape as RetrieveData. The thread is promised by the name alone, so each
    /// implementation has to keep that promise itself.
    /// </summary>
    void RetrieveDataWithMainThreadCallback(string dbRef, Action<IDataSnapshot> callback);
    void UpdateData(Dictionary<string, object> updateList, string dbRefPath);
    void WriteData(object data, string dbRefPath);
    void WriteDataWithMainThreadCallback(object data, string dbRefPath, Action callback);
    void WriteGroupInfoTransaction(string groupInfoPath, bool isUserPremium, int tier);
    void WriteNewGroupInfoTransaction(int newGroupId, bool isUserPremium, int tier);
}

/// <summary>
/// A reader should look at IsFaulted and IsCompleted before using the text.
/// </summary>
public interface IDataSnapshot
{
    string GetRawJsonValue();
    bool IsCompleted();
    bool IsFaulted();
}
