/*
 * Passes the phone's registration token on to the login data, where GameLogin picks it up, and
 * tells the advertising service when the game pauses. It listens to the post office from OnStart
 * until OnDestroyed.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Keeps the phone's post office and its advertising in touch with the game.
public sealed class PlatformServicesTracking : Component
{
    private readonly IPhone _phone = IPhone.Here!;

    protected override void OnStart()
    {
        _phone.PostOffice.Addressed += OnTokenReceived;
        _phone.PostOffice.Brought += OnMessageReceived;
        // Started only after both handlers are attached, so nothing that it raises at once is
        // missed.
        _phone.PostOffice.Start(MarketingConfig.ATTRIBUTION_DEV_KEY, MarketingConfig.PACKAGE_NAME);
    }

    protected override void OnDestroyed()
    {
        _phone.PostOffice.Addressed -= OnTokenReceived;
        _phone.PostOffice.Brought -= OnMessageReceived;
    }

    protected override void OnPause(bool paused) => _phone.VideoAds.SetPaused(paused);

    private void OnTokenReceived(string token)
    {
        UserLoginLocalData.Now.RegistrationToken = token;
        _phone.PostOffice.WatchForRemoval(token);
        LogMessage.Log("Received a registration token");
    }

    private static void OnMessageReceived(string sender) => LogMessage.Log("Received a new message from: " + sender);
}
