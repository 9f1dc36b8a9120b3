namespace Quarvel.Client.App;

/// Currencies, marks and bars that have a picture of their own.
public enum ResourceType
{
    Gold = 0,
    Gem = 1,
    IconUpgradeable_1 = 4,
    IconUpgradeable_2 = 5,
    DuplBarNormal = 8,
    DuplBarUpgradeable = 9,
    EXPIcon = 11,
    CastleHPIcon = 1200,
    Gold_Avatar = 1201,
    Gem_Avatar = 1202,
    Announcement = 1203,
    Key = 1204,
    Medal = 1205,
    GoldBattleTabProgress = 1206,
    GemBattleTabProgress = 1207,
    TrophyBattleTabProgress = 1208,
}
