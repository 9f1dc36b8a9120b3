namespace Quarvel.Protocol;

/// A friend in short. Lists of friends travel as `LeaderBoardDataItem`.
public sealed class FriendInfo
{
    public string UserId { get; set; } = "";
    public int AvatarId { get; set; }
    public string SocialId { get; set; } = "";
    public int Status { get; set; }
    public string Country { get; set; } = "";
    public string Name { get; set; } = "";
    public int Trophy { get; set; }
    public int Level { get; set; }
    public int Rank { get; set; }
}
