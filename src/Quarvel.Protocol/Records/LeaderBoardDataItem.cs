/*
 * Carries the values of one row in a list of players and works nothing out itself.
 */
namespace Quarvel.Protocol;

/// A player in any list of players.
public sealed class LeaderBoardDataItem
{
    public string Name { get; set; } = "";
    public int Level { get; set; }
    public int Arena { get; set; }
    public int Trophy { get; set; }
    public string UserId { get; set; } = "";
    public int rankDiffFromLastTimeGetData { get; set; }
    public int index { get; set; }
    public int Rank { get; set; }
    public string Country { get; set; } = "";
    public int AvatarId { get; set; }
    /// <summary>
    /// Starts at -1 rather than 0, so a row whose status was not filled in differs from one with
    /// status 0.
    /// </summary>
    public int Status { get; set; } = -1;
    public string SocialId { get; set; } = "";

    public override string ToString() => $"LeaderBoardDataItem: uId {UserId}, status: {Status}, rank {Rank} =======";
}
