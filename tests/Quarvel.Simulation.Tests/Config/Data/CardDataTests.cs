/*
 * Checks the card sheet and the skill values behind it: whether each card can be placed, paid for,
 * shown and put into a snapshot, whether the numbers of one rule suit each other, whether upgrades
 * are worth something and whether summoning comes to an end. Most rules compare a card with other
 * sheets, so adding a card usually means adding rows there too. `Value` is the shared way to a
 * skill number, and it asks at level 1. Faults are collected through the inherited `Check` and
 * `Each` until `NoFaults` is called.
 */
using static Quarvel.Simulation.SkillValueType;

namespace Quarvel.Simulation.Tests;

public class CardDataTests : DataRules
{
    /// <summary>
    /// Cards with a higher id may be in the sheet, as 10001 is, but must not be enabled.
    /// </summary>
    private const int LastPlayableId = 4095;

    /// The numbers that halls and pictures read. What cards read themselves is noticed when they fight, in `CardTests`.
    private static readonly Dictionary<int, SkillValueType[]> needed = new()
    {
        [501] = [Radius], [502] = [LifeTime], [503] = [Radius], [504] = [Radius], [505] = [LifeTime, Radius],
        [605] = [LevelIncrease], [702] = [ShieldValue], [703] = [CardID, LevelOffset],
        [1004] = [ProjectileCount], [1020] = [Radius], [2002] = [KnockBackDistance, KnockBackDuration],
        [10001] = [NewGamePlayCastleCollisionRadius, NewGamePlayCastleBuildableRadius], [10002] = [CooldownTime, InitCooldownTime, Count],
    };

    private readonly SheetConfigManager config = new();

