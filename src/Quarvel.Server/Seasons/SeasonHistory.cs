namespace Quarvel.Server;

/// What a player brought home from seasons that are over.
internal sealed class SeasonHistory
{
    /// The season in which he plays; -1 before the first.
    public int Number { get; set; } = -1;

    public int LastTrophies { get; set; }

    /// The season whose pack waits for him, or was taken last.
    public int RewardOf { get; set; } = -1;
    public bool IsRewardWaiting { get; set; }

    /// Those whose packs come after that one.
    public List<EndedSeason> Later { get; set; } = [];

    public void Expect(int season, int trophies)
    {
        if (IsRewardWaiting)
            Later.Add(new(season, trophies));
        else
            (RewardOf, LastTrophies, IsRewardWaiting) = (season, trophies, true);
    }

    /// The pack is taken; the next one comes forward.
    public void Take()
    {
        IsRewardWaiting = false;
        if (Later.Count == 0)
            return;
        Expect(Later[0].Number, Later[0].Trophies);
        Later.RemoveAt(0);
    }

    /// What has not ended yet is paid when it does.
    public void GoBackTo(int season)
    {
        Number = season;
        Later.RemoveAll(ended => ended.Number >= season);
        if (RewardOf >= season)
            Take();
    }
}

internal readonly record struct EndedSeason(int Number, int Trophies);
