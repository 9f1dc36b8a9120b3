/*
 * Checks the real sheets and map files for rules that the simulation relies on: the timing of a
 * battle, limits of the snapshot format, complete level tables and maps on which everybody can
 * walk to the enemy. Rules go through the inherited `Check` and `Each`, and each test calls
 * `NoFaults` after its last one, so a new rule belongs before that call. Maps are looked at twice,
 * first as the raw grid of the file and then as the finished map with its directions.
 */
namespace Quarvel.Simulation.Tests;

public class BattleDataTests : DataRules
{
    private readonly SheetConfigManager config = new();

    [Fact]
    public void Mana_phases_and_the_burn_down_fit_into_a_battle()
    {
        var constants = config.GetConstantsConfigData();
        var phases = constants.Gamephasestarttime;
        const int battleSeconds = BattleConfigs.MAX_GAME_FRAME / BattleConfigs.SERVER_FPS;

        void Rule(bool holds, string name, string what) => Check(holds, $"ConstantConfigV2.json, {name}: {what}");

        // Four entries in rising order: three starts and, as the last, the end of the battle. The
        // rules below use `phases[^2]` as the start of the last phase.
        Rule(phases.Length == 4 && phases.Order().SequenceEqual(phases) && phases[^1] == battleSeconds, "GamePhaseStartTime", $"three phases and their end, which BattleConfigs.MAX_GAME_FRAME puts at {battleSeconds}");
        // A phase that doubles the multiplier has to halve the output, as in 0.5 * 2 = 1.
        Rule(constants.Manaoutput.Zip(constants.Manamultiplier, (output, times) => output * times).All(gain => gain == 1), "ManaOutput", "the mana bar fills one point at a time");
        Rule(constants.Maxmana.All(mana => mana <= 15), "MaxMana", "snapshots have 4 bits for it");
        // Single precision makes these last a frame longer than they say.
        Rule(!constants.Manaoutputdelay.Intersect([0.6f, 1f, 1.2f]).Any(), "ManaOutputDelay", "cannot be kept in frames");
        // 1 / speed is the number of seconds that a full burn-down takes: at 0.05 it is 20, so it
        // must start more than 20 seconds before the end, and not before the last phase.
        Rule(constants.Burndownstarttime > phases[^2] && constants.Burndownstarttime + 1 / constants.Burndownspeed < battleSeconds,
            "BurndownStartTime", "some battle would never end");
        foreach (var speeds in new[] { constants.Movespeedvalues, constants.Movespeedvalueclassicmode })
            Rule(speeds.Length == 5 && speeds[0] == 0, "movespeedValues", "one for each speed level, the first stands still");
        // The start has to be below the highest level, so that each rarity has at least one
        // upgrade.
        Rule(constants.Startlevelbyrarity.Length == 5 && constants.Startlevelbyrarity.All(level => level >= 1 && level < constants.Unitmaxlevel), "StartLevelByRarity", "a level for each rarity, below the highest");
        Rule(constants.KeyRequireToOpenPack.Length == Enum.GetValues<CardPackType>().Length, "KeyRequireToOpenPack", "one for each pack");
        Rule(constants.Defaultmanaquantity <= constants.Maxmana.Min(), "DefaultManaQuantity", "the lamp holds less");
        Rule(constants.KeyRequireToOpenPack.All(keys => keys <= constants.Maxkey), "KeyRequireToOpenPack", "nobody can hold so many keys");
        // Looks at the text of each part instead of parsed numbers, so single values and lists go
        // through the same rule.
        Each(sheets.Get<ConstantConfigV2>(), (row, _, rule) =>
            rule(!ConstantSearchValueHelper.StringList(row.Constantvalue).Any(value => value.StartsWith('-')), "constantvalue", $"{row.CONSTANTNAME} is below 0"));
        // The pattern also fails when there is no such card, so an unknown id is told and not
        // thrown.
        foreach (var cardId in constants.Defaultcardids.Append(constants.Defaultheroid))
            Rule(Card(cardId) is { Isenableingame: true, Unlockatarena: 1 }, "DefaultCardIds", $"nobody starts with {cardId}");
        NoFaults();
    }

