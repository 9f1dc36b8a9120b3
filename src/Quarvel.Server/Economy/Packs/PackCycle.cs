namespace Quarvel.Server;

/// A won pack that waits for its keys. `Lesson` is the row that tells what is in it; 0 when chance does.
internal sealed record WonPack(WinRewardData Reward, int Lesson);

/// Which packs battles give, one after the other.
internal sealed class PackCycle
{
    public int Step { get; set; }
    public int Skipped { get; set; }
    public int GoldRewardsToday { get; set; }
    public string LastGoldReward { get; set; } = "1/1/2000";

    /// The last one that was won, and neither opened nor skipped.
    public WinRewardData? Won { get; set; }

    /// The lesson's row that tells what is in that pack; 0 when chance does.
    public int WonInLesson { get; set; }

    /// Those that were won before and wait, too: a closed window costs nobody a pack.
    public List<WonPack> Older { get; set; } = [];

    public void Win(WinRewardData reward, int lesson)
    {
        if (reward.packId < 0)
            return;
        if (Won is { packId: >= 0 } older)
            Older.Add(new(older, WonInLesson));
        (Won, WonInLesson) = (reward, lesson);
    }

    /// The last one is opened or left behind; the one before it has its turn.
    public void PutAway()
    {
        var next = Older.LastOrDefault();
        Older.Remove(next!);
        (Won, WonInLesson) = (next?.Reward, next?.Lesson ?? 0);
    }
}
