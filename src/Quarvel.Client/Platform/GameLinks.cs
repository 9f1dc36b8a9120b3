using System.Text.Json;

namespace Quarvel.Client.Platform;

/// The game's places on the web, as data/links.json names them. Where it names none, no sign leads there.
public static class GameLinks
{
    private static readonly PerRun<Dictionary<string, string>> Read = new(() => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(GameFiles.Root, "links.json")))!);

    public static Dictionary<string, string> Addresses => Read.Value;

    /// Empty when there is none.
    public static string Get(string place) => Addresses.GetValueOrDefault(place, "");
}
