using System.Globalization;

namespace Quarvel.Desktop;

/// What the player may ask for at the start.
/// `Data`: Folder for settings and saves; another one lets a second game run beside the first.
/// `Scene`: Opens a scene by name instead of the game.
/// `Script`: Plays the steps in this file, then closes.
/// `Server`: The address of another server than the one inside; `choose` lets a developer choose it in the game.
/// `Developer`: Shows errors, and opens the panel that gives gems, packs and rare moments.
internal sealed record Options(string? Data = null, string? Server = null, string? Scene = null, string? Script = null, (int Width, int Height)? Size = null, bool Developer = false)
{
    private const string Choice = "choose";

    public bool ChoosesServer => Server == Choice;

    public const string Help = """
        Quarvel [--data FOLDER] [--scene NAME] [--script FILE] [--server ADDRESS] [--size 540x960] [--developer]
        """;

    /// Fails with a sentence for the player.
    public static Options Read(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            var word = words[i];
            if (word == "--developer")
            {
                options = options with { Developer = true };
                continue;
            }
            var isLast = ++i == words.Length;
            if (isLast && Help.Contains($"[{word} ")) throw new FormatException($"{word} needs a value.");
            var value = isLast ? "" : words[i];
            options = word switch
            {
                "--data" => options with { Data = value },
                "--scene" => options with { Scene = value },
                "--script" => options with { Script = File.Exists(value) ? value : throw new FormatException($"There is no file {value}.") },
                "--server" => options with { Server = value, Developer = options.Developer || value == Choice },
                "--size" => options.Sized(value),
                _ => throw new FormatException($"There is no option {word}."),
            };
        }
        return options;
    }

    private Options Sized(string size) =>
        size.Split('x') is [var width, var height] && TryRead(width, out var w) && TryRead(height, out var h)
            ? this with { Size = (w, h) }
            : throw new FormatException($"A size reads like 540x960, not {size}.");

    private static bool TryRead(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number is >= 100 and <= 8000;
}
