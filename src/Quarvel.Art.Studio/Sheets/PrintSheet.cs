using Quarvel.Art.Interface;
using SkiaSharp;

namespace Quarvel.Art.Sheets;

/// Packs, emotes and the pictures that the game asks for by path.
public static class PrintSheet
{
    private static readonly string[] Paths =
    [
        .. Numbered("GUI/Troop-Rectangle-Avatar/card_", 0, 1007, 1004, 1025, 502), .. Numbered("GUI/Troop-Square-Avatar/card_", 5, 1014, 1034, 2002), .. Numbered("GUI/TutorialRoadBar/hero", 0, 1, 2, 3, 4, 5),
        "GUI/Resource-Square-Avatar/Gold", "GUI/Resource-Square-Avatar/EXPIcon", "GUI/AttackTypeIcon/Melee", "GUI/AttackTypeIcon/Ranged", "GUI/AttackTypeIcon/Building", "GUI/AttackTypeIcon/Spell", "GUI/key_buy",
            "GUI/Shop/shop_gold_3", "GUI/Shop/cardFrame_shop",
        .. Numbered("GUI/ArenaBadges/badge_arena_", 1, 5, 10), "GUI/RomanizeNumbers/7", "GUI/RomanizeNumbersWhite/10", "GUI/CountryFlags/fr", "GUI/CountryFlags/vn", "GUI/CountryFlags/us",
            "GUI/Quest/quest_reward_card_Epic", "GUI/Quest/quest_reward_card_Common", .. Numbered("GUI/Social/rank", 1, 2, 3),
        "GUI/CasualMode/Vertical_LongCastle", "GUI/CasualMode/Vertical_FogOfWar", "GUI/GamePlay/hp_bar_vl_blue", "GUI/GamePlay/hp_bar_red", "GUI/GamePlay/castle hp yellow", "GUI/GamePlay/level_blue",
            "GUI/GamePlay/shield-icon", "GUI/GamePlay/redFlag", "GUI/CardFrames/Rectangle_Epic", "GUI/CardFrames/Square_Legendary", "GUI/CardFrames/Footer_Rare", "GUI/Bars/CopiesReady", "GUI/Bars/UpgradeMark",
            "GUI/Shop/GoldPack1", "GUI/Shop/GoldPack2", "GUI/Shop/GoldPack3", "GUI/Shop/GemPack2", "GUI/Shop/GemPack4", "GUI/Shop/GemPack6", "GUI/Shop/CardPack3", "GUI/Icons/News", "GUI/RoadmapVer2/arena4/ground",
            "GUI/RoadmapVer2/arena4/0", "GUI/RoadmapVer2/arena2/2", "Troops/Castle/LongCastle/CastleVisual_Enemy_Normal", "Troops/Castle/LongCastle/CastleVisual_Ally_Destroyed",
            "Troops/Castle/Classic/CastleVisual_Ally_Normal", "Troops/Castle/Classic/CastleShadow",
    ];

    /// `asked`: Paths to look at; without any, a bit of everything.
    public static void Save(string path, params string[] asked)
    {
        using var sheet = new Sheet(1500, 2100, new SKColor(0xFF4A7480));
        for (var i = 0; i < Icons.Packs.Count && asked.Length == 0; i++)
            for (var k = 0; k < 2; k++) sheet.Canvas.Icon(Icons.Packs[i].Recipe(k * 110), 50 + i * 100, 56 + k * 104, 92);
        for (var i = 0; i < Icons.Emotes.Count && asked.Length == 0; i++) sheet.Canvas.Icon(Icons.Emotes[i].Recipe(), 60 + i * 110, 270, 92);
        var (x, y, row) = (10f, asked.Length == 0 ? 340f : 10, 0f);
        foreach (var print in asked.Length == 0 ? Paths : asked)
        {
            if (Prints.Draw(print, 1) is not { } picture) throw new InvalidOperationException(print);
            if (x + picture.Width > 1490) (x, y, row) = (10, y + row + 10, 0);
            sheet.Put(picture with { AnchorX = 0, AnchorY = 0 }, x, y);
            (x, row) = (x + picture.Width + 12, MathF.Max(row, picture.Height));
        }
        sheet.Save(path);
    }

    private static IEnumerable<string> Numbered(string path, params int[] numbers) => numbers.Select(number => $"{path}{number}");
}
