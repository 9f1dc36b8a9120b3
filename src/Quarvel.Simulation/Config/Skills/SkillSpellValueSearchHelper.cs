/*
 * Computes a card's skill value at a level. The constructor groups the rows by card id and value
 * type; GetSkillSpellValue finds the row, and InterpolateSkillValue makes the number in one of
 * three ways: a copy of the card's own stat, the growth of CardConfigValueSearchHelper for
 * damage-like types, or a straight line between two levels. GetSkillSpellValueString turns the
 * result into text.
 */
using System.Globalization;

namespace Quarvel.Simulation;

/// The special numbers of cards, spells and hero skills at a card's level.
public sealed class SkillSpellValueSearchHelper
{
    private const int LastLevel = 13;

    private readonly int[] startLevelByRarity;
    private readonly Dictionary<int, Dictionary<SkillValueType, SkillSpellValueConfigData>> cardIdToSkillValuesDict = [];
    private readonly CardConfigValueSearchHelper cardConfigValueSearchHelper;

    public SkillSpellValueSearchHelper(SkillSpellValueConfigData[] rows, CardConfigData[] cards, HeroConfigsData[] heroes, int[] startLevels)
    {
        startLevelByRarity = startLevels;
        foreach (var row in rows)
        {
            // The first negative id ends the reading, so rows behind it are ignored, whatever
            // their own ids.
            if (row.Id < 0)
                break;
            if (!cardIdToSkillValuesDict.TryGetValue(row.Id, out var values))
                cardIdToSkillValuesDict[row.Id] = values = [];
            // A card may have one row for each value type; a second stops construction instead of
            // replacing the first.
            if (!values.TryAdd(row.SKILLVALUETYPE, row))
                throw new InvalidDataException($"SkillSpellValueConfig.json: card {row.Id} has {row.SKILLVALUETYPE} twice");
        }
        cardConfigValueSearchHelper = new(cards, heroes);
    }

    public Dictionary<SkillValueType, SkillSpellValueConfigData>? GetSkillSpellValues(int cardId) =>
        cardIdToSkillValuesDict.GetValueOrDefault(cardId);

    public float GetSkillSpellValue(int cardId, SkillValueType type, int level) =>
        cardIdToSkillValuesDict.TryGetValue(cardId, out var values) && values.TryGetValue(type, out var row)
            ? InterpolateSkillValue(row, cardId, level)
            : 0;

    public float InterpolateSkillValue(SkillSpellValueConfigData row, int cardId, int level)
    {
        var card = cardConfigValueSearchHelper.cardIdToCardData.GetValueOrDefault(cardId);
        // The later else belongs to this if. A CopyAndShow value of a known card that matches no
        // case therefore leaves the switch and is interpolated, while an id without card data goes
        // on to the damage test.
        if (row.SHOWNONINFOPOPUPTYPE == ShownOnInfoPopupType.CopyAndShow && card != null)
            switch (row.SKILLVALUETYPE)
            {
                case SkillValueType.Damage or SkillValueType.AreaDamage or SkillValueType.DamagePerSec or SkillValueType.HealingPerSec:
                    return cardConfigValueSearchHelper.GetDamage(cardId, level);
                case SkillValueType.CastleDamage or SkillValueType.CastleDamagePerSec or SkillValueType.BuildingDamage:
                    return cardConfigValueSearchHelper.GetCastleDamage(cardId, level);
                case SkillValueType.Radius:
                    return card.Damageradius;
                case SkillValueType.ShieldValue:
                    return cardConfigValueSearchHelper.GetHp(cardId, level);
            }
        else if (IsDamageLike(row.SKILLVALUETYPE))
            return CardConfigValueSearchHelper.GetValueAtLevel(level, (int)row.Skillvaluefirstlv);

        // The line starts at the start level of the card's rarity, or at 1 for an id without card
        // data.
        var startLevel = card == null ? 1 : startLevelByRarity[(int)card.RARITY];
        // From 10 at start level 3 to 30 at level 13, level 8 gives 10 + 20 * 5 / 10 = 20. The
        // float factor comes first, so no integer division cuts the result. Levels outside the two
        // ends extend the line, and the start level must stay below 13, as their difference is the
        // divisor.
        return row.Skillvaluefirstlv
            + (row.Skillvaluelastlv - row.Skillvaluefirstlv) * (level - startLevel) / (LastLevel - startLevel);
    }

    public string GetSkillSpellValueString(int cardId, SkillValueType type, int level)
    {
        var value = GetSkillSpellValue(cardId, type, level);
        // For Targets the number is a code and not an amount, so it becomes a word and Valueformat
        // goes unused; a code outside 1 to 6 gives an empty text.
        if (type == SkillValueType.Targets)
            return (int)value switch
            {
                1 => "Hero castle",
                2 => "Troop",
                3 => "Tower",
                4 => "Ground",
                5 => "Air",
                6 => "Ground & Air",
                _ => "",
            };
        var format = GetSkillSpellValues(cardId)?.GetValueOrDefault(type)?.Valueformat ?? "";
        // The invariant culture keeps the decimal sign the same whatever the machine's language.
        return string.Format(CultureInfo.InvariantCulture, format, value);
    }

    /// <summary>
    /// Each type here also has a case in the CopyAndShow switch. One added here alone would be
    /// interpolated in a straight line for CopyAndShow rows of known cards, so extend both
    /// together.
    /// </summary>
    public static bool IsDamageLike(SkillValueType type) => type is SkillValueType.Damage or SkillValueType.AreaDamage
        or SkillValueType.CastleDamage or SkillValueType.DamagePerSec or SkillValueType.CastleDamagePerSec
        or SkillValueType.HealingPerSec or SkillValueType.BuildingDamage;
}
