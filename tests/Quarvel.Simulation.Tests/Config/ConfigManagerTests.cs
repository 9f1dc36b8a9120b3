/*
 * Checks how sheet rows become the numbers that the simulation uses: growth by level, skill
 * values, constants, formations and upgrade costs, and how the reader treats odd spelling, gaps
 * and wrong names. Some tests build their own rows, others ask a fresh `SheetConfigManager` for
 * the real ones. Tests of constants start from a clone of the real sheet, because the helper wants
 * a row for each name and refuses an incomplete set.
 */
using System.Numerics;
using System.Text.Json;

namespace Quarvel.Simulation.Tests;

public class ConfigManagerTests
{
    private readonly SheetConfigManager config = new();

    /// <summary>
    /// The number belongs to level 9, and each level away from it multiplies or divides the already
    /// rounded neighbour by 1.1. 250 gives 275, 302 (from 302.5), 332, 365 and 402 (from 401.5), so
    /// halves go to the even number. Rounding only once would give 366 instead of 365 at level 13.
    /// </summary>
    [Theory]
    [InlineData(100, new[] { 46, 51, 56, 62, 68, 75, 83, 91, 100, 110, 121, 133, 146, 161 })]
    [InlineData(1000, new[] { 467, 514, 565, 621, 683, 751, 826, 909, 1000, 1100, 1210, 1331, 1464, 1610 })]
    [InlineData(250, new[] { 116, 128, 141, 155, 170, 187, 206, 227, 250, 275, 302, 332, 365, 402 })]
    public void Values_grow_by_a_tenth_a_level(int valueAt9, int[] expected)
    {
        Assert.Equal(expected, Enumerable.Range(1, 14).Select(level => CardConfigValueSearchHelper.GetValueAtLevel(level, valueAt9)));
        // Levels outside 1 to 14 are pulled to the nearest end.
        Assert.Equal(expected[0], CardConfigValueSearchHelper.GetValueAtLevel(-3, valueAt9));
        Assert.Equal(expected[13], CardConfigValueSearchHelper.GetValueAtLevel(20, valueAt9));
    }

    [Fact]
    public void Skill_values_run_from_the_start_level_to_the_last()
    {
        var card = new CardConfigData { Id = 1, RARITY = Rarity.Rare, Damage = 100 };
        SkillSpellValueConfigData[] rows =
        [
            new() { Id = 1, SKILLVALUETYPE = SkillValueType.Duration, Skillvaluefirstlv = 2, Skillvaluelastlv = 4 },
            new() { Id = 1, SKILLVALUETYPE = SkillValueType.Damage, Skillvaluefirstlv = 100.7f },
            new() { Id = 1, SKILLVALUETYPE = SkillValueType.AreaDamage, SHOWNONINFOPOPUPTYPE = ShownOnInfoPopupType.CopyAndShow },
            new() { Id = -1 },
            new() { Id = 2, SKILLVALUETYPE = SkillValueType.Count, Skillvaluefirstlv = 5 },
        ];
        var values = new SkillSpellValueSearchHelper(rows, [card], [], [1, 3]);

        // Duration is 2 at level 3 and 4 at level 13, so a level adds 0.2. Level 14 goes on past
        // the last value to 4.2.
        Assert.Equal([2, 3, 4, 4.2f], new[] { 3, 8, 13, 14 }.Select(level => values.GetSkillSpellValue(1, SkillValueType.Duration, level)));
        // A row without a last value grows by a tenth a level like card values. 110 comes from
        // 100, so the fraction of 100.7 is not counted; 101 would give 111.
        Assert.Equal(110, values.GetSkillSpellValue(1, SkillValueType.Damage, 10));
        // This row has no number of its own, so the damage has to be copied into it.
        Assert.Equal(110, values.GetSkillSpellValue(1, SkillValueType.AreaDamage, 10));
        // Card 2 has a row, but it stands behind the one with id -1 and no such card was given.
        // The answer is null, not an empty set.
        Assert.Null(values.GetSkillSpellValues(2));
    }

    [Fact]
    public void Constants_are_read_alike_everywhere()
    {
        var constants = new ConstantSearchValueHelper(Constants(
            (ConstantName.BurndownSpeed, "0.5"), (ConstantName.MaxMana, "3,, 5"), (ConstantName.BurnHpTower, "TRUE"), (ConstantName.newCardPrepareTime, "3")));

        Assert.Equal(0.5f, constants.Burndownspeed);
        // An empty part between commas counts as 0 and keeps its place, so later entries don't
        // move up.
        Assert.Equal([3, 0, 5], constants.Maxmana);
        Assert.True(constants.Burnhptower);
        Assert.Equal(3f, constants.Newcardpreparetime);
        Assert.Equal(3, constants.GetValue<int>(ConstantName.newCardPrepareTime));
    }

