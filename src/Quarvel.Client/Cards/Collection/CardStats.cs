using Quarvel.Client.App;

namespace Quarvel.Client.Cards;

/// A card's figures at one level, as its screens show them.
public sealed class CardStats
{
    public int Manacost { get; set; }
    public int Hp { get; set; }
    public float Damage { get; set; }
    public float Attackspeed { get; set; }
    public float Attackrange { get; set; }
    public int PlayerExp { get; set; }
    public float castleDamage;
    public string Target;
    public string DamageRadius;
    public int level_countfrom1;

    /// What a hero deals from the castle; 0 for other cards.
    public int damamgeOnCastle;

    public CardStats(CardConfigData cardConfig, int level_countfrom1)
    {
        var values = GameSingleton.Instance.GameConfigManager.cardConfigValueSearchHelper;
        this.level_countfrom1 = level_countfrom1;
        (Manacost, Attackspeed, Attackrange) = (cardConfig.Manacost, cardConfig.Attackspeed, cardConfig.Attackrange);
        Hp = values.GetHp(cardConfig.Id, level_countfrom1);
        Damage = values.GetDamage(cardConfig.Id, level_countfrom1);
        castleDamage = values.GetCastleDamage(cardConfig.Id, level_countfrom1);
        DamageRadius = cardConfig.Damageradius > 0 ? "Aoe" : "Single";
        Target = string.Join(",", cardConfig.Target);
        if (cardConfig.TROOPTYPE == TroopType.Hero) damamgeOnCastle = values.GetHeroOnCastleDamage(cardConfig.Id, level_countfrom1);
    }

    public void AddBonusStat(StatBonusPerLevel bonus)
    {
        Damage += bonus.Damage;
        PlayerExp += bonus.PlayerExp;
    }
}

/// What each level adds on top.
public sealed record StatBonusPerLevel(float Damage, int[] Hp, int PlayerExp)
{
    public static StatBonusPerLevel operator *(StatBonusPerLevel bonus, int level) =>
        new(bonus.Damage * level, [.. bonus.Hp.Select(hp => hp * level)], bonus.PlayerExp * level);
}
