/*
 * Offers services that write to the log or answer at once with fixed results, and the place where
 * the game finds them. When a PlatformSpecificServicesEditor is created it enters itself in
 * PlatformSpecificServicesProvider, unless somebody is there already, in which case it destroys
 * its own object. Until then Services is null, so readers have to check. Callbacks and events run
 * inside the call that causes them, before it returns.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.DevTools;

/// Those of this run; whoever comes first stays.
public static class PlatformSpecificServicesProvider
{
    private static readonly PerRun<IPlatformSpecificServices?> services = new(() => null);

    public static IPlatformSpecificServices? Services
    {
        get => services.Value;
        // Once somebody is set, any further assignment throws, even one of null. Whoever isn't
        // sure to be first reads Services beforehand, as OnCreated does.
        set => services.Value = services.Value is null ? value : throw new InvalidOperationException("Services can not be set twice");
    }
}

/// Services that only write into the log.
public sealed class PlatformSpecificServicesEditor : Component, IPlatformSpecificServices
{
    /// <summary>
    /// The parts are made together with the component, so they are ready before OnCreated makes
    /// them reachable.
    /// </summary>
    public IAnalytics Analytics { get; } = new AnalyticsEditor();
    public ISocialNetworkServices SocialServices { get; } = new SocialNetworkServicesEditor();
    public IAd Ad { get; } = new AdEditor();
    public IUserProfile UserProfile { get; } = new UserProfileEditor();
    public IDataCloudSaver DataCloudSaver { get; } = new DataCloudSaverEditor();
    public INotification GameNotification { get; } = new NotificationEditor();

    protected override void OnCreated()
    {
        // This check keeps a second component, such as one from a scene loaded again, from running
        // into the setter's exception. It leaves before Persist, so only the first one outlives
        // its scene.
        if (PlatformSpecificServicesProvider.Services is not null)
        {
            Owner.Destroy();
            return;
        }
        Owner.Persist();
        PlatformSpecificServicesProvider.Services = this;
    }
}

public sealed class AnalyticsEditor : IAnalytics
{
    public void SendEvent(string eventTitle, string eventDescription) => LogMessage.Log($"Send Event Analytics {eventTitle} __ {eventDescription}");
}

public sealed class AdEditor : IAd
{
    /// <summary>
    /// A video is available at any time, and ShowOfferVideo reports it as completed before it
    /// returns. A caller must therefore have everything its callback needs ready before the call.
    /// </summary>
    public bool IsOfferVideoAvailable => true;
    public void RequestAds() => LogMessage.Log("Editor Request all ads services!");
    public void ShowInterstitial() => LogMessage.Log("Show Editor Ads Interstitial Success!");
    public void ShowOfferVideo(OfferVideoCallback? callback) => callback?.Invoke(true);
}

public sealed class NotificationEditor : INotification
{
    /// <summary>
    /// Nothing is planned, and neither the content nor the delay reaches the log.
    /// </summary>
    public void PushNotify(string content, int delayTimeBySecond) => LogMessage.Log("User not allow push notify");
    public void CancelAllNotify() => LogMessage.Log("Cancel all notifications!");
}

public sealed class SocialNetworkServicesEditor : ISocialNetworkServices
{
    public void LogIn() => Tell("Log in");
    public void LogOut() => Tell("Log out");
    public void LikeFanpage() => Tell("Like the fan page");
    public void InviteFriend() => Tell("Invite a friend");
    public void ShareFanpage() => Tell("Share the fan page");
    public void ShareLinkGame() => Tell("Share the game's link");
    public void SharePromotionImage(int imageID) => Tell("Share picture " + imageID);
    public void ShareScreenShot() => Tell("Share a screenshot");
    public void InviteToGroup() => Tell("Invite to the group");

    /// <summary>
    /// The social actions all end here; they report success without doing anything, so the log is
    /// their only trace.
    /// </summary>
    private static void Tell(string what) => LogMessage.Log($"Test: {what}: success");
}

public sealed class UserProfileEditor : IUserProfile
{
    public event Action? OnLogStatusChangeEvent;

    public void SignIn()
    {
        // Handlers run before the line is logged, so whatever they log stands above "Signed in!".
        OnLogStatusChangeEvent?.Invoke();
        LogMessage.Log("Signed in!");
    }

    /// <summary>
    /// The answer is constant: SignIn and SignOut raise the event but keep no state.
    /// </summary>
    public bool IsSignedIn() => true;

    public void SignOut()
    {
        OnLogStatusChangeEvent?.Invoke();
        LogMessage.Log("Signed out!");
    }

    public void ShowLeaderBoard() => LogMessage.Log("Show leaderboard!");
    public string GetUserUniqueID() => "userIDTest";
    /// <summary>
    /// The callback gets a new empty list, not null, so code for a player without friends can be
    /// tried with it.
    /// </summary>
    public void GetUserFriendsUniqueID(Action<List<string>> callback) => callback([]);
}

public sealed class DataCloudSaverEditor : IDataCloudSaver
{
    public event Action? OnDataBackupCompletedEvent, OnDataRestoreCompletedEvent;

    public void BackupData()
    {
        // The log comes before the event here, so the entries of the handlers follow "Backup
        // data!". RestoreData keeps the same order.
        LogMessage.Log("Backup data!");
        OnDataBackupCompletedEvent?.Invoke();
    }

    public void RestoreData()
    {
        LogMessage.Log("Restore data!");
        OnDataRestoreCompletedEvent?.Invoke();
    }

    public void AutoBackUpData() => LogMessage.Log("Auto Backup data!");
    /// <summary>
    /// The reference is ignored: each call hands over a new empty snapshot on the caller's own
    /// thread.
    /// </summary>
    public void RetrieveData(string dbRef, Action<IDataSnapshot> callback) => callback(new DataSnapshotEditor());
    public void RetrieveDataWithMainThreadCallback(string dbRef, Action<IDataSnapshot> callback) => callback(new DataSnapshotEditor());
    /// <summary>
    /// Nothing is stored, so what is written here can't be read back through RetrieveData.
    /// </summary>
    public void UpdateData(Dictionary<string, object> updateList, string dbRefPath) { }
    public void WriteData(object data, string dbRefPath) { }
    public void WriteDataWithMainThreadCallback(object data, string dbRefPath, Action callback) { }
    public void WriteGroupInfoTransaction(string groupInfoPath, bool isUserPremium, int tier) { }
    public void WriteNewGroupInfoTransaction(int newGroupId, bool isUserPremium, int tier) { }
}

/// There is never anything in it.
public sealed class DataSnapshotEditor : IDataSnapshot
{
    public string GetRawJsonValue() => "";
    /// <summary>
    /// Together with IsFaulted this reports a finished, successful read, so callers take their
    /// normal path and have to cope with a snapshot that has no content.
    /// </summary>
    public bool IsCompleted() => true;
    public bool IsFaulted() => false;
}