    [Fact]
    public void A_constant_that_is_missing_misspelt_or_no_number_is_told_with_its_row()
    {
        var rows = Constants((ConstantName.MaxKey, "many"));
        // The first row was RetreatCooldown. Renaming it makes two faults at once: MaxMana is
        // there twice and RetreatCooldown is gone.
        rows[0].CONSTANTNAME = ConstantName.MaxMana;

        var fault = Assert.Throws<InvalidDataException>(() => new ConstantSearchValueHelper(rows)).Message;

        // One exception has to name all the faults, so the helper must look through the rows to
        // the end before it throws.
        foreach (var part in new[] { "ConstantConfigV2.json", "row 8: MaxMana stands there twice", "row 40: MaxKey", "no row for RetreatCooldown" })
            Assert.Contains(part, fault);
        // A name that does not exist fails earlier, while the JSON is read.
        Assert.Throws<JsonException>(() => SheetReader.ReadRows<ConstantConfigV2Data>("""[{"constantname":"RetreatColdown"}]"""));
    }

    private static ConstantConfigV2Data[] Constants(params (ConstantName Name, string Value)[] changes)
    {
        // Cloned first, so that the changes stay out of the loaded sheet. Single below throws when
        // a name has no row or two.
        var rows = Cloner.DeepClone(new GameSheets().Get<ConstantConfigV2>().dataArray)!;
        foreach (var (name, value) in changes)
            rows.Single(row => row.CONSTANTNAME == name).Constantvalue = value;
        return rows;
    }

    [Fact]
    public void A_sent_row_may_spell_its_columns_as_it_likes()
    {
        var rows = SheetReader.ReadRows<CardConfigData>(
            """[{"trooptype":2,"Rarity":"Epic","unknown":1},{"TROOPTYPE":"Spell","target":["Air"],"efficientagainst":null}]""");

        // An enum may come as its number or its name: 2 is Tower.
        Assert.Equal([TroopType.Tower, TroopType.Spell], rows.Select(row => row.TROOPTYPE));
        Assert.Equal(Rarity.Epic, rows[0].RARITY);
        Assert.Empty(rows[0].Target);
        // A missing column and an explicit null both end as an empty array, so readers can loop
        // without asking for null.
        Assert.Empty(rows[1].Efficientagainst);
    }

    [Fact]
    public void A_cloned_row_can_be_changed_without_touching_the_sheet()
    {
        var own = config.GetCardConfigData(1028, deepClone: true)!;
        own.TROOPTYPE = TroopType.Spell;
        // Changing an element, not just a field, shows that the clone is deep: a shallow copy
        // would share this array with the sheet.
        own.Target[0] = "Air";

        var shared = config.GetCardConfigData(1028)!;
        Assert.Equal((TroopType.Troop, "Ground"), (shared.TROOPTYPE, shared.Target[0]));
    }

    [Fact]
    public void Formations_face_the_enemy_of_each_team()
    {
        var offset = config.GetOffsetWithFormation(1000, 1, 0);

        // Without this the next check would also hold for an offset of zero.
        Assert.NotEqual(Vector2.Zero, offset);
        Assert.Equal(-offset, config.GetOffsetWithFormation(1000, 1, 1));
        Assert.Equal(Vector2.Zero, config.GetOffsetWithFormation(1000, 99, 0));
    }

    [Fact]
    public void Upgrades_count_copies_from_the_rarity_and_gold_from_the_level()
    {
        var upgrades = config.upgradeUnitSearchHelper;

        var common = upgrades.GetNextLvRequirementAndReward(6, Rarity.Common)!;
        var epic = upgrades.GetNextLvRequirementAndReward(6, Rarity.Epic)!;
        Assert.Equal(common.goldRequire, epic.goldRequire);
        Assert.True(epic.duplicationRequire < common.duplicationRequire);
        // Epic cards start above level 1, so a lower level is answered as if it were their first.
        Assert.Equal(epic, upgrades.GetNextLvRequirementAndReward(1, Rarity.Epic));
        // From level 13 on there is no further upgrade to describe, and the answer is null.
        Assert.Null(upgrades.GetNextLvRequirementAndReward(13, Rarity.Common));
        Assert.Null(upgrades.GetNextLvRequirementAndReward(14, Rarity.Common));
    }
}
