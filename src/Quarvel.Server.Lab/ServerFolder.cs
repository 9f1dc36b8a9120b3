namespace Quarvel.Server.Lab;

/// Where a server of the lab keeps its accounts while the lab runs.
internal sealed class ServerFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("quarvel-lab").FullName;

    public void Dispose() => Directory.Delete(Path, true);
}
