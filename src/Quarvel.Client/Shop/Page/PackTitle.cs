using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// What packs hold depends on the player's arena.
public sealed class PackTitle : Component
{
    private Image _badge = null!;
    private Label _arena = null!;

    public static PackTitle Make()
    {
        var row = ShopUiManager.Title("SHOP_CARD_PACKS", "Violet");
        var title = row.Add<PackTitle>();
        title._arena = row.Tag("Arena", 576, 38, 256, 46, "GUI/ArenaBadges/badge_arena_1");
        title._badge = title._arena.Owner.Parent!.Find("Icon")!.Get<Image>()!;
        return title;
    }

    public void RefreshUi()
    {
        var arena = Player.Me.Arena;
        _badge.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetArenaSIcon(arena);
        _arena.Text = GameSingleton.Instance.GameConfigManager.GetArenaName(arena);
    }
}
