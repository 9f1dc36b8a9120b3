/*
 * Keeps a list of waiting fighters and looks through it every half second, the longest waiting
 * first. Wait adds or renews an entry and starts the timer; Pair takes out two who suit each
 * other, or one alone whose time is up, and hands them to Open, which opens a table under a fresh
 * id with this grain's key as the kind of battle. The timer runs only while somebody waits.
 */
using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// Brings two equals together, or gives a bot to whom nobody suits in time.
internal sealed class Search(ServerOptions options, ILogger<Search> log) : Grain, ISearch
{
    private static readonly TimeSpan Often = TimeSpan.FromSeconds(0.5), Forgotten = TimeSpan.FromSeconds(10);

    /// The client shows its search screen first.
    private static readonly TimeSpan LeastWait = TimeSpan.FromSeconds(1.5);

    private readonly List<Waiting> waiting = [];
    private IGrainTimer? timer;

    public Task Wait(Message fighter, int secondsLeft, bool onlyForBot)
    {
        var now = options.Milliseconds;
        var userId = fighter.Text(ParameterCode.UserId);
        // Asking again replaces the entry but keeps its Since, so nobody loses his turn; Seen, the
        // deadline and the fighter are new.
        var known = waiting.Find(other => other.UserId == userId);
        waiting.Remove(known!);
        waiting.Add(new(userId, fighter, known?.Since ?? now, Environment.TickCount64, now + secondsLeft * 1000, onlyForBot));
        timer ??= this.RegisterGrainTimer(Pair, Often, Often);
        return Task.CompletedTask;
    }

    public Task Leave(string userId)
    {
        waiting.RemoveAll(other => other.UserId == userId);
        return Task.CompletedTask;
    }

    private Task Pair()
    {
        var now = options.Milliseconds;
        // Whoever hasn't repeated Wait for ten seconds is dropped, without a battle.
        waiting.RemoveAll(one => Environment.TickCount64 - one.Seen > Forgotten.TotalMilliseconds);
        // The loop runs over a copy because it removes entries; one already taken as a partner is
        // still in that copy, and the check below skips him.
        foreach (var one in waiting.OrderBy(one => one.Since).ToList())
        {
            if (!waiting.Contains(one) || now - one.Since < LeastWait.TotalMilliseconds)
                continue;
            var other = one.OnlyForBot ? null : waiting.Find(other => other != one && !other.OnlyForBot && now - other.Since >= LeastWait.TotalMilliseconds && Opponents.CanMeet(other.Levels, one.Levels));
            // Before the deadline he stays for the next look. With 0 seconds left he gets his bot
            // at the first look after 1.5 seconds.
            if (other is null && now < one.Until)
                continue;
            waiting.Remove(one);
            waiting.Remove(other!);
            // The others don't wait for it: an account whose server has just died answers late.
            _ = Open(other is null ? [one.Fighter] : [one.Fighter, other.Fighter]);
        }
        if (waiting.Count == 0)
        {
            timer?.Dispose();
            timer = null;
        }
        return Task.CompletedTask;
    }

    /// Whoever is not called to a table asks again by himself.
    private async Task Open(Message[] fighters)
    {
        try
        {
            await GrainFactory.GetGrain<ITable>(Guid.NewGuid().ToString("N")).Open(this.GetPrimaryKeyString(), fighters);
        }
        catch (Exception e)
        {
            log.LogError(e, "A match fails");
        }
    }

    private sealed record Waiting(string UserId, Message Fighter, long Since, long Seen, long Until, bool OnlyForBot)
    {
        public int Levels { get; } = Opponents.GetLevels(Server.Fighter.Deck(Fighter));
    }
}
