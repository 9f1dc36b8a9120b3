/*
 * Checks names against two patterns, and apart from that waits on the message bus for the player's
 * login, which sets a flag and calls back.
 */
using System.Text.RegularExpressions;
using Quarvel.Client.Net;

namespace Quarvel.Client.DevTools;

/// A stricter rule for names than the game's, and a single call when the server knows the player.
public sealed partial class UsernameActionModule
{
    private readonly Bag disposables = new();
    private readonly Action<bool>? loginCallback;

    public UsernameActionModule(Action<bool>? loginCallback = null)
    {
        this.loginCallback = loginCallback;
        MessageBus.Subscribe<ServerStatusDataTrigger>(status => OnReceiveServerStatusData(status.eventCode)).AddTo(disposables);
    }

    public bool actionSuccessfulFlag { get; private set; }

    public static bool IsValidUserName(string userName) => sUserNameAllowedRegEx().IsMatch(userName) && !sUserNameIllegalEndingRegEx().IsMatch(userName);

    public void OnReceiveServerStatusData(EventCode eventCode)
    {
        if (eventCode != EventCode.UserLoggedIn) return;
        // Unsubscribes before the callback, so that a later login on the bus doesn't call it
        // again.
        disposables.Dispose();
        actionSuccessfulFlag = true;
        loginCallback?.Invoke(true);
    }

    /// <summary>
    /// Allows 3 to 13 characters, the first an English letter. `ab_` passes, while `ab-` and `ab._`
    /// fail by their endings.
    /// </summary>
    [GeneratedRegex(@"^(?=[a-zA-Z])[-\w.]{2,12}([a-zA-Z\d]|(?<![-.])_)\z")]
    private static partial Regex sUserNameAllowedRegEx();

    [GeneratedRegex(@"(\.|\-|\._|\-_)\z")]
    private static partial Regex sUserNameIllegalEndingRegEx();
}
