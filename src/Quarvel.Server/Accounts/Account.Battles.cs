using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// The account's way into a battle and out of it.
internal partial class Account
{
    private static readonly TimeSpan AskSearch = TimeSpan.FromSeconds(3), AskTable = TimeSpan.FromSeconds(5), AnnounceFriendly = TimeSpan.FromSeconds(0.3);

    /// Who didn't come to his last battle keeps nobody waiting again so soon: only bots.
    private static readonly TimeSpan Alone = TimeSpan.FromMinutes(10);

    private Wish? wish;
    private IGrainTimer? searching, fighting;

    public async Task<bool> Join(string table, string kind)
    {
        var battles = state.State.Battles;
        var match = MatchKind.Parse(kind);
        var isWanted = match.IsFriendly || wish?.Kind == match;
        if (!IsOnline || !isWanted || battles.Table != "")
            return false;
        battles.Table = table;
        wish = null;
        await Save();
        ShowPresence();
        WatchTable();
        return true;
    }

    public async Task Leave(string table, params Message[] news)
    {
        if (state.State.Battles.Table != table)
            return;
        state.State.Battles.Table = "";
        // Before he can be called to another one.
        await Push(news);
        await Save();
        ShowPresence();
    }

    public Task Miss(string table, Message news)
    {
        if (state.State.Battles.Table == table)
            state.State.Battles.Missed = Now;
        return Leave(table, news);
    }

    public async Task BattleOver(string table, Message result)
    {
        var told = await Change("Battle", player =>
        {
            player.EndBattle(table, result);
            return Task.CompletedTask;
        });
        await Push(told);
        ShowPresence();
    }

    /// Follows what an operation has decided: the search is told at once, and again until it answers with a table.
    private async Task Follow(Wish? wanted)
    {
        var old = wish;
        wish = wanted;
        if (old is not null)
            await GrainFactory.GetGrain<ISearch>(old.Kind.ToString()).Leave(Id);
        if (wanted is null)
            return;
        await AskForOpponent();
        searching ??= this.RegisterGrainTimer(AskForOpponent, AskSearch, AskSearch);
    }

    private async Task AskForOpponent()
    {
        if (wish is not { } mine || !IsOnline)
        {
            wish = null;
            searching?.Dispose();
            searching = null;
            return;
        }
        var fighter = Fighter.Describe(new(Id, state.State, data, Now), mine.HeroCooldown);
        await GrainFactory.GetGrain<ISearch>(mine.Kind.ToString()).Wait(fighter, Math.Max((int)(mine.Until - Now).TotalSeconds, 0), Now < state.State.Battles.Missed + Alone);
    }

    private void OpenFriendlyBattle(Message[] fighters) =>
        After(AnnounceFriendly, () => GrainFactory.GetGrain<ITable>(Guid.NewGuid().ToString("N")).Open(MatchKind.Friendly.ToString(), fighters));

    private void After(TimeSpan pause, Func<Task> deed)
    {
        IGrainTimer? timer = null;
        timer = this.RegisterGrainTimer(async () =>
        {
            timer?.Dispose();
            await deed();
        }, pause, Timeout.InfiniteTimeSpan);
    }

    /// A battle dies with its process. Then its players must not wait for it.
    private void WatchTable() => fighting ??= this.RegisterGrainTimer(async () =>
    {
        var table = state.State.Battles.Table;
        if (table != "" && await GrainFactory.GetGrain<ITable>(table).Knows(Id))
            return;
        if (table != "" && table == state.State.Battles.Table)
        {
            log.LogWarning("{Id} has lost his table", Id);
            await Leave(table, Message.Refusal(ErrorCode.TableCancel, "The battle is lost"));
        }

        // Another one may have called him meanwhile.
        if (state.State.Battles.Table != "")
            return;
        fighting?.Dispose();
        fighting = null;
    }, AskTable, AskTable);

    /// For whoever was away when it ended.
    private Message[] TellLastBattle() => state.State.Battles.Unheard is { } end ? [end.Tell()] : [];

    /// A player who logs in anew goes on with his battle, if it still runs.
    private async Task<Message[]> ReturnToTable()
    {
        var table = state.State.Battles.Table;
        if (table == "")
            return [];
        var way = await GrainFactory.GetGrain<ITable>(table).Return(Id);
        if (way.Length > 0)
            WatchTable();
        else if (!await GrainFactory.GetGrain<ITable>(table).Knows(Id))
            await Leave(table);
        return way;
    }
}
