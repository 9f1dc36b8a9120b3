/*
 * Keeps the player's keys, which also come back with time, so each method that reads or changes
 * the count calls RefillKeys first. Taking and giving only set a mark; TellChangedKeys then sends
 * one message, however many changes there were.
 */
using System.Globalization;

namespace Quarvel.Server;

internal partial class Player
{
    private bool haveKeysChanged;

    /// What the player holds now; refuses when that is less than `count`.
    public void TakeKeys(int count)
    {
        RefillKeys();
        // A negative count would add keys below, so it is refused as well.
        Refusal.If(count < 0 || count > Record.Keys.Count, ErrorCode.InvalidRequest, count + " keys needed, " + Record.Keys.Count + " held");
        Record.Keys.Count -= count;
        haveKeysChanged = true;
    }

    public void GiveKeys(int count)
    {
        RefillKeys();
        // Maxkey is not applied to this sum, only passed to the refill before it.
        Record.Keys.Count += count;
        haveKeysChanged = true;
    }

    public void RefillKeys() =>
        Record.Keys.Refill(Now, Data.Constants.Maxkey, TimeSpan.FromMinutes(Data.Constants.Timetorecover1key));

    public void TellKeys()
    {
        RefillKeys();
        Answer(OperationsCode.ChestSlot, new()
        {
            [ParameterCode.KeyPack] = Record.Keys.Count,
            [ParameterCode.TimeKey] = Record.Keys.LastKey.ToString("d/M/yyyy HH:mm:ss", CultureInfo.InvariantCulture),
            [ParameterCode.Param_1] = Record.Keys.Videos,
            [ParameterCode.Param_2] = Now.Date.AddDays(1).Ticks,
        });
        // Whoever was just told needs no second message from TellChangedKeys.
        haveKeysChanged = false;
    }

    private void TellChangedKeys()
    {
        if (haveKeysChanged)
            TellKeys();
    }
}
