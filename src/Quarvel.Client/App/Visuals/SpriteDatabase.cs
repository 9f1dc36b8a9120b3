/*
 * Tables that lead from a key, such as a rarity, a stat or a resource, to a picture or a colour.
 * Some are written out by hand, while others are built from the values of an enum, with the file
 * name made from the value's name. Building the tables loads nothing, because a row keeps only its
 * path and asks Resources when its sprite is read. Renaming an enum value can therefore change
 * which file is looked for.
 */
namespace Quarvel.Client.App;

/// A picture that is found by a key; it is loaded when it is first shown.
public sealed record SpriteRow<TKey>(TKey type, string path)
{
    /// <summary>
    /// Asks Resources anew at each read and keeps nothing in the row; the result may be null, so
    /// callers must be ready for that.
    /// </summary>
    public Sprite? sprite => Resources.Load<Sprite>(path);
}

public sealed record CardNameColorData(Rarity rarity, Color color);

/// Which picture and which colour stands for what.
public sealed class SpriteDatabase
{
    public List<SpriteRow<NotificationIconType>> ListNotificationSprite = [new(NotificationIconType.Warning, "GUI/Icons/Bell"), new(NotificationIconType.ManaBoost_0, "GUI/Icons/Mana"), new(NotificationIconType.ManaBoost_1, "GUI/Icons/Mana")];

    /// <summary>
    /// Several stats share a picture on purpose of the table: all kinds of damage show Damage, and
    /// Deploy and AttackSpeed both show Clock. The key, not the path, tells rows apart.
    /// </summary>
    public List<SpriteRow<StatType>> ListStatTypeSprite =
    [
        new(StatType.Deploy, "GUI/Icons/Clock"), new(StatType.HP, "GUI/Icons/Heart"), new(StatType.Target, "GUI/Icons/Range"),
        new(StatType.AttackDamageSingle, "GUI/Icons/Damage"), new(StatType.AttackDamageArea, "GUI/Icons/Damage"),
        new(StatType.AttackSpeed, "GUI/Icons/Clock"), new(StatType.AttackRange, "GUI/Icons/Reach"), new(StatType.Movementspeed, "GUI/Icons/Speed"),
        new(StatType.ExpansionRange, "GUI/Icons/Building"), new(StatType.Count, "GUI/Icons/Count"), new(StatType.CastleDamage, "GUI/Icons/Damage"),
        new(StatType.HeroOnCastleDamage, "GUI/Icons/Damage"), new(StatType.Summon, "GUI/Icons/Count"), new(StatType.BuildingDamage, "GUI/Icons/Damage"),
        new(StatType.Level, "GUI/Icons/Star"),
    ];

    /// <summary>
    /// Built from the enum, so a new skill value gets a row by itself, with the picture that
    /// SkillIcon finds in its name.
    /// </summary>
    public List<SpriteRow<SkillValueType>> ListStatSkillSprite = [.. Enum.GetValues<SkillValueType>().Select(type => new SpriteRow<SkillValueType>(type, "GUI/Icons/" + SkillIcon(type)))];
    public List<SpriteRow<Rarity>> ListCardRectangleFrameData = ByRarity("GUI/CardFrames/Rectangle_{0}");
    public List<SpriteRow<Rarity>> ListCardSquareFrameData = ByRarity("GUI/CardFrames/Square_{0}");
    public List<SpriteRow<Rarity>> ListCardFooterFrameData = ByRarity("GUI/CardFrames/Footer_{0}");
    public List<SpriteRow<Rarity>> CardIconSpriteDatas = ByRarity("GUI/CardFrames/Icon_{0}");

