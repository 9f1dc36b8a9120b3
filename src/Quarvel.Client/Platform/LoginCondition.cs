namespace Quarvel.Client.Platform;

/// <summary>All of them must hold before the player is signed in.</summary>
public enum LoginCondition
{
    ConnectedToServer,
    InitLoginServicesDone,
    LastestClientVersion,
    InitNotificationServicesDone,
    AcceptPolicy,
}
