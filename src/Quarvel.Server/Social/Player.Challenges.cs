namespace Quarvel.Server;

internal partial class Player
{
    /// Challenges that came while the player was away; nobody waits for his own answer any more.
    private void TellChallenges()
    {
        Record.Circle.Challenged = "";
        if (Record.Circle.Challenges.Count > 0)
            Answer(OperationsCode.ChallengeOffline, new() { [ParameterCode.ChallengeInfo] = RecordJson.Write(Record.Circle.Challenges) });
    }
}
