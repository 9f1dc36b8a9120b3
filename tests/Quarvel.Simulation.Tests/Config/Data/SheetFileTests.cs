using System.Text.Json;

namespace Quarvel.Simulation.Tests;

public class SheetFileTests : DataRules
{
    public static TheoryData<string> Sheets => [.. typeof(ConfigSheet).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ConfigSheet)) && !type.IsAbstract).Select(type => type.Name)];

    [Theory]
    [MemberData(nameof(Sheets))]
    public void Every_sheet_has_rows_and_no_unknown_column(string name)
    {
        var type = typeof(ConfigSheet).Assembly.GetType("Quarvel.Simulation." + name)!;
        var columns = type.BaseType!.GetGenericArguments()[0].GetProperties()
            .Select(property => property.Name).Append("unread").ToHashSet(StringComparer.OrdinalIgnoreCase);
        using var file = JsonDocument.Parse(File.ReadAllText(GameFiles.Sheet((ConfigSheet)Activator.CreateInstance(type)!)));

        Assert.NotEqual(0, file.RootElement.GetArrayLength());
        foreach (var (i, row) in file.RootElement.EnumerateArray().Index())
            foreach (var member in row.EnumerateObject())
                Check(columns.Contains(member.Name), $"{name}.json, row {i + 1}, {member.Name}: there is no such column");
        NoFaults();
    }
}
