using Orleans.Concurrency;

namespace Quarvel.Server;

/// A battle from the match to its result, in the process where it was opened. Named after the match.
internal interface ITable : IGrainWithStringKey
{
    /// Calls the players to the table; a single one gets a bot.
    Task Open(string kind, Message[] fighters);

    /// False when nothing is known of a battle with this player: its process died, or it is over and his account knows the result.
    [AlwaysInterleave, ResponseTimeout("00:00:05")]
    Task<bool> Knows(string userId);

    /// The player's game has loaded the battle; false as above.
    /// The link brings him the pictures that his stream doesn't.
    Task<bool> Ready(string userId, IPlayerLink link);

    /// Nobody looks at the battle by this link any more.
    Task Hide(IPlayerLink link);

    Task Play(string userId, int[] input);

    Task Chat(string userId, int emoji);

    /// What a player must hear who comes back by a new session; empty as above.
    Task<Message[]> Return(string userId);
}
