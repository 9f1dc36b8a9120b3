/*
 * Builds the object tree for the group of pack trays: a root with a ChestGroupController, and one
 * tray from BuildTray for each place in its chestSlots array. The trays start at the same spot;
 * the controller's Init moves those that hold a pack and switches the others off.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

[Template("Prefabs/Popups/BattleTab/ChestGroup")]
internal static class ChestGroupTemplate
{
    private const float Wide = 88, Tall = 120, Floor = 34;

    private static SceneObject Build()
    {
        var place = SceneObject.Rect("ChestGroup");
        // Below the balloon.
        place.RectTransform.At(0.5f, 1, 270, -580);
        var group = place.Add<ChestGroupController>();
        // The lower ones hang behind the times of the upper ones.
        for (var i = group.chestSlots.Length - 1; i >= 0; i--) group.chestSlots[i] = BuildTray(place);
        return place;
    }

    private static ChestSlot BuildTray(SceneObject group)
    {
        var place = group.Part("Slot", 0, 0, Wide, Tall);
        foreach (var x in new[] { 12, Wide - 12 }) place.Part("String", x, Floor + 55, 3, 110).Add<Image>().Color = Color.Hex("#6B4A35");
        place.Piece("Tray", "Tray", Wide / 2, Floor, Wide, 30).BlocksTouches = false;
        place.TouchArea();
        place.Add<Button>();
        place.Add<GameButtonFXPunch>();
        place.Add<GameButtonSound>();
        place.Add<SlotDataTimeCounter>();
        var slot = place.Add<ChestSlot>();
        // ChestSlot uses these three pieces without a null check, so they must be set before its
        // first Init.
        slot.packVisual = place.Pack("Pack", Wide / 2, Floor + 6, 80);
        slot.padlock = place.Icon("Padlock", Wide - 18, Floor + 18, 34).Owner;
        slot.time = place.Tag("Time", Wide / 2, 13, Wide - 4, 28);
        return slot;
    }
}
