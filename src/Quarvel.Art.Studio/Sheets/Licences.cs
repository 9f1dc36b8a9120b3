using System.Buffers.Binary;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Quarvel.Art.Interface;
using SkiaSharp;

namespace Quarvel.Art.Sheets;

/// What the libraries and letters in a packed game say of themselves: their makers ask that it goes along.
public static class Licences
{
    private const string Letters = "Avalonia.Fonts.Inter";

    private static readonly Dictionary<string, string> Build = typeof(Licences).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().ToDictionary(entry => entry.Key, entry => entry.Value!);

    /// `game`: The folder with the published game.
    public static void Save(string game, string path)
    {
        var packages = Carried(game).Append($"{Letters}/{Build["Letters"]}").Order(StringComparer.OrdinalIgnoreCase).Select(Package.Read).ToList();
        var file = new StringBuilder("Quarvel carries these libraries and letters. Each tells its makers and its licence; the texts that came with them follow.\n\n");
        foreach (var package in packages) file.Append(package.About).Append('\n');
        Add("The letters in " + Letters, OfLetters());
        // Many packages of one maker bring the same text.
        foreach (var text in packages.SelectMany(package => package.Texts, (package, text) => (package.Name, text)).GroupBy(pair => pair.text, pair => pair.Name))
            Add(string.Join(", ", text), text.Key);
        File.WriteAllText(path, file.ToString());

        void Add(string whose, string text) => file.Append($"\n{new string('=', 80)}\n{whose}\n{new string('=', 80)}\n\n{text.Trim()}\n");
    }

    /// Packages, the framework among them, of which a file lies in the game's folder.
    private static IEnumerable<string> Carried(string game)
    {
        using var list = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(game, "Quarvel.deps.json")));
        var system = list.RootElement.GetProperty("runtimeTarget").GetProperty("name").GetString()!;
        var kinds = list.RootElement.GetProperty("libraries");
        return [.. from library in list.RootElement.GetProperty("targets").GetProperty(system).EnumerateObject()
            where kinds.GetProperty(library.Name).GetProperty("type").GetString() != "project"
            where library.Value.TryGetProperty("runtime", out _) || library.Value.TryGetProperty("native", out _)
            select library.Name.Replace("runtimepack.", "")];
    }

    /// A typeface has its copyright and its licence written inside, as texts with numbers.
    private static string OfLetters()
    {
        using var face = SKTypeface.FromData(SKData.CreateCopy(FontFiles.Inter("Bold")));
        var names = face.GetTableData(0x6E616D65);
        var texts = new SortedDictionary<int, string>();
        for (var entry = 6; entry < 6 + 12 * Number(2); entry += 12)
            if (Number(entry) == 3 && Number(entry + 6) is 0 or 13 or 14)
                texts[Number(entry + 6)] = Encoding.BigEndianUnicode.GetString(names, Number(4) + Number(entry + 10), Number(entry + 8));
        return string.Join("\n\n", texts.Values);

        int Number(int place) => BinaryPrimitives.ReadUInt16BigEndian(names.AsSpan(place));
    }

    private sealed record Package(string Name, string About, string[] Texts)
    {
        public static Package Read(string nameAndVersion)
        {
            var folder = Path.Combine(Build["Packages"], nameAndVersion.ToLowerInvariant());
            var facts = XDocument.Load(Directory.GetFiles(folder, "*.nuspec").Single()).Descendants().Where(fact => !fact.HasElements).ToLookup(fact => fact.Name.LocalName);
            string?[] lines =
            [
                nameAndVersion.Replace('/', ' '), Fact("authors"), Fact("copyright"),
                facts["license"].Any(licence => licence.Attribute("type")?.Value == "file") ? "Licence: below" : Fact("license") is { } licence ? $"Licence: {licence}, {Fact("licenseUrl")}" : Fact("licenseUrl"),
                Fact("projectUrl"),
            ];
            var texts = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(IsLicence).Order().Select(text => File.ReadAllText(text).ReplaceLineEndings("\n"));
            return new(nameAndVersion.Split('/')[0], string.Join("\n    ", lines.Where(line => line is not null)) + "\n", [.. texts]);

            string? Fact(string name) => facts[name].FirstOrDefault()?.Value;
        }

        private static bool IsLicence(string file) => Regex.IsMatch(Path.GetFileName(file), @"^[^.]*(licen[cs]e|notice|copying)[^.]*(\.txt|\.md)?$", RegexOptions.IgnoreCase);
    }
}
