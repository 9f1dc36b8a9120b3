/*
 * Keeps won packs in numbered slots of the player's record, where they wait out a countdown. A
 * chest whose `Ready` is null has not been started; otherwise `Ready` is the moment when the wait
 * ends. Describe works out the state from that and the clock at each call, and TellChest sends the
 * result.
 */
namespace Quarvel.Server;

internal partial class Player
{
    private const int ChestSlots = 4;

    /// Into the first empty slot; false when there is none.
    public bool AddChest(CardPackType pack, int arena)
    {
        if (Record.Chests.Count >= ChestSlots)
            return false;
        // Slots count from 0 and may have gaps: with 0 and 2 taken, the new chest gets 1.
        var chest = new Chest { Slot = Enumerable.Range(0, ChestSlots).First(slot => !Record.Chests.Exists(chest => chest.Slot == slot)), Arena = arena, Pack = pack };
        Record.Chests.Add(chest);
        TellChest(chest);
        return true;
    }

    public Chest GetChest(int slot) =>
        Record.Chests.Find(chest => chest.Slot == slot) ?? throw new Refusal(ErrorCode.OpenSlot, "Slot " + slot + " is empty");

    public SlotData Describe(Chest chest)
    {
        var time = Data.Packs.GetData(chest.Pack)?.Timetoopeninsec ?? 0;
        // Rounded up, so 0.2 s left is told as 1 and still counts down; a moment that has passed
        // gives 0.
        var left = chest.Ready is { } ready ? Math.Max((int)Math.Ceiling((ready - Now).TotalSeconds), 0) : time;
        return new()
        {
            Slot = chest.Slot,
            IdArena = chest.Arena,
            PackId = (int)chest.Pack,
            State = chest.Ready is null ? StateChest.Waiting : left > 0 ? StateChest.CountDown : StateChest.Ready,
            SecondsTimeRemaining = left,
            TimeToOpenInSec = time,
        };
    }

    public void TellChest(Chest chest, OperationsCode operation = OperationsCode.OpenSlot) =>
        Answer(operation, new() { [ParameterCode.SlotData] = RecordJson.Write(Describe(chest)) });
}
