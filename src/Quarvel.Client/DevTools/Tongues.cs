using System.Collections;
using Quarvel.Client.App;

namespace Quarvel.Client.DevTools;

/// Lets scripts and test scenes see the game in other languages.
public static class Tongues
{
    /// `speak fr`, or `speak long`
    internal static IEnumerator Speak(ScriptLine line)
    {
        var language = line.Word("A language");
        line.End();
        // Texts are read behind the first pictures.
        while (GameSingleton.Instance.ReadWriteDataSetting is null) yield return null;
        if (language.Equals("long", StringComparison.OrdinalIgnoreCase)) Lengthen();
        else if (Enum.TryParse<LANGUAGE_KEY>(language, true, out var key)) Speak(key);
        else throw new ScriptFailure($"Nobody speaks {language}; there is long, {string.Join(", ", Enum.GetNames<LANGUAGE_KEY>()).ToLowerInvariant()}.");
        yield return null;
    }

    public static void Speak(LANGUAGE_KEY language) => GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)language);

    /// As if every language were as wordy as the longest.
    public static void Lengthen()
    {
        foreach (var row in GameConfigDatabase.Instance.GameConfigDatabaseRef.localizationConfig.dataArray)
            row.EN = string.Join(' ', row.EN.Split(' ').Select(word => word.Length < 4 || word.Contains('{') || word.Contains('<') ? word : word.TrimEnd('.', '!', '?') + "ungen"));
        Speak(LANGUAGE_KEY.EN);
    }
}
