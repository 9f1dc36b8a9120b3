using Microsoft.Extensions.Hosting;

namespace Quarvel.Server;

/// The program around the server decides when it ends, not Ctrl+C.
internal sealed class NoLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
