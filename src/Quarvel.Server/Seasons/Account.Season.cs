namespace Quarvel.Server;

internal partial class Account
{
    private string row = "";
    private int seasonTold = -1;
    private SeasonPhase phaseTold = SeasonPhase.Running;

    /// The leaderboard knows the player as he is.
    private void ShowOnBoard(Player player)
    {
        if (player.Trophies == 0 || player.IsSeasonOver)
            return;
        var now = RecordJson.Write(player.Row());
        if (row == now)
            return;
        row = now;
        GrainFactory.GetGrain<IBoard>(player.Record.Season.Number).Put(now).Ignore();
    }

    /// What he heard at his last visit may be long over. Who comes while the last season is counted has the new one already.
    private Message GreetSeason()
    {
        (seasonTold, phaseTold) = (Season.At(Now), Season.PhaseAt(Now) == SeasonPhase.Ending ? SeasonPhase.Ending : SeasonPhase.Running);
        return TellPhase();
    }

    /// Tells who is there while a season ends. After the last phase the client logs in anew.
    private async Task FollowSeason()
    {
        var (number, phase) = (Season.At(Now), Season.PhaseAt(Now));
        if (seasonTold < 0)
            seasonTold = state.State.Season.Number;
        if (seasonTold == number && phase != SeasonPhase.Ending)
            return;
        if (seasonTold < number && phaseTold != SeasonPhase.Counting)
            await Tell(SeasonPhase.Counting);
        else if (seasonTold == number && phaseTold != phase)
            await Tell(phase);
        if (seasonTold == number || phase == SeasonPhase.Counting)
            return;
        seasonTold = number;
        await Tell(SeasonPhase.Running);

        Task Tell(SeasonPhase phase)
        {
            phaseTold = phase;
            return Push([TellPhase()]);
        }
    }

    private Message TellPhase() => new(EventCode.SeasonReset) { [ParameterCode.SeasonStatus] = (int)phaseTold };
}
