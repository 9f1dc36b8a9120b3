/*
 * Shows one arena with its picture, badge, name and trophies, and below them two rows of the cards
 * unlocked there. Build makes the fixed parts once; Init may then be called again and again, as it
 * first clears away what the last arena left.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// An arena by itself: the place, its name, and who moves in there, heroes above.
public sealed class ArenaTab : Component
{
    private const float Wide = 600, CardWidth = 156, Largest = 0.6f;

    private readonly List<CardTile> _cards = [];
    private SceneObject? _sight;
    private SceneObject _place = null!;
    private Image _badge = null!;
    private Label _name = null!;

    public void Init(int arenaID, int checkPointTrophy)
    {
        var game = GameSingleton.Instance;
        Pool.Recycle(_sight);
        _sight = Pool.Spawn(game.VisualDatabaseManager.GetArenaSkeletalAsset(arenaID), _place);
        _badge.Sprite = game.VisualDatabaseManager.GetArenaSIcon(arenaID);
        _name.Text = $"{game.GameConfigManager.GetArenaName(arenaID)}  {checkPointTrophy:N0}";
        // Tiles are destroyed, not pooled, and the list is emptied so that the next Init doesn't
        // destroy them twice.
        foreach (var card in _cards) card.Owner.Destroy();
        _cards.Clear();
        var cards = game.GameConfigManager.cardConfigValueSearchHelper.GetListCardCanUnlockAtArena(arenaID).OrderBy(card => card.RARITY).ToList();
        // Both rows keep the order by rarity from above. Mana springs and castles are left out of
        // either.
        Hang([.. cards.Where(card => card.TROOPTYPE == TroopType.Hero)], 190);
        Hang([.. cards.Where(card => card.TROOPTYPE is not (TroopType.Hero or TroopType.ManaSpring or TroopType.Castle))], 64);
    }

    private void Hang(List<CardConfigData> cards, float y)
    {
        // Up to six cards stay at 0.6; more are shrunk to fit the width: ten get 600 / 156 / 10,
        // about 0.385.
        var size = Math.Min(Largest, Wide / CardWidth / Math.Max(cards.Count, 1));
        foreach (var (i, card) in cards.Index())
        {
            // Tiles stand by their middles: at 0.6 the first is at 46.8 and the next at 140.4.
            var tile = Owner.CardTile("Card", (i + 0.5f) * CardWidth * size, y, size);
            tile.Show(card.Id);
            _cards.Add(tile);
        }
    }

    public static ArenaTab Build(SceneObject parent, float x, float y)
    {
        var tab = parent.Part("ArenaTab", x, y, Wide, 700).Add<ArenaTab>();
        tab._place = tab.Owner.Part("Place", 300, 500, 0, 0);
        tab._place.Transform.LocalScale = new(0.6f);
        tab._badge = tab.Owner.Picture("Badge", "GUI/ArenaBadges/badge_arena_1", 60, 300, new(90, 90));
        tab._name = tab.Owner.Text("Name", 340, 300, 440, 50, Letters.OverPictures with { Size = 34 });
        return tab;
    }
}
