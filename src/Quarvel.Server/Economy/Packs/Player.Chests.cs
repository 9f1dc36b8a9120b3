namespace Quarvel.Server;

internal partial class Player
{
    public Chest GetChest(int slot) =>
        Record.Chests.Find(chest => chest.Slot == slot) ?? throw new Refusal(ErrorCode.OpenSlot, "Slot " + slot + " is empty");

    public SlotData Describe(Chest chest)
    {
        var time = Data.Packs.GetData(chest.Pack)?.Timetoopeninsec ?? 0;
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
