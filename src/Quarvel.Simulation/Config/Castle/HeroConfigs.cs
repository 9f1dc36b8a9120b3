/*
 * Holds one row for each hero, found by Id when HeroOnCastleConfigHelper works out damage for a
 * castle level.
 */
namespace Quarvel.Simulation;

public sealed class HeroConfigs : ConfigSheet<HeroConfigsData>;

/// A hero while it stands on its castle, and its cooldowns.
public sealed class HeroConfigsData
{
    public int Id { get; set; }
    public float Attackrange { get; set; }
    public float Damageradius { get; set; }
    public float Movespeed { get; set; }
    public float Collisionradius { get; set; }
    /// <summary>
    /// The value at castle level 1; its fraction is dropped before the raises for higher levels.
    /// </summary>
    public float Damage { get; set; }
    public float Deplaybtwattack { get; set; }
    public float Cooldown { get; set; }
    public float Skillcooldown { get; set; }
    public float Initherocooldown { get; set; }
    public float Initheroskillcooldown { get; set; }
}
