/*
 * Plays cards in short battles on the real sheets and notes each skill value that is asked for but
 * has no row, then counts the places of formations. `Sheets` stands in for the normal config: its
 * override writes to `Missing` while a battle ticks, so the set means something only after the
 * battles have run. The second test needs no battle and reads the sheets directly.
 */
namespace Quarvel.Simulation.Tests;

public class SkillValueTests
{
    private sealed class Sheets : SheetConfigManager
    {
        /// <summary>
        /// Gets the rows alone and only answers whether a row is there. The number itself still
        /// comes from the base class.
        /// </summary>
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
            // Ids 0 to 5 are heroes and play as themselves, 500 to 505 are skills and bring their
            // hero: 503 % 500 = 3. Other cards fight beside hero 0.
            var battle = new TestBattle(config: sheets, hero: card.Id is < 6 or >= 500 and < 506 ? card.Id % 500 : 0);
            battle.Tick(5);
            battle.Place(card.Id, 0, 1, -1);
            battle.Place(1000, 1, 1, -0.5f);
            battle.Tick(50);
        }
        Assert.True(sheets.Missing.Count == 0, string.Join(", ", sheets.Missing));
    }

    /// A place that the formation lacks is the summoner's own.
    [Fact]
    public void Everybody_who_comes_along_has_a_place_of_its_own()
    {
        var sheets = new Sheets();
        var rows = new GameSheets().Get<SkillSpellValueConfig>().dataArray.GroupBy(row => row.Id).Select(rows => rows.ToDictionary(row => row.SKILLVALUETYPE, row => (int)row.Skillvaluefirstlv));
        var groups = rows.Where(row => row.ContainsKey(SkillValueType.FormationID)).Select(row => (formation: row[SkillValueType.FormationID], count: row[SkillValueType.Count]))
            .Concat(sheets.GetCardConfigDatas().Where(card => card.Count > 1).Select(card => (formation: card.Spawnformation, count: card.Count)));
        // Distinct merges places that coincide, and an offset of zero is not counted. A group of 3
        // with offsets a, a and b therefore gives 2 and fails.
        Assert.All(groups, group => Assert.Equal(group.count, Enumerable.Range(0, group.count).Select(place => sheets.GetOffsetWithFormation(group.formation, place, 0)).Distinct().Count(offset => offset != default)));
    }
}
