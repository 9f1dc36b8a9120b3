using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// What an offer's condition may ask of the player.
public sealed class UserOfferData
{
    private static ServerPlayerBriefData Me => Player.Me;

    public string appVersion => Device.AppVersion;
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
