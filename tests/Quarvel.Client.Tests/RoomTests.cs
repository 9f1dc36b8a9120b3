using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Quarvel.Client.Tests;

public partial class RoomTests
{
    /// Each may use those before it.
    private static readonly string[] Rooms = ["App", "Net", "Platform", "Kit", "Cards", "Shop", "Social", "Battle", "Tutorial", "Lobby", "Online", "DevTools"];

    [Fact]
    public void No_room_of_the_client_uses_a_later_one()
    {
        var client = Path.GetFullPath(Path.Combine(Here(), "../../../src/Quarvel.Client"));
        var wrong = new List<string>();
        foreach (var folder in Directory.GetDirectories(client).Where(folder => Path.GetFileName(folder) is not ("obj" or "bin")))
        {
            var room = Path.GetFileName(folder);
            Assert.Contains(room, Rooms);
            foreach (var file in Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories))
            {
                var text = File.ReadAllText(file);
                if (!text.Contains($"namespace Quarvel.Client.{room};")) wrong.Add($"{Path.GetRelativePath(client, file)} is not in the namespace of {room}");
                if (text.Contains("CacheTool.")) wrong.Add($"{Path.GetRelativePath(client, file)} asks CacheTool, which knows all rooms, and not the value's owner");
                foreach (Match used in Used().Matches(text))
                    if (Array.IndexOf(Rooms, used.Groups[1].Value) > Array.IndexOf(Rooms, room)) wrong.Add($"{Path.GetRelativePath(client, file)}: {room} uses {used.Groups[1].Value}");
            }
        }
        Assert.Empty(wrong);
    }

    private static string Here([CallerFilePath] string file = "") => file;

    [GeneratedRegex(@"\bQuarvel\.Client\.(\w+)")]
    private static partial Regex Used();
}
