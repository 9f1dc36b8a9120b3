using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

[Template("Prefabs/ChangeCard")]
internal static class ChangeCardTemplate
{
    private const float High = 1280;

    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<ChangeCardPopup>(out var popup);
        screen.TouchArea();
        popup.group = screen.Add<CanvasGroup>();
        screen.Bench(150);

        var place = screen.With(SceneObject.Rect("Place"));
        place.RectTransform.Sized(720, High);
        popup.home = place.Picture("Hearthrug", "GUI/Kit/Hearthrug", 530, High - 1090).Owner;
        popup.mat = place.Part("Mat", 202, High - 1079, 276, 350);
        popup.mat.Face("Mat").BlocksTouches = false;
        // Where the new card lay its shadow waits for whoever comes back.
        popup.shape = popup.mat.CardTile("Shape", 138, 175, 1.35f);
        var tray = place.Part("Tray", 360, High - 497, 708, 650);
        tray.Picture("Wood", "GUI/Kit/EditTray", 354, 325, new(708, 650));
        popup.helperText = tray.Ribbon(600, "Blue");
        popup.helperText.Owner.Parent!.RectTransform.AnchoredPosition = new(-14, 76);
        var way = tray.CloseSign();
        way.RectTransform.AnchoredPosition = new(-38, 40);
        way.Clicked += popup.DoClose;

        for (var i = 0; i < CardManager.TroopPerDeck; i++)
        {
            var slot = MakeSlot(place, CardSlotType.DeckSlot, i, 140.5f + i % 3 * 219, High - 347 - i / 3 * 299, 213, 294);
            slot.bed = slot.Owner.CardBed("Bed", 106.5f, 147, 213, 294);
            popup.deckSlots.Add(slot);
        }
        popup.baseSlot = MakeSlot(place, CardSlotType.BaseSlot, 0, 202, High - 1079, 276, 350);
        // Cards lie over all places, whichever they came from.
        foreach (var slot in popup.deckSlots.Append(popup.baseSlot)) MakeCard(place, slot);

        var done = place.Sign("DoneButton", Meaning.Main, 360, High - 1080, 360, Ui.LargeSign, "TITLE_DONE");
        done.Clicked += popup.DoClose;
        popup.resumeButtonObj = done.Owner;
        return screen;
    }

    private static DropableSlot MakeSlot(SceneObject place, CardSlotType type, int index, float x, float y, float width, float height)
    {
        var slot = place.Part($"{type}{index}", x, y, width, height).Add<DropableSlot>();
        (slot.cardSlotType, slot.slotIndex) = (type, index);
        return slot;
    }

    private static void MakeCard(SceneObject place, DropableSlot slot)
    {
        var at = slot.RectTransform.AnchoredPosition;
        var isNew = slot.cardSlotType == CardSlotType.BaseSlot;
        var tile = place.CardTile(isNew ? "NewCard" : $"DeckCard{slot.slotIndex}", at.X, at.Y, isNew ? 1.35f : 1.3f);
        var card = slot.card = BaseCardUi.On<DragableCard>(tile);
        card.Slot = slot;
        tile.Press().Clicked += card.SelectCard;
    }
}
