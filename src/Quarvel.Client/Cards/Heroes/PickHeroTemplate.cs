using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

[Template("Prefabs/Popups/PickHero/PickHeroPopup")]
internal static class PickHeroTemplate
{
    private const float High = 1280;

    /// Where their doors are, counted from the left.
    private static readonly float[] Doors = [210, 510];

    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<PickHeroPopup>(out var popup);
        screen.Backdrop("GUI/LobbyBackground/Evening");
        var place = screen.With(SceneObject.Rect("Place"));
        place.RectTransform.Sized(720, High);
        place.Picture("House", "GUI/Kit/WeatherHouse", 360, High - 420, new(700, 640));
        popup.turntable = place.Piece("Turntable", "Turntable", 360, High - 761, 440, 190).Owner.Parent!;
        var heroes = place.Part("Heroes", 360, High / 2, 720, High);
        for (var i = 0; i < Doors.Length; i++)
        {
            var (hero, figure) = (i, StageFigure.Build(heroes, Doors[i], High - 704, PickHeroPopup.Near));
            popup.listHeroPanel.Add(figure);
            // Whoever is tapped comes out, or says again who she is.
            var body = figure.Owner.Part($"Touch{i}", 5, 130, 240, 280);
            body.TouchArea();
            body.Add<Button>().Clicked += () => popup.OnTapHero(hero);
        }

        place.Ribbon(640, "Blue").uiTextMesh!.Says("PICK_HERO_TITLE");
        place.Find("Ribbon")!.RectTransform.AnchoredPosition = new(-8, -26);
        for (var i = 0; i < Doors.Length; i++)
        {
            var hero = i;
            var name = place.Part("Name", i == 0 ? 176 : 544, High - 828, 264, 70);
            var sign = name.Sign($"Hero{i}", Meaning.Neutral, 132, 35, 264, 70);
            sign.Clicked += () => popup.OnSelectHeroButtonClick(hero);
            var row = GameSingleton.Instance.CardManager.GetCardConfigData(i);
            sign.Caption().Set(row?.Title ?? "");
            var plate = name.Part("Chosen", 132, 35, 264, 64);
            plate.Piece("Plate", "NamePlate", 132, 32, 264, 64).BlocksTouches = false;
            plate.Text("Text", 132, 34, 240, 56, Letters.OnSign with { Size = 34 }).Text = row?.Title ?? "";
            popup.heroButton.Add(sign);
            popup.heroButtonHighlight.Add(plate);
        }
        popup.heroStatsPanel = HeroStatsPanel.Build(place, 360, High - 1012);
        popup.pick = place.Part("Pick", 360, High - 1220, 0, 0);
        var pick = popup.pick.Sign("PickButton", Meaning.Main, 0, 0, 600, Ui.LargeSign);
        pick.Clicked += popup.OnConfirmPickHero;
        popup.pickHeroText = pick.Caption();
        popup.flames = place.Part("Flames", 360, High - 1220, 0, 0);
        popup.flames.Spinner(90);
        return screen;
    }
}