    [Fact]
    public void Heroes_castles_and_levels_are_complete()
    {
        foreach (var hero in Cards.Where(card => card.TROOPTYPE == TroopType.Hero))
        {
            Check(config.GetHeroConfig(hero.Id) is { Attackrange: > 0, Deplaybtwattack: > 0, Cooldown: > 0 }, $"HeroConfigs.json: hero {hero.Id} cannot stand on a castle");
            // A hero's skill has the hero's id plus 500: hero 3 needs card 503.
            Check(Card(hero.Id + 500) != null, $"CardConfig.json: hero {hero.Id} has no skill");
        }
        // `i` counts rows from 0, so the third row must say level 3. A gap, a repeat or a wrong
        // order all fail here.
        Each(sheets.Get<CastleLevelConfig>(), (row, i, rule) => rule(row.Level == i + 1 && row.Castlehp > 0, "level", "levels run from 1 without gaps"));
        Check(sheets.Get<CastleLevelConfig>().dataArray.Length <= 15, "CastleLevelConfig.json: snapshots have 4 bits for a level");
        Each(sheets.Get<UpgradeUnitConfig>(), (row, i, rule) => rule(row.Level == i + 1, "level", "levels run from 1 without gaps"));
        Check(sheets.Get<UpgradeUnitConfig>().dataArray.Length >= config.GetConstantsConfigData().Unitmaxlevel, "UpgradeUnitConfig.json: ends before the last level");
        NoFaults();
    }

    /// <summary>
    /// The number is what follows "MapData" in the file name, so MapData12.txt gives 12. Any other
    /// kind of name in that folder makes the parsing throw before a map is tested.
    /// </summary>
    public static TheoryData<int> Maps => [.. Directory.GetFiles(Path.GetDirectoryName(GameFiles.Map(0))!)
        .Select(file => int.Parse(Path.GetFileNameWithoutExtension(file)["MapData".Length..])).Order()];

    [Theory]
    [MemberData(nameof(Maps))]
    public void Maps_are_fair_and_lead_everybody_to_the_enemy(int mapId)
    {
        var raw = RawMap.Load(mapId);
        Assert.True(RawMap.IsValid(raw), $"MapData{mapId}.txt is no map");
        for (var x = 0; x < 19; x++)
            for (var y = 0; y < 29; y++)
                Check(raw![x, y] / 10 == raw[18 - x, 28 - y] / 10, $"MapData{mapId}.txt, column {x + 1}, line {29 - y}: differs for the other team");

        var map = config.GetMapData(mapId);
        Assert.True(map.manaTowerPosList.Count is 0 or 2, $"MapData{mapId}.txt: two springs or none");
        for (var x = 0; x < map.width; x++)
            for (var y = 0; y < map.height; y++)
                Check(ReachesEnemy(map, x, y), $"MapData{mapId}.txt: nobody finds a way from cell {x}, {y}");
        NoFaults();
    }

    /// <summary>
    /// Follows the directions stored in the map, one cell at a time, until the walk is in the enemy
    /// half.
    /// </summary>
    private static bool ReachesEnemy(MapData map, int x, int y)
    {
        const int enemyHalf = 70;
        // Each cell has just one direction, so a walk that takes more steps than there are cells
        // has come back to one of them and goes in circles.
        for (var steps = 0; steps < map.width * map.height; steps++)
        {
            if (y >= enemyHalf)
                return true;
            var direction = map.dirMap[x, y];
            // 0 means that no way leads on. Other values are one higher than their index in
            // `dirs`, so 1 is `dirs[0]`.
            if (direction == 0)
                return false;
            (x, y) = (x + MapData.dirs[direction - 1].x, y + MapData.dirs[direction - 1].y);
            // Must come before the next turn of the loop, which reads `dirMap` at the new cell.
            if (x < 0 || y < 0 || x >= map.width || y >= map.height)
                return false;
        }
        return false;
    }
}
