namespace Quarvel.Server;

/// Looks for an opponent. Asked again, it tells the same and the search goes on.
internal sealed class FindMatch : IOperation
{
    private const float ShortestSearch = 2, LongestSearch = 12;

    public void Run(Player player, Message request)
    {
        var mode = (GameplayMode)request.Int(ParameterCode.GameMode);
        Refusal.If(!Enum.IsDefined(mode), ErrorCode.InvalidParameters, "No battle of kind " + mode);
        player.RefuseWhoCannotFight();

        // The developer's lobby sends the two flags the other way round.
        var isRanked = request[ParameterCode.Param_2] is bool || request.Int(ParameterCode.Param_2) == 0;
        Refusal.If(isRanked && Season.PhaseAt(player.Now) != SeasonPhase.Running, ErrorCode.SeasonReset, "The season ends");
        var heroCooldown = request[ParameterCode.Param_1] is true;
        var seconds = Math.Clamp(request.Float(ParameterCode.MatchMakingTime), ShortestSearch, LongestSearch);
        var kind = new MatchKind(mode, isRanked, false);
        if (player.IsDeveloper && request[ParameterCode.FOW] is bool hasFog)
            kind = kind with { HasFog = hasFog };
        // Nobody can be called to a battle while nothing can be stored: so he hears it now, and doesn't search in vain.
        player.Record.Battles.Sought = player.Now;
        player.Wish ??= new(kind, player.Now.AddSeconds(seconds), heroCooldown);
        player.Answer(OperationsCode.FindMatch, new()
        {
            [ParameterCode.UserScore] = Fighter.Describe(player, heroCooldown).Float(ParameterCode.UserScore),
            [ParameterCode.Param_1] = player.Record.Battles.Played[(int)mode],
        });
    }
}
