using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// What an offer's condition may ask of the player, by these names.
public sealed class UserOfferData
{
    // Nobody counts these, so conditions may name them but wait in vain.
    public int winStrike_in7Days => 0;
    public int loseStrike_in7Days => 0;
    public int iapCount => 0;
    public int iapMoneySum => 0;
    public int boughtOfferCount => 0;
    public int watchAdsCount => 0;
    public bool haveGoneToSocial => false;
    public bool haveGoneToCommunity => false;
    public bool haveBoughtSubscription => false;

    private static ServerPlayerBriefData Me => Player.Me;

    public string appVersion => Device.AppVersion;
    public string appBuildVersion => Device.AppVersion;
    public string osVersion => Environment.OSVersion.Version.ToString();
    public string platform => Environment.OSVersion.Platform.ToString();
    public string language => ((LANGUAGE_KEY)Math.Max(0, GameSingleton.Instance.ReadWriteDataSetting.GetCurrentLanguageSetting())).ToString();
    public string country => Me.countryCode ?? "";
    public int numOfMedal => Me.trophy;
    public int currentArena => Me.arenaData?.currentArena ?? 0;
    public int castleLevel => Me.GetCurrentLevel().level;
    public int numOfBattles => Me.winCount + Me.loseCount;

    /// No number before the first battle: then no condition on it is true.
    public float winRate => (float)Me.winCount / numOfBattles;

    public int Gold => Me.gold;
    public int Gem => Me.gem;
}
