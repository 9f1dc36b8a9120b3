namespace Quarvel.Client;

/// <summary>Turns the player's touches into inputs, and gives out the numbers of the units that they will bring.</summary>
public sealed partial class InputFilter : LocalSingleton<InputFilter>
{
    private GenerateTroopUidModule _generateTroopUidModule = new(new EngineLogService(), DataPacker.troopCountThreshold);

    public int[]? GetUid(int teamId, TroopType troopType, int numberTroop) => _generateTroopUidModule.GetUids(teamId, numberTroop, false);
    public void AddUid(int uid) => _generateTroopUidModule.OnAddUnit(uid);
    public void ReleaseUid(int uid) => _generateTroopUidModule.OnRemoveUnit(uid);
}
