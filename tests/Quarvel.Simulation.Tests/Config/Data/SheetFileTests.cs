/*
 * Reads the raw JSON of each sheet instead of its parsed rows, so that columns without a property
 * show up. Sheets finds the sheet classes by reflection and feeds their names to the theory, so a
 * new class is tested without a change here. The two lists hold the exceptions, written as
 * sheet.column.
 */
using System.Text.Json;

namespace Quarvel.Simulation.Tests;

/// What holds for every sheet, whatever is in it.
public class SheetFileTests : DataRules
{
    /// All other numbers are prices, amounts, times and chances.
    private static readonly HashSet<string> mayBeNegative =
    [
        "AIPositionScore.offsetfrompos", "AIPositionScore.combobonuswhendeploywith", "AIPositionScore.combobonus",
        "SeasonConfig.modechallengecards", "ShopGemConfig.slot", "SpawnFormationConfig.offsetx", "SpawnFormationConfig.offsety",
        "TrophyRewardConfig.scoredifferencerange", "TrophyRewardConfig.trophyreward",
    ];

    /// They name what the row is about, not the row; or Indonesian.
    private static readonly HashSet<string> mayRepeat = ["AIPositionScore.id", "SkillSpellValueConfig.id", "LocalizationConfig.id"];

    public static TheoryData<string> Sheets => [.. typeof(ConfigSheet).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ConfigSheet)) && !type.IsAbstract && type != typeof(ConstantsConfig)).Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Sheets))]
    public void Every_row_has_known_columns_sound_numbers_and_an_id_of_its_own(string name)
    {
        var type = typeof(ConfigSheet).Assembly.GetType("Quarvel.Simulation." + name)!;
        // The row type is the generic argument of the sheet's base class. Its property names are
        // compared without regard to case, and "unread" is accepted although no property need bear
        // that name.
        var columns = type.BaseType!.GetGenericArguments()[0].GetProperties()
            .Select(property => property.Name).Append("unread").ToHashSet(StringComparer.OrdinalIgnoreCase);
        using var file = JsonDocument.Parse(File.ReadAllText(GameFiles.Sheet((ConfigSheet)Activator.CreateInstance(type)!)));

        Assert.NotEqual(0, file.RootElement.GetArrayLength());
        var known = new HashSet<string>();
        foreach (var (i, row) in file.RootElement.EnumerateArray().Index())
            foreach (var (column, value) in row.EnumerateObject().Select(member => (member.Name, member.Value)))
            {
                void Rule(bool holds, string what) => Check(holds, $"{name}.json, row {i + 1}, {column}: {what}");

                Rule(columns.Contains(column), "there is no such column");
                // Add runs only for id and index columns that may not repeat. The column name is
                // part of the entry, so id 3 and index 3 do not clash.
                Rule(column is not ("id" or "index") || mayRepeat.Contains($"{name}.{column}") || known.Add($"{column} {value}"), $"{value} stands there twice");
                foreach (var number in Numbers(value))
                {
                    Rule(number >= 0 || mayBeNegative.Contains($"{name}.{column}"), $"{number} is below 0");
                    Rule(number <= 100 || !column.EndsWith("percentage"), $"{number} is more than all of 100");
                }
            }
        NoFaults();
    }

    /// <summary>
    /// Flattens nested arrays: [[1, -2], 3] gives 1, -2 and 3. Strings, booleans, null and objects
    /// give nothing, so the number rules pass over them.
    /// </summary>
    private static IEnumerable<double> Numbers(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Number => [value.GetDouble()],
        JsonValueKind.Array => value.EnumerateArray().SelectMany(Numbers),
        _ => [],
    };
}
