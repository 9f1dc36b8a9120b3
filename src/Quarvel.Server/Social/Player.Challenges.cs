namespace Quarvel.Server;

internal partial class Player
{
    /// Challenges that came while the player was away, of friends who still wait.
    private void TellChallenges()
    {
        if (Record.Circle.Challenges.Count > 0)
            Answer(OperationsCode.ChallengeOffline, new() { [ParameterCode.ChallengeInfo] = RecordJson.Write(Record.Circle.Challenges) });
    }
}
