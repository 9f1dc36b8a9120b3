/*
 * Holds the numbers a unit fights with, and the bits that say what it is and what it can hit. It
 * is built bare for a decoded snapshot, from a card and its level, or as a copy of another.
 * Reciprocals of the maxima are kept beside them, so a share of health is one multiplication; code
 * that changes a maximum must change its reciprocal too.
 */
namespace Quarvel.Simulation;

public class EntityStat
{
    /// <summary>
    /// Each kind has a bit of its own, so kinds add up: a tower on the ground is 2 + 4 = 6.
    /// </summary>
    private const int Air = 1;
    private const int Ground = 2;
    private const int Building = 4;

    public readonly NormalStatData hp;
    public NormalStatData? shield;
    /// <summary>
    /// For 200 hit points this is 0.005, so 50 left read as 0.25. A maximum of zero gives zero
    /// here, and no division by zero.
    /// </summary>
    public float reverseMaxHp;
    public float reverseMaxShield;

    // A bare record, as of a decoded snapshot, has only hit points.
    public StatWithProportionData delayAttackDuration = null!;
    public StatWithProportionData damage = null!;
    public StatWithProportionData castleDamage = null!;
    public EntityMoveData moveData = null!;
    public CardConfigData configData = null!;
    public CharacterArtConfigData? artConfigData;

    /// What the unit is, and what it can attack, as bits of air, ground and building.
    public int selfCharacteristic;
    public int canAttackCharateristic;

    /// <summary>
    /// The reciprocal stays zero, so HpPercent gives zero until the caller sets it, as
    /// DecodeTroopData does.
    /// </summary>
    public EntityStat() => hp = new NormalStatData(0);

    public EntityStat(int cardLevel, CardConfigData card, BaseServerConfigManager configManager, GameplayMode gameplayMode)
    {
        var values = configManager.cardConfigValueSearchHelper;
        configData = card;
        hp = new NormalStatData(values.GetHp(card.Id, cardLevel));
        reverseMaxHp = hp.originalValue > 0 ? 1 / hp.originalValue : 0;
        damage = new StatWithProportionData(values.GetDamage(card.Id, cardLevel));
        castleDamage = new StatWithProportionData(values.GetCastleDamage(card.Id, cardLevel));
        delayAttackDuration = new StatWithProportionData(card.Deplaybtwattack);
        moveData = new EntityMoveData(configManager.GetMoveSpeed(card.MOVESPEEDLEVEL, gameplayMode));

        selfCharacteristic = card.Isground ? Ground : Air;
        if (card.TROOPTYPE is TroopType.Tower or TroopType.Castle)
            selfCharacteristic += Building;
        // Only the first letter of each entry counts; empty or unknown entries add nothing. An A
        // and a G together give 3.
        foreach (var target in card.Target)
            canAttackCharateristic |= target is [var kind, ..] ? kind switch { 'A' => Air, 'G' => Ground, 'T' => Building, _ => 0 } : 0;
    }

    /// <summary>
    /// The copy starts with fresh move data from the base speed, so freezes, slows and pushes stay
    /// with the source, and so does its shield.
    /// </summary>
    public EntityStat(EntityStat source)
    {
        reverseMaxHp = source.reverseMaxHp;
        hp = Cloner.DeepClone(source.hp)!;
        delayAttackDuration = Cloner.DeepClone(source.delayAttackDuration)!;
        damage = Cloner.DeepClone(source.damage)!;
        castleDamage = Cloner.DeepClone(source.castleDamage)!;
        moveData = new EntityMoveData(source.moveData.originalSpeed);
        configData = Cloner.DeepClone(source.configData)!;
        artConfigData = Cloner.DeepClone(source.artConfigData);
        selfCharacteristic = source.selfCharacteristic;
        canAttackCharateristic = source.canAttackCharateristic;
    }

    public float MoveSpeed => moveData.GetCurrentSpeed();

    public float HpPercent() => hp.workValue * reverseMaxHp;

    /// While a shield holds, the players see the shield.
    public float GetHpForSnapShotData() => shield is { workValue: > 0 } ? shield.workValue * reverseMaxShield : HpPercent();

    public void SetNewShieldValue(float value)
    {
        shield = new NormalStatData(value);
        reverseMaxShield = value > 0 ? 1 / value : 0;
    }

    /// <summary>
    /// Only castles take the castle damage; towers take the normal one.
    /// </summary>
    public float GetDamageValue(TroopType enemyType) =>
        (enemyType == TroopType.Castle ? castleDamage : damage).GetCurrentValue();
}
