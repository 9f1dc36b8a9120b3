using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

[Template("Prefabs/Popups/BattleTab/ChestGroup")]
internal static class ChestGroupTemplate
{
    private const float Step = 158, Wide = 148, Tall = 150;

    private static SceneObject Build()
    {
        var place = SceneObject.Rect("ChestGroup");
        place.RectTransform.At(0.5f, 0, 0, 428).Sized(4 * Step, Tall);
        // At the hero's feet.
        place.Transform.LocalScale = new(0.8f);
        var group = place.Add<ChestGroupController>();
        group.bench = place.Part("Bench", 2 * Step, Tall / 2, 4 * Step, Tall);
        for (var i = 0; i < group.chestSlots.Length; i++) group.chestSlots[i] = BuildSlot(group.bench, Step * (i + 0.5f));
        return place;
    }

    private static ChestSlot BuildSlot(SceneObject bench, float x)
    {
        var place = bench.Part("Slot", x, Tall / 2, Wide, Tall);
        place.Face("Row");
        place.Add<Button>();
        place.Add<GameButtonFXPunch>();
        place.Add<GameButtonSound>();
        place.Add<SlotDataTimeCounter>();
        var slot = place.Add<ChestSlot>();
        slot.packVisual = place.Pack("Pack", Wide / 2, 48, 84);
        slot.word = place.Text("Word", Wide / 2, 24, Wide - 16, 32, Letters.OnPaper with { Size = 21, SmallestSize = 12, Wraps = false }, Letters.Ink);
        slot.time = place.Tag("Time", Wide / 2, Tall - 6, Wide - 8, 40, "Clock");
        slot.clock = slot.time.Owner.Parent!;
        return slot;
    }
}
