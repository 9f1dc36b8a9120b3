using System.Text.Json;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// Players who looked in, never fought and never came back leave nothing behind after a month.
internal sealed class ForsakenAccounts(IRecords records, ServerOptions options, ILogger<ForsakenAccounts> log) : BackgroundService
{
    private static readonly TimeSpan Month = TimeSpan.FromDays(30), Day = TimeSpan.FromDays(1);

    /// The start has enough to do; and between two pages players come first.
    private static readonly TimeSpan FirstPause = TimeSpan.FromMinutes(10), PagePause = TimeSpan.FromMilliseconds(50);

    /// The number of accounts that left.
    public async Task<int> Clear(CancellationToken stop = default)
    {
        var old = options.Clock.GetUtcNow().UtcDateTime - Month;
        var count = 0;
        for (var page = await records.ReadAfter(""); page.Count > 0; page = await records.ReadAfter(page[^1].Id))
        {
            foreach (var record in page)
                if (record.Id.StartsWith("account/", StringComparison.Ordinal)
                    && JsonSerializer.Deserialize<AccountRecord>(record.Data)!.IsForsakenSince(old)
                    && await records.Remove(record))
                    count++;
            await Task.Delay(PagePause, stop);
        }
        return count;
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        for (var pause = FirstPause; ; pause = Day)
        {
            await Task.Delay(pause, stoppingToken);
            try
            {
                if (await Clear(stoppingToken) is > 0 and var count)
                    log.LogInformation("{Count} accounts leave that never fought", count);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                log.LogWarning("Old accounts can't leave: {Why}", e.Message);
            }
        }
    }
}
