namespace Quarvel.Server;

/// A pack that was opened lately. `Request` tells which request brought it, and ends with the id that the client gave it.
internal sealed record OpenedPack(string Request, DateTime Time, string Content, bool IsSeen = false)
{
    [System.Text.Json.Serialization.JsonIgnore]
    public string Id => Request[(Request.LastIndexOf(' ') + 1)..];
}
