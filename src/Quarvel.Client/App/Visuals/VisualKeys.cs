/*
 * Defines keys for looking up pictures and tabs; names of CardAvatarType and CastleSide also go
 * into resource paths.
 */
namespace Quarvel.Client.App;

public enum CardAvatarType
{
    Square,
    Rectangle,
}

public enum CastleSide
{
    Ally,
    Enemy,
}

public enum LobbyTabCode
{
    None,
    BattleTab,
    CardManagerTab,
    Shop,
    Social,
    /// <summary>
    /// Stands last so that its value, 5, equals the number of members before it.
    /// </summary>
    Length,
}

/// A card's numbers, as its information lists them.
public enum StatType
{
    Deploy,
    HP,
    Target,
    AttackDamageSingle,
    AttackDamageArea,
    AttackSpeed,
    AttackRange,
    Movementspeed,
    ExpansionRange,
    Count,
    CastleDamage,
    HeroOnCastleDamage,
    Summon,
    BuildingDamage,
    Level,
}
