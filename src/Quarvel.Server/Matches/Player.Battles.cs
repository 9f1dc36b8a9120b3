namespace Quarvel.Server;

internal partial class Player
{
    private const int BattlesRemembered = 10, OpponentsRemembered = 5;

    /// What the player is looking for; the account follows it when the operation is done.
    public Wish? Wish { get; set; }

    /// Two fighters who have agreed on a friendly battle; the account opens it when both know.
    public Message[]? FriendlyBattle { get; set; }

    public void RefuseWhoCannotFight()
    {
        Refusal.If(!Record.HasHero, ErrorCode.InvalidParameters, Id + " has no hero");
        Refusal.If(Record.Battles.Table != "", ErrorCode.UserInBattle, Id + " is in battle");
    }

    /// The result of a battle. It is told in the order in which the client shows it.
    public void EndBattle(string table, Message result)
    {
        var battles = Record.Battles;
        if (battles.Table == table)
            battles.Table = "";
        if (battles.Counted.Contains(table))
            return;
        battles.Counted.Add(table);
        if (battles.Counted.Count > BattlesRemembered)
            battles.Counted.RemoveAt(0);
        battles.Met = [.. battles.Met.Append(result.Text(ParameterCode.UserId)).TakeLast(OpponentsRemembered)];

        var kind = MatchKind.Parse(result.Text(ParameterCode.TableId));
        var outcome = (BattleResult)result.Int(ParameterCode.Result);
        battles.Played[(int)kind.Mode]++;
        battles.Retreats += result.Int(ParameterCode.Quantity);
        battles.PlayTime += TimeSpan.FromSeconds(result.Int(ParameterCode.TotalPlayTime));
        Tell(new Message(EventCode.AnalyticData)
        {
            [ParameterCode.BattleCount] = result.Text(ParameterCode.BattleCount),
            [ParameterCode.RetreatCount] = result.Text(ParameterCode.RetreatCount),
            [ParameterCode.Cards] = result.Text(ParameterCode.Cards),
        });

        if (!kind.IsFriendly)
            Data.Rules.Quests.CountBattle(UpdateQuests(), RecordJson.Read<Dictionary<int, int>>(result.Text(ParameterCode.Quest))!);

        var (won, lost) = (0, 0);
        if (kind.IsRanked)
            (won, lost) = CountRankedBattle(outcome, result.Float(ParameterCode.UserScore), result.Float(ParameterCode.Param_1), result.Int(ParameterCode.TotalPlayTime));
        if (outcome == BattleResult.Win && !kind.IsFriendly)
            TellWinReward(kind.IsRanked ? TakeWinReward() : TakeCasualReward(kind.Mode));
        battles.Unheard = new(outcome, result.Ints(ParameterCode.SnapShot), won, lost, result[ParameterCode.ListCards] as int[]);
        Tell(battles.Unheard.Tell());
    }

    /// The trophies of a victory, and those of a defeat as a negative number. `stronger` tells by how much the opponent was, `hall` what is left of the player's own.
    private (int Won, int Lost) CountRankedBattle(BattleResult outcome, float stronger, float hall, int seconds)
    {
        var battles = Record.Battles;
        var lastResults = battles.LastResults;
        Data.Rules.Scores.UpdateWinLoseState(outcome, ref lastResults, battles.Trophies);
        battles.LastResults = lastResults;
        battles.Step = Opponents.GetNextStep(battles.Step, outcome, hall, seconds, battles.Arena);
        battles.Wins += outcome == BattleResult.Win ? 1 : 0;
        battles.Losses += outcome == BattleResult.Lose ? 1 : 0;

        var won = Data.Rules.Trophies.GetChange(BattleResult.Win, stronger, battles.Trophies);
        var lost = Data.Rules.Trophies.GetChange(BattleResult.Lose, stronger, battles.Trophies);
        ChangeTrophies(outcome switch { BattleResult.Win => won, BattleResult.Lose => lost, _ => 0 });
        return (won, lost);
    }

    public void TellWinReward(WinRewardData reward) => Tell(new Message(EventCode.WinReward) { [ParameterCode.Reward] = RecordJson.Write(reward) });
}
