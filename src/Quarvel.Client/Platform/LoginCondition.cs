namespace Quarvel.Client.Platform;

/// All of them must hold before the player is signed in.
public enum LoginCondition
{
    ConnectedToServer,
    InitLoginServicesDone,
    LastestClientVersion,
    InitNotificationServicesDone,
    AcceptPolicy,
}
