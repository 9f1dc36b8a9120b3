/*
 * Holds a pooled slot for each troop of the battle, found by the troop's id; Init replaces the
 * whole set. Room in a slot is judged by its children alone, so a sound must hang below its slot
 * while it plays and leave it afterwards.
 */
namespace Quarvel.Client.DevTools;

/// What plays a troop's sounds hangs below it.
public sealed class TroopSFXSlot : Component
{
    public int troopID;

    public static SceneObject Make()
    {
        var slot = new SceneObject("TroopSFXSlot");
        slot.Add<TroopSFXSlot>();
        return slot;
    }
}

/// One slot for each troop of a battle.
public sealed class TroopSFXGroup : Component
{
    private readonly Dictionary<int, TroopSFXSlot> troopSFXSlots = [];

    public IEnumerable<int> Troops => troopSFXSlots.Keys;

    public void Init(IEnumerable<int> troops)
    {
        foreach (var slot in troopSFXSlots.Values) Pool.Recycle(slot.Owner);
        troopSFXSlots.Clear();
        foreach (var troop in troops)
        {
            var slot = Pool.Spawn(TroopSFXSlot.Make, Owner)!.Get<TroopSFXSlot>()!;
            (slot.Owner.Name, slot.troopID) = ($"TroopSFXSlot_{troop}", troop);
            // Ids should come without repeats: a second slot for one troop would not be kept here,
            // so the next Init could not recycle it.
            troopSFXSlots.TryAdd(troop, slot);
        }
    }

    public TroopSFXSlot? GetTroopSfxSlot(int troopID) => troopSFXSlots.GetValueOrDefault(troopID);
    public static bool IsAvailableSlot(TroopSFXSlot? slot, int max) => slot is not null && slot.Owner.Children.Count < max;
}