    [Fact]
    public void Cards_can_be_played_seen_and_sent()
    {
        // ToDictionary throws on a repeated id, so a doubled art row stops the test before any
        // rule is checked.
        var arts = sheets.Get<CharacterArtConfig>().dataArray.ToDictionary(art => art.Id);
        var deployRules = sheets.Get<DeployRuleConfigs>().dataArray.Select(rule => rule.Id).ToHashSet();
        // The smallest of the limits, so a card that passes fits under each of them.
        var mostMana = config.constantSearchValueHelper.Maxmana.Min();
        // Counts the rows of each formation. One that has no rows is taken as 0 places below.
        var places = sheets.Get<SpawnFormationConfig>().dataArray.CountBy(row => row.Formationid).ToDictionary();

        Unique(sheets.Get<CardConfig>(), "id", card => card.Id);
        Unique(sheets.Get<CardConfig>(), "name", card => card.Name);
        // 7 bits tell 128 rows apart, 0 to 127.
        Check(Cards.Length <= 128, "CardConfig.json: snapshots have 7 bits for a row");
        Each(sheets.Get<CardConfig>(), (card, row, rule) =>
        {
            // Things that belong to the field. They can't be enabled for play, and need neither a
            // deploy rule nor an arena. Towers are buildings too, but have to keep those rules.
            var isThing = card.TROOPTYPE is TroopType.ManaSpring or TroopType.Castle or TroopType.ManaDrop or TroopType.CrystalArcane;
            var isBuilding = isThing || card.TROOPTYPE == TroopType.Tower;
            // Spells and hero skills count as attacking even with a damage of 0, so they also need
            // an art row and a pause.
            var attacks = card.Damage > 0 || card.TROOPTYPE is TroopType.Spell or TroopType.HeroSkill;

            rule(card.Index == row, "index", $"must be {row}");
            rule(GameEntityFactory.HasClass(card.Behaviorscriptname), "behaviorscriptname", "no such class");
            rule(card.Count >= 1, "count", "somebody must come");
            // One alone needs no formation. A card with a Count of 3 needs at least three rows,
            // and spare ones do no harm.
            rule(card.Count <= 1 || places.GetValueOrDefault(card.Spawnformation) >= card.Count, "spawnformation", $"lacks places for {card.Count}");
            rule(!card.Isenableingame || (card.Id <= LastPlayableId && !isThing && card.TROOPTYPE != TroopType.HeroSkill), "isenableingame", "nobody can collect this");
            // Card 1028 is the one exception by id and may have no hit points.
            rule(card.TROOPTYPE is not (TroopType.Troop or TroopType.Hero or TroopType.Tower or TroopType.ManaDrop) || card.Hp > 0 || card.Id == 1028, "hp", "is dead on arrival");
            // Applies to hero skills and to the ids 500 to 505. Other cards pass here, whatever
            // they cost.
            rule(card.TROOPTYPE != TroopType.HeroSkill && card.Id is < 500 or > 505 || card.Manacost == 0, "manacost", "skills are free");
            rule(card.TROOPTYPE is not (TroopType.ManaSpring or TroopType.CrystalArcane) || card.Manacost == 0, "manacost", "the field pays for it");
            rule(!isBuilding || card is { Weight: 9999, Isground: true, MOVESPEEDLEVEL: MoveSpeedLevel.Immobile }, "weight", "buildings stand still on the ground");
            // The first letter is enough to tell Air, Ground, Tower and None apart.
            rule(card.Target.Select(target => target[0]).Distinct().Count() == card.Target.Length, "target", "names one kind twice");
            // `art` is only read after the row was found. The moment of the hit must not lie
            // behind the end of the attack.
            rule(!attacks || arts.TryGetValue(card.Id, out var art) && art.Attackduration > 0 && art.Actionmoment <= art.Attackduration, "id", "attacks without a row in CharacterArtConfig.json");
            rule(!card.Isranger || card.Target is ["None"] || card.Projectilespeed > 0, "projectilespeed", "its shots never arrive");
            rule(!attacks || card.Deplaybtwattack > 0, "deplaybtwattack", "attacks without a pause");
            rule(!card.Isenableingame || card.Manacost >= 1 && card.Manacost <= mostMana, "manacost", $"a lamp holds 1 to {mostMana}");
            rule(card.Target.All(target => target is "Air" or "Ground" or "Tower" or "None"), "target", "only Air, Ground, Tower or None");
            rule(isThing || deployRules.Contains(card.Id), "id", "has no row in DeployRuleConfigs.json and cannot be placed");
            rule(isThing || card.Unlockatarena >= 1 && card.Unlockatarena <= ArenaCount, "unlockatarena", "no such arena");
            // Works both ways: a hero must have the hero rarity, and an enabled card that is no
            // hero must not. Disabled cards of other types, such as hero skills, may have either.
            rule(card.TROOPTYPE is TroopType.Hero ? card.RARITY == Rarity.Hero : !card.Isenableingame || card.RARITY != Rarity.Hero, "rarity", "only heroes have this rarity");
            foreach (var other in card.Efficientagainst.Concat(card.Inefficientagainst))
                rule(Card(other) is { Isenableingame: true }, "efficientagainst", $"there is no card {other}");
            // Advantage can't be mutual: if 1004 is good against 1020, then 1020 must not list
            // 1004. A card must not have the same victim in both of its own lists either.
            foreach (var victim in card.Efficientagainst)
                rule(!card.Inefficientagainst.Contains(victim) && Card(victim)?.Efficientagainst.Contains(card.Id) != true,
                    "efficientagainst", $"{victim} says the opposite");
        });
        NoFaults();
    }

    [Fact]
    public void Every_rule_finds_its_numbers()
    {
        // A lookup gives an empty sequence for an unknown id, so a card without any rows is told
        // type by type and does not throw.
        var values = sheets.Get<SkillSpellValueConfig>().dataArray.ToLookup(row => row.Id, row => row.SKILLVALUETYPE);
        foreach (var (id, types) in needed)
            foreach (var type in types.Except(values[id]))
                Check(false, $"SkillSpellValueConfig.json: card {id} has no {type}");
        // Towers are found by their type and not through `needed`, so a new one is covered without
        // a change here.
        foreach (var tower in Cards.Where(card => card.TROOPTYPE == TroopType.Tower))
            Check(Value(tower.Id, LifeTime) > 0, $"SkillSpellValueConfig.json: building {tower.Id} has no LifeTime");
        // The key is the pair, so a card may have many types but each of them once.
        Unique(sheets.Get<SkillSpellValueConfig>(), "skillvaluetype", row => (row.Id, row.SKILLVALUETYPE));
        NoFaults();
    }

