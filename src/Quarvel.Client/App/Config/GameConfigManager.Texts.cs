namespace Quarvel.Client.App;

public sealed partial class GameConfigManager
{
    private readonly Dictionary<string, LocalizationConfigData> localizationDict = [];
    private readonly HashSet<string> missingTexts = [];

    /// The first row of a key counts.
    private void InitLocalization()
    {
        localizationDict.Clear();
        foreach (var row in builtIn.localizationConfig.dataArray) localizationDict.TryAdd(row.Key, row);
    }

    /// The text in the player's language; a key without a row gives the default.
    public string GetLocalization(string? key, string defaultText)
    {
        if (string.IsNullOrWhiteSpace(key)) return "";
        if (!localizationDict.TryGetValue(key, out var row))
        {
            if (defaultText == "" && missingTexts.Add(key)) LogMessage.LogError($"There is no text {key}.");
            return defaultText;
        }
        return (LANGUAGE_KEY)GameSingleton.Instance.ReadWriteDataSetting.GetCurrentLanguageSetting() switch
        {
            LANGUAGE_KEY.VI => row.VI,
            LANGUAGE_KEY.PT => row.PT,
            LANGUAGE_KEY.PTBR => row.PTBR,
            LANGUAGE_KEY.KO => row.KO,
            LANGUAGE_KEY.RU => row.RU,
            LANGUAGE_KEY.ESES => row.ESES,
            LANGUAGE_KEY.FR => row.FR,
            LANGUAGE_KEY.ID => row.ID,
            LANGUAGE_KEY.JP => row.JP,
            _ => row.EN,
        };
    }

    /// The text in the player's language, with the values where it has {0}, {1} and so on.
    public string GetText(string? key, params object?[] values) =>
        values.Length == 0 ? GetLocalization(key, "") : string.Format(GetLocalization(key, ""), values);

    public string GetArenaName(int arena) => GetText(arenaConfigDataSearchHelper.GetArenaNameKey(arena));

    public string GetRandomGameTipKey() =>
        builtIn.gameTipConfig.dataArray.Where(tip => tip.Minarena <= Player.Me.Arena).ToArray() is { Length: > 0 } tips ? tips[Random.Shared.Next(tips.Length)].Tips : "";
}
