/*
 * Reads and writes the player's settings in Preferences and publishes a message when most of them
 * change. Getters turn missing or invalid values into a default or a "not chosen" mark. On start,
 * that mark makes the load methods take language and region from DeviceLanguage and makes
 * GameSetting judge the machine. The language is also held in the static Language, which sets the
 * culture for numbers.
 */
using System.Globalization;
using EngineLog = Quarvel.Engine.Log;

namespace Quarvel.Client.App;

/// The player's settings. Whoever shows or obeys one hears of its change on the message bus.
public sealed class ReadWriteDataSetting : Component
{
    public const string GRAPHIC_SETTING = "graphic_setting";
    public const string NOTCH_SETTING = "notch_setting";
    public const string MUSIC_SETTING = "music_setting";
    public const string SOUND_SETTING = "sound_setting";
    public const string LANGUAGE_SETTING = "language_setting";
    public const string OLD_LANGUAGE_SETTING = "old_language_setting";
    public const string REGION_SETTING = "region_setting";

    /// Its materials are the ones that texts are made with.
    public const int OldLanguage = 0;

    /// <summary>
    /// Neither is 0, so that 0 can mean that nothing valid is stored.
    /// </summary>
    private const int NotchOff = 1, NotchOn = 2;

    private static readonly PerRun<int> Spoken = new(() => 0);

    /// The `LANGUAGE_KEY` in use.
    public static int Language
    {
        get => Spoken.Value;
        private set
        {
            Spoken.Value = value;
            // From here on, numbers formatted without a named culture follow the player's
            // language; text meant for machines must name the invariant one.
            CultureInfo.CurrentCulture = NumberSpelling.Of((LANGUAGE_KEY)value);
        }
    }

    protected override void OnStart()
    {
        LoadLanguageSetting();
        LoadRegionSetting();
        ResetPlayerPrefValueWhenLoginGame();
        // Begin reaches the settings through GameSingleton.ReadWriteDataSetting, so that property
        // must be set before this runs.
        GameSetting.Begin();
    }

    /// <summary>
    /// False both for "off" and for "never chosen"; GetNotchSettingInt tells them apart with 1 and
    /// 0.
    /// </summary>
    public bool GetNotchSetting() => GetNotchSettingInt() == NotchOn;
    public int GetNotchSettingInt() => Preferences.GetInt(NOTCH_SETTING) is var stored and (NotchOff or NotchOn) ? stored : 0;

    public void SetNotchSetting(bool on)
    {
        // Stored before the message goes out, so a listener that reads the setting back gets the
        // new value.
        Preferences.SetInt(NOTCH_SETTING, on ? NotchOn : NotchOff);
        MessageBus.Publish(new OnNotchSettingChanged());
    }

    /// <summary>
    /// Music is on until something else is stored; a value other than 1 counts as off.
    /// </summary>
    public bool GetMusicSetting() => Preferences.GetInt(MUSIC_SETTING, 1) == 1;

    public void SetMusicSetting(int value)
    {
        Preferences.SetInt(MUSIC_SETTING, value);
        MessageBus.Publish(new OnMusicSettingChange());
    }

    public bool GetSoundSetting() => Preferences.GetInt(SOUND_SETTING, 1) == 1;

    public void SetSoundSetting(int value)
    {
        Preferences.SetInt(SOUND_SETTING, value);
        MessageBus.Publish(new OnSoundSettingChange());
    }

    /// A `LANGUAGE_KEY`, or -1 before the first start chose one and when the stored one doesn't exist.
    public int GetCurrentLanguageSetting() => Preferences.GetInt(LANGUAGE_SETTING, -1) is var stored && Enum.IsDefined((LANGUAGE_KEY)stored) ? stored : -1;

    public void SetLanguageSetting(int key)
    {
        // Has to come before the new key is written, as it reads the present one. Going from FR to
        // KO stores 7 here and 4 below; with no valid language yet, -1 becomes 0.
        Preferences.SetInt(OLD_LANGUAGE_SETTING, Math.Max(0, GetCurrentLanguageSetting()));
        Preferences.SetInt(LANGUAGE_SETTING, key);
        Language = key;
        LogMessage.Log("Old Languagee: " + OldLanguage);
        LogMessage.Log("Current Languagee: " + Language);
        MessageBus.Publish(new OnLocalizeSettingChange());
    }

    public void LoadLanguageSetting()
    {
        // A stored number outside LANGUAGE_KEY, such as 42, arrives as -1 too and is replaced by
        // the device's language.
        var stored = GetCurrentLanguageSetting();
        if (stored < 0)
        {
            LogMessage.Log("Default device language " + DeviceLanguage.Current.Name);
            SetLanguageSetting((int)DeviceLanguage.Current.Key);
        }
        else
        {
            Language = stored;
            LogMessage.Log("Old Languagee Load co san: " + OldLanguage);
            LogMessage.Log("Current Languagee Load co san: " + Language);
        }
        // A language that was merely read didn't pass through SetLanguageSetting, so its listeners
        // are told here.
        MessageBus.Publish(new OnLocalizeSettingChange());
    }

    /// A country's two letters in lower case; empty before the first start chose one.
    public string GetRegionSetting() => Preferences.GetString(REGION_SETTING) is var stored && RegionInfor.IsCode(stored) ? stored : "";

    public void SetRegionSetting(string countryCode)
    {
        Preferences.SetString(REGION_SETTING, countryCode);
        MessageBus.Publish(new OnRegionSettingChange());
    }

    public void LoadRegionSetting()
    {
        // A stored text that is no country code also reads as empty and is overwritten.
        if (GetRegionSetting() == "") SetDeviceRegion();
    }

    /// The country that the device's language stands for.
    public void SetDeviceRegion()
    {
        var (name, culture, _) = DeviceLanguage.Current;
        // The last two letters are the country: pt-BR gives "br". This needs each culture in
        // DeviceLanguage to end in a two-letter country.
        var code = culture.ToLowerInvariant()[^2..];
        EngineLog.Info("Culture Name: " + culture.Split('-')[0]);
        EngineLog.Info("Culture English Name: " + name);
        EngineLog.Info("System Language Locale: " + culture);
        EngineLog.Info("Country Code: " + code);
        SetRegionSetting(code);
    }

    /// <summary>
    /// Levels are GameSettingOption plus one, so Medium is 2. 0 means not chosen, and a value
    /// outside 0 to 3 reads the same, which makes GameSetting.Begin judge the machine again.
    /// </summary>
    public int GetGraphicLevel() => Preferences.GetInt(GRAPHIC_SETTING) is var stored and >= 0 and <= 3 ? stored : 0;

    public string GetGraphicLevelString() => GetGraphicLevel() switch
    {
        3 => "High",
        2 => "Medium",
        1 => "Low",
        _ => "",
    };

    public void SetGraphicLevel(int value)
    {
        Preferences.SetInt(GRAPHIC_SETTING, value);
        Preferences.Save();
    }

    /// The badges of the shop and the spin come back at every start.
    public void ResetPlayerPrefValueWhenLoginGame()
    {
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN, 0);
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_SHOP, 0);
    }
}