    [Fact]
    public void Numbers_of_a_rule_fit_together()
    {
        void Fits(bool holds, int id, string what) => Check(holds, $"SkillSpellValueConfig.json, card {id}: {what}");

        Fits(Value(500, Radius) == Value(600, Radius), 500, "the preview of Brona's arrival shows the bell's radius");
        Fits(Value(1020, LifeTime) > Value(1020, DeployTime), 1020, "is gone before it explodes");
        // Each strike adds 0.4 to the stun that is needed: five strikes ask for at least 2.
        Fits(Value(1025, StunDuration) >= 0.4f * Value(1025, Count), 1025, "strikes somebody twice");
        Fits(Value(1028, LifeTime) >= Value(1028, Duration) + 1, 1028, "is gone before it stops");
        Fits(Value(1032, DeployTime) >= 2, 1032, "sprouts before it has fallen over");
        Fits(Value(604, Duration) >= 1, 604, "never burns");
        Fits(Value(10002, Count) <= 6, 10002, "six numbers are left for lanterns");
        foreach (var id in new[] { 1018, 1019 })
            Fits(Value(id, SpawnTurnCount) <= 25, id, "snapshots cannot tell so many turns");
        // The remainder of a division by 1 is the fraction: 2.5 leaves 0.5 and fails. A missing
        // value counts as 0 and passes here.
        foreach (var (id, type) in new[] { (500, StunDuration), (1026, FreezeDuration), (1042, LifeTime), (602, CooldownTime), (602, Radius) })
            Fits(Value(id, type) % 1 == 0, id, $"{type} counts in whole numbers");
        NoFaults();
    }

    [Fact]
    public void Every_upgrade_makes_something_grow()
    {
        var values = sheets.Get<SkillSpellValueConfig>().dataArray.ToLookup(row => row.Id, row => row.SKILLVALUETYPE);
        // Starts at the first level of the card's rarity and stops one below the highest, because
        // each turn compares a level with the next. One number that rises is enough. A number that
        // falls, such as a shorter wait, does not count as a gain.
        foreach (var card in Cards.Where(card => card.Isenableingame))
            for (var level = config.RarityToLevel(card.RARITY); level < config.constantSearchValueHelper.Unitmaxlevel; level++)
                Check(Numbers(card, level + 1).Zip(Numbers(card, level)).Any(value => value.First > value.Second), $"{card.Name} gains nothing at level {level + 1}");
        NoFaults();

        // As players see them.
        IEnumerable<double> Numbers(CardConfigData card, int level) =>
        [
            CardConfigValueSearchHelper.GetValueAtLevel(level, (int)card.Hp), CardConfigValueSearchHelper.GetValueAtLevel(level, (int)card.Damage),
            .. values[card.Id].Select(type => Math.Round(config.GetSkillSpellValue(card.Id, type, level), 2)),
        ];
    }

    [Fact]
    public void Summoned_cards_exist_and_nobody_summons_his_own_summoner()
    {
        foreach (var row in sheets.Get<SkillSpellValueConfig>().dataArray.Where(row => row.SKILLVALUETYPE == CardID))
        {
            // Starts with the summoner himself, so a chain from A to B and back to A is noticed
            // when A comes up again.
            var seen = new HashSet<int> { row.Id };
            // Goes from each summoned card to the one that it summons in turn. A card without a
            // CardID value gives 0, which ends the chain.
            for (var child = (int)row.Skillvaluefirstlv; child != 0; child = (int)Value(child, CardID))
            {
                // Fails for an unknown card as well as for one that has a formation of its own.
                Check(Card(child) is { Spawnformation: 0 }, $"SkillSpellValueConfig.json, card {row.Id}: cannot summon {child}");
                if (seen.Add(child))
                    continue;
                Check(false, $"SkillSpellValueConfig.json, card {row.Id}: summons itself through {child}");
                // Without this a circle would be followed forever.
                break;
            }
            // Level 1 is the lowest, so an offset there has nowhere to go and must be 0.
            Check(Value(row.Id, LevelOffset) == 0, $"SkillSpellValueConfig.json, card {row.Id}: summons below level 1");
        }
        NoFaults();
    }

    /// <summary>
    /// A value without a row comes back as 0, so the rules above see a missing number as 0 and not
    /// as an error.
    /// </summary>
    private float Value(int cardId, SkillValueType type) => config.GetSkillSpellValue(cardId, type, 1);
}
