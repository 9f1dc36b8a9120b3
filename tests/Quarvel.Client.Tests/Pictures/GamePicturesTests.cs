using Quarvel.Art.Interface;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests.Pictures;

public class GamePicturesTests
{
    [Fact]
    public void EverythingThatTheDatabaseNamesIsPainted()
    {
        var sprites = new SpriteDatabase();
        string[] paths =
        [
            .. Paths(sprites.ListNotificationSprite), .. Paths(sprites.ListStatTypeSprite), .. Paths(sprites.ListStatSkillSprite), .. Paths(sprites.ListCardRectangleFrameData), .. Paths(sprites.ListCardSquareFrameData),
            .. Paths(sprites.ListCardFooterFrameData), .. Paths(sprites.CardIconSpriteDatas), .. Paths(sprites.ResourceSpriteDatas), .. Paths(sprites.shopSpriteDatas), .. Paths(sprites.lobbyBackgroundSprites),
            .. Enum.GetNames<CardPackType>().Select(type => $"GUI/PackReward/{type}"), .. Enum.GetNames<AttackType>().Select(type => $"GUI/AttackTypeIcon/{type}"),
        ];
        Assert.Empty(paths.Distinct().AsParallel().Where(path => Prints.Draw(path, 0.2f) is null));
    }

    private static IEnumerable<string> Paths<TKey>(List<SpriteRow<TKey>> rows) => rows.Select(row => row.path);
}
