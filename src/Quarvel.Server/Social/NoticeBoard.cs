namespace Quarvel.Server;

internal sealed class NoticeBoard([PersistentState("notices")] IPersistentState<NoticeRecord> state, ISiloStatusOracle servers, ServerOptions options) : Grain, INoticeBoard
{
    /// Who was away for longer has missed it.
    private static readonly TimeSpan Kept = TimeSpan.FromDays(7), Late = TimeSpan.FromMinutes(5);

    /// Several may have been told to end at once.
    private readonly HashSet<string> leaving = [];

    private DateTime Now => options.Clock.GetUtcNow().UtcDateTime;

    public async Task<bool> PutAbsence(string server, int minutes, string absence)
    {
        leaving.Add(server);
        if (servers.GetApproximateSiloStatuses(onlyActive: true).Keys.Any(other => !leaving.Contains(other.ToString())))
            return false;
        var notices = state.State.Notices;
        notices.RemoveAll(notice => !IsNews(notice));
        if (notices.Exists(notice => notice.Stop + Late > Now))
            return true;
        notices.Add(new(Now, Now.AddMinutes(minutes), absence));
        try
        {
            await state.WriteStateAsync();
        }
        catch
        {
            DeactivateOnIdle();
            throw;
        }
        return true;
    }

    public Task<string> Since(long time) => Task.FromResult(RecordJson.Write(state.State.Notices.Where(notice => notice.Time.Ticks > time && IsNews(notice))));

    /// The clock may have been ahead when it was written.
    private bool IsNews(AbsenceNotice notice) => notice.Time + Kept > Now && notice.Time < Now + Late;
}

internal sealed class NoticeRecord
{
    public List<AbsenceNotice> Notices { get; set; } = [];
}

/// `Stop`: when the server ends.
internal sealed record AbsenceNotice(DateTime Time, DateTime Stop, string Absence);
