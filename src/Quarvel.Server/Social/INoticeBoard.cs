namespace Quarvel.Server;

/// What the server has to tell everybody, for whoever looks into his mailbox. There is one, named 0.
internal interface INoticeBoard : IGrainWithIntegerKey
{
    /// The server stops in so many minutes and will be away for that long. Players hear of it when all the others stop too; else it is false. Saying so again changes nothing.
    Task<bool> PutAbsence(string server, int minutes, string absence);

    /// The notices since then, in ticks, as JSON.
    Task<string> Since(long time);
}
