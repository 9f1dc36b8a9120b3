namespace Quarvel.Client.App;

/// A player's picture; index -1 is the one of the social network.
public sealed class PlayerAvatarData
{
    public int avatarIndex;
    public string? fbId;
    public string? userId;
}
