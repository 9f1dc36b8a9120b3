using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Threading.Channels;
using Microsoft.Extensions.Logging;
using Orleans.Storage;

namespace Quarvel.Server;

/// Keeps what grains remember, one JSON record each. All changes that wait are written together.
internal sealed class RecordStorage : IGrainStorage, IAsyncDisposable
{
    private const int MostAtOnce = 1000;
    private const long ToldEvery = 60_000;
    private const string Failed = "The store fails: ";

    private readonly IRecords records;
    private readonly ILogger log;
    private long nextTold;
    private readonly Channel<Change> waiting = Channel.CreateUnbounded<Change>(new() { SingleReader = true });
    private readonly Task writing;

    /// The category of this class belongs to Orleans, which is silent there.
    public RecordStorage(IRecords records, ILogger<IRecords> log)
    {
        (this.records, this.log) = (records, log);
        writing = Task.Run(WriteAll);
    }

    public async Task ReadStateAsync<T>(string stateName, GrainId grainId, IGrainState<T> grainState)
    {
        StoredRecord? stored;
        try
        {
            stored = await records.Read(Name(stateName, grainId));
        }
        catch (Exception e)
        {
            throw Failure(e);
        }
        grainState.RecordExists = stored is not null;
        grainState.ETag = stored is { } record ? Tag(record) : "0";
        grainState.State = stored is null ? Activator.CreateInstance<T>() : JsonSerializer.Deserialize<T>(stored.Value.Data)!;
    }

    /// Does nothing when nothing has changed, so nobody needs to say whether he changed something.
    public async Task WriteStateAsync<T>(string stateName, GrainId grainId, IGrainState<T> grainState)
    {
        var version = long.Parse(grainState.ETag!.Split(' ')[0], CultureInfo.InvariantCulture);
        var next = new StoredRecord(Name(stateName, grainId), version + 1, JsonSerializer.SerializeToUtf8Bytes(grainState.State));
        if (Tag(next with { Version = version }) == grainState.ETag)
            return;

        var change = new Change(next, new(TaskCreationOptions.RunContinuationsAsynchronously));
        if (!waiting.Writer.TryWrite(change))
            throw new ObjectDisposedException(nameof(RecordStorage));
        if (!await change.IsWritten.Task)
            throw new InconsistentStateException(next.Id + " was changed by somebody else");
        grainState.ETag = Tag(next);
        grainState.RecordExists = true;
    }

    public Task ClearStateAsync<T>(string stateName, GrainId grainId, IGrainState<T> grainState) =>
        throw new NotSupportedException("Records are kept");

    /// Writes what is still waiting.
    public async ValueTask DisposeAsync()
    {
        waiting.Writer.TryComplete();
        await writing;
        records.Dispose();
    }

    /// Who meets one needn't tell of it. Others wrap it, and it may come from another process: only its words are sure.
    public static bool HasFailed(Exception e) => e.Message.Contains(Failed, StringComparison.Ordinal);

    /// An exception of the database's own type could not travel to another process. Thousands may wait for the store: the log hears of it once a minute.
    private IOException Failure(Exception e)
    {
        var (now, next) = (Environment.TickCount64, Interlocked.Read(ref nextTold));
        if (now >= next && Interlocked.CompareExchange(ref nextTold, now + ToldEvery, next) == next)
            log.LogError("Accounts can't be read or written: {Why}", e.Message);
        return new(Failed + e.Message);
    }

    private static string Name(string stateName, GrainId grainId) => stateName + "/" + grainId.Key;

    private static string Tag(StoredRecord record) => record.Version + " " + Convert.ToBase64String(SHA256.HashData(record.Data));

    private async Task WriteAll()
    {
        var batch = new List<Change>();
        var ids = new HashSet<string>();
        while (await waiting.Reader.WaitToReadAsync())
        {
            batch.Clear();
            ids.Clear();
            while (batch.Count < MostAtOnce && waiting.Reader.TryPeek(out var next) && ids.Add(next.Record.Id) && waiting.Reader.TryRead(out var change))
                batch.Add(change);
            try
            {
                var written = await records.Write(batch.ConvertAll(change => change.Record));
                for (var i = 0; i < written.Length; i++)
                    batch[i].IsWritten.SetResult(written[i]);
            }
            catch (Exception e)
            {
                foreach (var change in batch)
                    change.IsWritten.TrySetException(Failure(e));
            }
        }
    }

    private readonly record struct Change(StoredRecord Record, TaskCompletionSource<bool> IsWritten);
}
