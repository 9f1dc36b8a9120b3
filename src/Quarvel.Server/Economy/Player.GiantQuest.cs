namespace Quarvel.Server;

internal partial class Player
{
    public void RenewGiantQuest() => Data.Rules.GiantQuest.Renew(Record.GiantQuest, Season.At(Now), Now);

    /// A victory in a casual mode brings no pack, but perhaps food for the giant.
    private WinRewardData TakeCasualReward(GameplayMode mode)
    {
        RenewGiantQuest();
        return new(-1, Record.Battles.Arena, 0) { chikenWings = Data.Rules.GiantQuest.Win(Record.GiantQuest, mode) };
    }
}
