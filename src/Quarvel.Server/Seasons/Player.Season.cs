namespace Quarvel.Server;

internal partial class Player
{
    /// The client's start-up waits for this.
    public void TellSeason()
    {
        var number = Season.At(Now);
        Answer(OperationsCode.SeasonData, new()
        {
            [ParameterCode.Seasons] = RecordJson.Write(new SeasonData
            {
                Id = number,
                StartTime = Season.Start(number).Ticks,
                EndTime = Season.Start(number + 1).Ticks,
                seasonPhase = 1,
            }),
        });
    }
}
