using System.Numerics;

namespace Quarvel.Simulation;

/// Which card a summoner brings, how many of it and how strong, read once from the skill values of the given row.
public class Summons
{
    private readonly SpawnEntityBlock spawnEntityBlock = new();
    private readonly BattleSimulator simulator;
    private readonly int teamId;

    public int childCardID { get; }
    public int childCardLevel { get; }
    public int additionTroopSpawn { get; }
    public int formationID { get; }

    /// `formationRow` is another row that gives how many come and how they stand.
    public Summons(BaseGameEntity owner, BattleSimulator simulator, int row, int? formationRow = null)
    {
        this.simulator = simulator;
        teamId = owner.TeamId;
        childCardID = Read(row, SkillValueType.CardID);
        childCardLevel = Math.Max(1, owner.cardLevel - Read(row, SkillValueType.LevelOffset));
        additionTroopSpawn = Read(formationRow ?? row, SkillValueType.Count);
        formationID = Read(formationRow ?? row, SkillValueType.FormationID);
    }

    public void Spawn(Vector2 position) =>
        spawnEntityBlock.SpawnSummon(simulator, childCardID, childCardLevel, additionTroopSpawn, teamId, position, true);

    public void SpawnInFormation(Vector2 position) => SpawnInFormation(position, additionTroopSpawn, formationID);

    public void SpawnInFormation(Vector2 position, int count, int formation) =>
        spawnEntityBlock.SpawnSummon(simulator, childCardID, childCardLevel, count, formation, teamId, position, true);

    private int Read(int row, SkillValueType type) => (int)simulator.ConfigManager.GetSkillSpellValue(row, type, 1);
}
