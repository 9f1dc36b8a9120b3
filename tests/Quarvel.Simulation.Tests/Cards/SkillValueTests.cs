namespace Quarvel.Simulation.Tests;

public class SkillValueTests
{
    private sealed class Sheets : SheetConfigManager
    {
        private readonly SkillSpellValueSearchHelper values = new(new GameSheets().Get<SkillSpellValueConfig>().dataArray, [], [], []);
        public readonly HashSet<string> Missing = [];

        public override float GetSkillSpellValue(int skillId, SkillValueType valueType, int level)
        {
            // Buildings may stand until somebody breaks them, and summons need no formation.
            if (valueType is not (SkillValueType.LifeTime or SkillValueType.FormationID) && values.GetSkillSpellValues(skillId)?.ContainsKey(valueType) != true)
                Missing.Add($"{skillId} {valueType}");
            return base.GetSkillSpellValue(skillId, valueType, level);
        }
    }

    /// One that lacks counts as 0: the card would quietly do nothing.
    [Fact]
    public void Every_value_that_a_card_asks_for_is_in_the_sheet()
    {
        var sheets = new Sheets();
        foreach (var card in sheets.GetCardConfigDatas().Where(card => card.Id < 10000))
        {
            var battle = new TestBattle(config: sheets, hero: card.Id is < 6 or >= 500 and < 506 ? card.Id % 500 : 0);
            battle.Tick(5);
            battle.Place(card.Id, 0, 1, -1);
            battle.Place(1000, 1, 1, -0.5f);
            battle.Tick(50);
        }
        Assert.True(sheets.Missing.Count == 0, string.Join(", ", sheets.Missing));
    }
}
