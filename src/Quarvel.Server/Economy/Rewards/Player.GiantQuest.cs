namespace Quarvel.Server;

internal partial class Player
{
    public void TellGiantQuest()
    {
        RenewGiantQuest();
        Answer(OperationsCode.CasualModeInformation, new() { [ParameterCode.Data] = RecordJson.Write(Record.GiantQuest) });
    }

    /// A victory in a casual mode brings no pack, but perhaps food for the giant.
    private WinRewardData TakeCasualReward(GameplayMode mode)
    {
        RenewGiantQuest();
        var food = Data.Rules.GiantQuest.Win(Record.GiantQuest, mode);
        TellGiantQuest();
        return new(-1, Record.Battles.Arena, 0) { chikenWings = food };
    }

    private void RenewGiantQuest() => Data.Rules.GiantQuest.Renew(Record.GiantQuest, Season.At(Now), Now);
}
