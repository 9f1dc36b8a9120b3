/*
 * Works out a hero's damage by raising its level 1 value once for each castle level above 1.
 */
namespace Quarvel.Simulation;

public sealed class HeroOnCastleConfigHelper(HeroConfigsData[] heroes, int unitMaxLevel)
{
    private readonly Dictionary<int, HeroConfigsData> heroIdToData = heroes.ByKey(hero => hero.Id);

    public int GetDamage(int heroId, int castleLevel)
    {
        // An id without a row throws here.
        var damage = (int)heroIdToData[heroId].Damage;
        // Level 3 gives two raises, and levels outside 1 to unitMaxLevel count as the nearest end.
        // Rounding at each step can differ from rounding one power at the end.
        for (var level = Math.Clamp(castleLevel, 1, unitMaxLevel); level > 1; level--)
            damage = (int)MathF.Round(damage * CardConfigValueSearchHelper.UPGRADE_INCREMENT);
        return damage;
    }
}
