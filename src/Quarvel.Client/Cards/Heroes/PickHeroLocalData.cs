using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Cards;

/// The first hero, which the player picks once.
public sealed class PickHeroLocalData
{
    public const string KEY_IS_PICKED_HERO = "key_is_picked_hero";
    public const string KEY_PICKED_HERO_ID = "key_picked_hero_id";

    public static PickHeroLocalData Now => Engine.Run.Get<PickHeroLocalData>();

    public bool IsPickedHero() => Preferences.GetInt(KEY_IS_PICKED_HERO) == 1;
    public void SetPickedHero() => Preferences.SetInt(KEY_IS_PICKED_HERO, 1);
    public void SetPickedHeroID(int heroID) => Preferences.SetInt(KEY_PICKED_HERO_ID, heroID);
    public int GetPickedHeroID() => Preferences.GetInt(KEY_PICKED_HERO_ID);

    public bool IsFunctionEnable()
    {
        var isOn = PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_ENABLE_PICK_HERO) ?? false;
        LogMessage.Log("KEY_ENABLE_PICK_HERO: " + isOn);
        return isOn;
    }
}