    /// <summary>
    /// Written by hand, with one row for each ResourceType; a new value there needs its row here.
    /// </summary>
    public List<SpriteRow<ResourceType>> ResourceSpriteDatas =
    [
        new(ResourceType.Gold, "GUI/Icons/Coin"), new(ResourceType.Gem, "GUI/Icons/Gem"), new(ResourceType.Key, "GUI/Icons/Key"),
        new(ResourceType.EXPIcon, "GUI/Icons/Star"), new(ResourceType.CastleHPIcon, "GUI/Icons/Heart"), new(ResourceType.Announcement, "GUI/Icons/News"),
        new(ResourceType.IconUpgradeable_1, "GUI/Bars/UpgradeMark"), new(ResourceType.IconUpgradeable_2, "GUI/Bars/UpgradeMarkReady"),
        new(ResourceType.Medal, "GUI/Icons/Medal"), new(ResourceType.Gold_Avatar, "GUI/Resource-Square-Avatar/Gold"), new(ResourceType.Gem_Avatar, "GUI/Resource-Square-Avatar/Gem"),
        new(ResourceType.GoldBattleTabProgress, "GUI/Icons/Coin"), new(ResourceType.GemBattleTabProgress, "GUI/Icons/Gem"), new(ResourceType.TrophyBattleTabProgress, "GUI/Icons/Trophy"),
        new(ResourceType.DuplBarNormal, "GUI/Bars/Copies"), new(ResourceType.DuplBarUpgradeable, "GUI/Bars/CopiesReady"),
    ];

    /// <summary>
    /// Only ids below CardPack1 get a row, so the numeric order of ShopPackId decides which have a
    /// picture here. The file bears the id's name.
    /// </summary>
    public List<SpriteRow<ShopPackId>> shopSpriteDatas =
        [.. Enum.GetValues<ShopPackId>().Where(id => id < ShopPackId.CardPack1).Select(id => new SpriteRow<ShopPackId>(id, "GUI/Shop/" + id))];

    public List<SpriteRow<LobbyTabCode>> lobbyBackgroundSprites =
    [
        new(LobbyTabCode.BattleTab, "GUI/LobbyBackground/Battle"), new(LobbyTabCode.CardManagerTab, "GUI/LobbyBackground/Cards"),
        new(LobbyTabCode.Shop, "GUI/LobbyBackground/Shop"), new(LobbyTabCode.Social, "GUI/LobbyBackground/Social"),
    ];

    /// <summary>
    /// Unlike the frames, the colours do not follow the enum: a new rarity needs a row here and in
    /// CardNameBackgroundColorData.
    /// </summary>
    public List<CardNameColorData> CardNameColorData =
    [
        new(Rarity.Common, Color.Hex("#FFF6E2")), new(Rarity.Rare, Color.Hex("#B4F58C")), new(Rarity.Epic, Color.Hex("#EBB8FF")),
        new(Rarity.Legendary, Color.Hex("#FFD65C")), new(Rarity.Hero, Color.Hex("#7FFBEA")),
    ];

    public List<CardNameColorData> CardNameBackgroundColorData =
    [
        new(Rarity.Common, Color.Hex("#4F6C8F")), new(Rarity.Rare, Color.Hex("#A8612A")), new(Rarity.Epic, Color.Hex("#6E3F96")),
        new(Rarity.Legendary, Color.Hex("#A67C16")), new(Rarity.Hero, Color.Hex("#20776C")),
    ];

    /// <summary>
    /// Length is left out, so it gets no frame. For the others the name replaces {0}: Rare turns
    /// GUI/CardFrames/Rectangle_{0} into GUI/CardFrames/Rectangle_Rare, and a file of that name has
    /// to exist for each rarity.
    /// </summary>
    private static List<SpriteRow<Rarity>> ByRarity(string path) =>
        [.. Enum.GetValues<Rarity>().Where(rarity => rarity != Rarity.Length).Select(rarity => new SpriteRow<Rarity>(rarity, string.Format(path, rarity)))];

    /// <summary>
    /// The first match wins, so the order of the cases matters: a name with both Damage and Radius
    /// in it gets Damage, not Reach. Upper and lower case count, so Hp matches but HP does not. A
    /// name without any of these words gets Spell, so there is an answer for every value.
    /// </summary>
    private static string SkillIcon(SkillValueType type) => type.ToString() switch
    {
        var name when name.Contains("Damage") => "Damage",
        var name when name.Contains("Duration") || name.Contains("Time") || name.Contains("Delay") => "Clock",
        var name when name.Contains("Radius") || name.Contains("Range") => "Reach",
        var name when name.Contains("Speed") => "Speed",
        var name when name.Contains("Hp") || name.Contains("Heal") => "Heart",
        var name when name.Contains("Shield") => "Shield",
        var name when name.Contains("Count") || name.Contains("Number") => "Count",
        _ => "Spell",
    };
}
