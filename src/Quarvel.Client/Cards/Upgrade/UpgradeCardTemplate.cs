/*
 * Lays out the level-up popup in a place 720 wide and 1280 high and hands UpgradeCardPopup the
 * pieces it moves. Marks and drawers are made without their final places, which come later from
 * the popup's Rest and from UpgradeCardAttributeManager.Arrange. The popup's motion repeats some
 * positions from here, such as the middle at 446 and the marks' left end at 86, so both must
 * change together.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

[Template("Prefabs/Popups/UpgradeCardPopup")]
internal static class UpgradeCardTemplate
{
    private const float Middle = 446, High = 1280, TitleSize = 1.4f;
    private const int Marks = 4, Drawers = 6;

    private static readonly Color Pencil = Color.Hex("#4A2F2C").Faded(0.75f), Fresh = Color.Hex("#0E9E95");

    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<UpgradeCardPopup>(out var popup);
        screen.Backdrop("GUI/Kit/Wallpaper_Night");
        screen.TouchArea();
        screen.Add<Button>().Clicked += popup.OnClickPopupBackground;
        screen.Bench(288);

        var place = screen.With(SceneObject.Rect("Place"));
        place.RectTransform.Sized(720, High);
        place.Picture("Light", "GUI/Kit/Glow", Middle, 680, new(840, 1000)).Color = Color.Hex("#FFD98A").Faded(0.5f);
        place.Picture("Post", "GUI/Kit/DoorPost", 114, High - 360, new(180, 1140));
        // The new mark must come last, as the popup takes it from the end of the list.
        for (var i = 0; i < Marks; i++) popup.marks.Add(Mark(place, i == Marks - 1));

        var flash = place.Picture("Flash", "GUI/Kit/Flash", Middle, 640, new(960, 1300));
        (popup.flash, flash.BlocksTouches) = (flash.Owner, false);
        // The popup fades the flash through this group and expects to find it.
        popup.flash.Add<CanvasGroup>();
        var tile = place.CardTile("Card", Middle, 0, UpgradeCardPopup.After);
        // It stands on the floor and grows upwards.
        tile.RectTransform.Pivot = new(0.5f, -0.1f);
        // The pivot lies a tenth of the card's height below its lower edge. That point rests on
        // the floor and stays there at each scale, and the position is set after the pivot because
        // it refers to it.
        tile.RectTransform.AnchoredPosition = new(Middle, UpgradeCardPopup.Floor);
        popup.card = BaseCardUi.On<BaseCardUi>(tile);
        var face = tile.Owner.Find("Face")!;
        popup.figure = StageFigure.Build(face, 70, 8, 2f);
        // The figure comes directly after the frame among the face's children, so that it isn't
        // hidden behind it.
        popup.figure.Owner.SiblingIndex = face.Find("Frame")!.SiblingIndex + 1;
        for (var i = 0; i < 2; i++) popup.copies.Add(place.Picture("Copy", "GUI/Icons/Cards", Middle, 600, new(130, 130)).Owner);

        popup.book = place.Piece("Book", "Book", 418, 900, 444, 46).Owner.Parent!;
        popup.pencil = place.Icon("Pencil", 196, 700, 130).Owner;
        popup.chest = place.Part("Chest", 360, 162, 700, 312);
        popup.chest.Face("Chest").BlocksTouches = false;
        for (var i = 0; i < Drawers; i++) popup.attributes.Add(UpgradeCardAttributeManager.Build(popup.chest));

        var title = place.Part("Title", 0, High - 80, 0, 0);
        // The enlargement sits on the outer title, because the popup sets the ribbon's own scale
        // back to 1.
        title.Transform.LocalScale = new(TitleSize);
        title.Ribbon(440, "Gold").uiTextMesh!.Says("TITLE_GROWN");
        popup.levelUpText = title.Find("Ribbon")!.Add<CanvasGroup>();
        popup.levelUpText.RectTransform.AnchoredPosition = new(-8, 0);

        var onward = place.Mark("OnwardButton", "Right", 646, High - 106);
        onward.Transform.LocalScale = new(1.8f);
        // The arrow has a click of its own, so it needs the same handler as the background.
        onward.Clicked += popup.OnClickPopupBackground;
        onward.Owner.Add<TweenPlayer>().Make = sign => sign.Transform.ScaleTo(2.1f, 0.5f).Eased(Ease.InOutSine).Looped(backAndForth: true);
        popup.onward = onward.Owner;
        return screen;
    }

    private static (SceneObject, Label) Mark(SceneObject place, bool isNew)
    {
        var line = place.Part("Mark", 86, 0, 116, isNew ? 7 : 5);
        line.RectTransform.Pivot = new(0, 0.5f);
        var stroke = line.Add<Image>();
        (stroke.Color, stroke.BlocksTouches) = (isNew ? Fresh : Pencil, false);
        return (line, line.Text("Level", -28, 3, 54, 50, Letters.OnSign with { Size = isNew ? 44 : 34 }, isNew ? Fresh : Pencil));
    }
}
