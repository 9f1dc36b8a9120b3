namespace Quarvel.Client.Net;

/// How far the player is with the server, from the first word to a battle. Up to `Login` he is not signed in.
public enum ConnectorStateEnum
{
    ConnectServer,
    VersionConfig,
    GetConfig,
    Register,
    Login,
    Matching,
    Prepering,
    Ready,
    Battle,
    Idle,
}
