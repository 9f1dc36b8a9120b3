namespace Quarvel.Simulation;

/// Hands out unit ids. The lowest bit of an id is its team; the rest is a slot, taken in turns so that ids rest before they return.
public class GenerateTroopUidModule(ILog? log, int maxUnitCount)
{
    private const int FirstOrdinarySlot = 2;

    private readonly int firstSummonedSlot = maxUnitCount / 2;
    // Starts at 1, so the cap is reached one unit early.
    private readonly int[] troopCount = [1, 1];
    private readonly int[] troopIdIter = new int[2];
    private readonly int[] summonTroopIdIter = new int[2];
    private readonly bool[,] idFlags = new bool[2, 128];

    /// All or none.
    public int[]? GetUids(int teamId, int numberOfUid, bool isSummoned)
    {
        if (troopCount[teamId] + numberOfUid >= maxUnitCount)
        {
            log?.LogError(">>> The number of unit of one side is too high!!");
            return null;
        }
        var iter = isSummoned ? summonTroopIdIter : troopIdIter;
        var first = isSummoned ? firstSummonedSlot : FirstOrdinarySlot;
        var end = isSummoned ? maxUnitCount : firstSummonedSlot;

        var uids = new int[numberOfUid];
        var found = 0;
        for (var tries = end - first; found < numberOfUid && tries > 0; tries--)
        {
            if (iter[teamId] < first || iter[teamId] >= end)
                iter[teamId] = first;
            var slot = iter[teamId]++;
            if (!idFlags[teamId, slot])
                uids[found++] = teamId + 2 * slot;
        }
        if (found < numberOfUid)
            return null;
        foreach (var uid in uids)
            OnAddUnit(uid);
        return uids;
    }

    public void OnAddUnit(int uId)
    {
        ref var isUsed = ref idFlags[uId & 1, uId >> 1];
        if (!isUsed)
            troopCount[uId & 1]++;
        isUsed = true;
    }

    public void OnRemoveUnit(int uId)
    {
        ref var isUsed = ref idFlags[uId & 1, uId >> 1];
        if (isUsed)
            troopCount[uId & 1]--;
        isUsed = false;
    }

    public void InitFromReconnect(IEnumerable<BaseGameEntity> entities)
    {
        Array.Clear(idFlags);
        troopCount[0] = troopCount[1] = 1;
        foreach (var entity in entities)
            OnAddUnit(entity.EntityId);
    }
}
