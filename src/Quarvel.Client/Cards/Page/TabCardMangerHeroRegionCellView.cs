/*
 * Builds and drives the row of the card page that shows the current deck's hero on a wooden lid.
 * Build lays out the lid and hands its labels, level plate, copies bar and skill picture to a
 * HeroCardUi, which fills them. The base class calls Refresh when the row is enabled and at each
 * RefreshDeckEvent, while Enter replays the opening.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// The lid of the tool case: who leads the deck, and what she can do.
public sealed class TabCardMangerHeroRegionCellView : TabCardMangerBaseCellView
{
    public const float Height = 315;

    private const float OpenSeconds = 0.22f;

    private SceneObject _lid = null!;
    private HeroCardUi _heroCardUi = null!;

    public override void Refresh() => _heroCardUi.Show(Cards.CurrentDeck.HeroId);

    /// The lid goes up.
    public override void Enter()
    {
        // A swing still running is ended first, so that two of them don't pull at the same scale
        // when the page is entered again quickly.
        Tweens.Kill(_lid);
        _lid.Transform.LocalScale = new(1, 0, 1);
        _lid.Transform.ScaleTo(Vector3.One, OpenSeconds).Eased(Ease.OutBack).For(_lid);
    }

    internal static SceneObject Build()
    {
        var cell = Make<TabCardMangerHeroRegionCellView>(Height, out var row);
        // It is hinged where the tray begins.
        var lid = cell._lid = row.Part("Lid", 360, -36, 704, 334);
        // With the pivot on the lower edge, that edge stays still while Enter scales the height
        // from 0 to 1.
        lid.RectTransform.Pivot = new(0.5f, 0);
        lid.Picture("Wood", "GUI/Kit/CaseLid", 352, 167, new(704, 334));
        var face = lid.Part("Hero", 352, 167, 704, 334);
        face.TouchArea();
        var hero = cell._heroCardUi = face.Add<HeroCardUi>();
        face.Add<Button>().Clicked += hero.ShowCardInfo;
        var cost = face.Icon("Mana", 358, 272, 74);
        hero.cost = cost.Owner.Text("Cost", 37, 33, 52, 50, Letters.OverPictures with { Size = 35, Wraps = false }, Color.White);
        hero.title = face.Text("Name", 542, 272, 276, 60, Letters.OnSign with { Size = 44, Align = TextAlign.Left }, Color.Hex("#5A3B22"));
        hero.level = face.LevelPlate("Level", 368, 208, 1.25f);
        hero.copies = face.Copies("Copies", 554, 208, 252, 34);
        var pocket = face.Part("Skill", 385, 111, 118, 118);
        pocket.Face("Pocket").BlocksTouches = false;
        hero.skill = pocket.Picture("Picture", "", 59, 63, new(98, 98));
        pocket.Face("Flap").BlocksTouches = false;
        var heroes = face.Sign("HeroesButton", Meaning.Neutral, 576, 110, 208, 84, "TITLE_HEROES");
        heroes.Clicked += () => MessageBus.Publish(new SelectHeroInHeroRegion());
        return cell.Owner;
    }
}
