using System.Net;

namespace Quarvel.Server.Lab;

/// Somebody who plays, and knows what must be true whatever happens to the server.
internal interface ILife
{
    int Accounts { get; }
    int Answered { get; }

    /// Asked when the server died, done or not.
    int Unanswered { get; }

    /// What was lost, doubled or damaged.
    int Faults { get; }

    /// Until the server dies.
    Task Live(IPEndPoint lobby);

    /// Comes, looks whether all is true, and goes.
    Task Settle(IPEndPoint lobby);

    /// The same for all accounts that he ever had.
    Task CheckAll(IPEndPoint lobby) => Settle(lobby);
}
