using System.Numerics;

namespace Quarvel.Simulation;

/// Brings more units into the battle for a card that summons. They need no time to deploy and cost no mana.
public class SpawnEntityBlock
{
    /// All on one point; stops when no unit id is free.
    public void SpawnSummon(
        BattleSimulator battleSimulator, int childCardID, int childCardLevel, int additionTroopSpawn,
        int teamId, Vector2 position, bool isSummonedEntity)
    {
        for (var place = 0; place < additionTroopSpawn; place++)
            if (!Spawn(battleSimulator, childCardID, childCardLevel, teamId, position, isSummonedEntity, null))
                return;
    }

    /// Each at its place of the formation; stops when no unit id is free.
    public void SpawnSummon(
        BattleSimulator battleSimulator, int childCardID, int childCardLevel, int additionTroopSpawn,
        int formationID, int teamId, Vector2 position, bool isSummonedEntity)
    {
        for (var place = 0; place < additionTroopSpawn; place++)
        {
            var offset = battleSimulator.ConfigManager.GetOffsetWithFormation(formationID, place, teamId);
            if (!Spawn(battleSimulator, childCardID, childCardLevel, teamId, position + offset, isSummonedEntity, null))
                return;
        }
    }

    /// The same, but a place without a free unit id is left empty.
    public List<BaseGameEntity> SpawnSummonAndReturnData(
        BattleSimulator battleSimulator, int childCardID, int childCardLevel, int additionTroopSpawn,
        int formationID, int teamId, Vector2 position, bool isSummonedEntity)
    {
        var spawned = new List<BaseGameEntity>();
        for (var place = 0; place < additionTroopSpawn; place++)
        {
            var offset = battleSimulator.ConfigManager.GetOffsetWithFormation(formationID, place, teamId);
            Spawn(battleSimulator, childCardID, childCardLevel, teamId, position + offset, isSummonedEntity, spawned);
        }
        return spawned;
    }

    private static bool Spawn(
        BattleSimulator battleSimulator, int cardId, int cardLevel, int teamId, Vector2 position, bool isSummoned,
        List<BaseGameEntity>? spawned)
    {
        if (battleSimulator.GetFreeUid(teamId, 1, isSummoned) is not [var uid])
            return false;
        var units = battleSimulator.SpawnTroop(
            teamId, cardId, uid, position, battleSimulator.FrameCount,
            needValidate: false, isConsumeMana: false, isSpawnWithFormation: false,
            new CardData(cardId, cardLevel), isSummonedType: true);
        if (units is not null)
            spawned?.AddRange(units);
        return true;
    }
}
