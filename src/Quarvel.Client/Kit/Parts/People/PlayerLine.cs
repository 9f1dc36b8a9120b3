namespace Quarvel.Client.Kit;

/// What a list tells about a player.
public readonly record struct PlayerLine(string Name, int Trophies, int Avatar = 0, string? Country = null)
{
    /// 0 for nobody knows.
    public int Rank { get; init; }

    public int Level { get; init; }

    /// Finds his own picture, if he shows that.
    public string SocialId { get; init; } = "";

    /// Stands in the place of the level.
    public Presence Presence { get; init; }

    /// The player himself: his row is a blue sign.
    public bool IsOwn { get; init; }
}
