namespace Quarvel.Server;

/// How a battle ended for one player. `Won` and `Lost` are the trophies that either result would bring, `Best` the troops that did most damage.
internal sealed record BattleEnd(BattleResult Result, int[] LastSnapshot, int Won, int Lost, int[]? Best)
{
    public Message Tell() => new(EventCode.GameOver)
    {
        [ParameterCode.Result] = Result,
        [ParameterCode.SnapShot] = LastSnapshot,
        [ParameterCode.TrophyWin] = Won,
        [ParameterCode.TrophyLose] = Lost,
        [ParameterCode.ListCards] = Best ?? [],
    };
}
