/*
 * Fills labels and pictures laid out elsewhere with the hero's card data, in place of the tile
 * that BaseCardUi would refresh.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// The hero of a deck, without a card around her.
public sealed class HeroCardUi : BaseCardUi
{
    private const int FirstSkill = 5;

    public Label cost = null!, title = null!;
    public LevelPlate level = null!;
    public CopiesBar copies = null!;
    public Image skill = null!;

    public override void RefreshUi()
    {
        // An id without a config row leaves the last hero on show.
        if (Cards.GetCardConfigData(CardId) is not { } row) return;
        var hero = Cards.GetHolding(CardId);
        (cost.Text, title.Text) = ($"{row.Manacost}", row.Title);
        // A holding at level 0 is shown as level 1.
        level.Show(Math.Max(1, hero.Level), true);
        copies.Show(hero);
        skill.Show(GameSingleton.Instance.VisualDatabaseManager.GetCardSquareAvatar(CardManager.GetSkill(CardId, FirstSkill)));
    }
}
