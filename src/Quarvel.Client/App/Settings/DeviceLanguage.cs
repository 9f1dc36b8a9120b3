/*
 * Maps the device's locale to a table entry by the language part alone, ignoring the country. The
 * entry found supplies the first text language and region in ReadWriteDataSetting.
 */
namespace Quarvel.Client.App;

/// A language that a device can be set to, the country it stands for, and the game's nearest texts.
public sealed record DeviceLanguage(string Name, string Culture, LANGUAGE_KEY Key = LANGUAGE_KEY.EN)
{
    /// <summary>
    /// Must stand above All: static fields are initialized in textual order, and the table would
    /// otherwise hold null here.
    /// </summary>
    private static readonly DeviceLanguage English = new("English", "en-US");

    /// <summary>
    /// Entries without a key use the English texts but keep their own country.
    /// </summary>
    private static readonly DeviceLanguage[] All =
    [
        English,
        new("French", "fr-FR", LANGUAGE_KEY.FR),
        new("Indonesian", "id-ID", LANGUAGE_KEY.ID),
        new("Japanese", "ja-JP", LANGUAGE_KEY.JP),
        new("Korean", "ko-KR", LANGUAGE_KEY.KO),
        new("Portuguese", "pt-BR", LANGUAGE_KEY.PTBR),
        new("Russian", "ru-RU", LANGUAGE_KEY.RU),
        new("Spanish", "es-ES", LANGUAGE_KEY.ESES),
        new("Vietnamese", "vi-VN", LANGUAGE_KEY.VI),
        new("Arabic", "ar-SA"), new("Chinese", "zh-CN"), new("Czech", "cs-CZ"), new("Danish", "da-DK"), new("Dutch", "nl-NL"),
        new("Finnish", "fi-FI"), new("German", "de-DE"), new("Greek", "el-GR"), new("Hungarian", "hu-HU"), new("Italian", "it-IT"),
        new("Norwegian", "nb-NO"), new("Polish", "pl-PL"), new("Romanian", "ro-RO"), new("Swedish", "sv-SE"), new("Thai", "th-TH"),
        new("Turkish", "tr-TR"), new("Ukrainian", "uk-UA"),
    ];

    /// <summary>
    /// Worked out from the locale: fr-CA is matched by "fr" and gives French with fr-FR, while an
    /// unlisted he-IL gives English.
    /// </summary>
    private static readonly PerRun<DeviceLanguage> Chosen = new(() => Of(Device.Locale));

    public static ref DeviceLanguage Current => ref Chosen.Value;

    /// `locale`: Such as fr-CA.
    public static DeviceLanguage Of(string locale) => Array.Find(All, language => language.Culture.Split('-')[0] == locale.Split('-')[0].ToLowerInvariant()) ?? English;
}
