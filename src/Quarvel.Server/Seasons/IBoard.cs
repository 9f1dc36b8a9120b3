namespace Quarvel.Server;

/// The leaderboard of one season, named by its number.
internal interface IBoard : IGrainWithIntegerKey
{
    /// A player's row as JSON; it replaces his last one.
    Task Put(string row);

    /// The best hundred as JSON, in pieces.
    Task<string[]> Best();

    /// From 1. Who is not among the best is behind all of them.
    Task<int> Rank(string userId, int trophies);
}
