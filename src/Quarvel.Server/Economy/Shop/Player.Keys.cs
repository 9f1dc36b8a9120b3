using System.Globalization;

namespace Quarvel.Server;

internal partial class Player
{
    private bool haveKeysChanged;

    /// What the player holds now; refuses when that is less than `count`.
    public void TakeKeys(int count)
    {
        RefillKeys();
        Refusal.If(count < 0 || count > Record.Keys.Count, ErrorCode.InvalidRequest, count + " keys needed, " + Record.Keys.Count + " held");
        Record.Keys.Count -= count;
        haveKeysChanged = true;
    }

    public void GiveKeys(int count)
    {
        RefillKeys();
        Record.Keys.Count += count;
        haveKeysChanged = true;
    }

    public void RefillKeys() =>
        Record.Keys.Refill(Now, Data.Constants.Maxkey, TimeSpan.FromMinutes(Data.Constants.Timetorecover1key));

    /// The next key comes earlier; false when none is on its way, or not today any more.
    public bool HurryKeys()
    {
        var (keys, constants) = (Record.Keys, Data.Constants);
        if (keys.Count >= constants.Maxkey || keys.Hurries.On(Now) >= constants.MaxAdsToReduceKeyCooldown)
            return false;
        keys.Hurries.Add(Now);
        keys.LastKey -= TimeSpan.FromMinutes(constants.Timekeyrecoverreducedbyads);
        RefillKeys();
        haveKeysChanged = true;
        return true;
    }

    public void TellKeys()
    {
        RefillKeys();
        Answer(OperationsCode.ChestSlot, DescribeKeys());
        haveKeysChanged = false;
    }

    public Parameters DescribeKeys() => new()
    {
        [ParameterCode.KeyPack] = Record.Keys.Count,
        [ParameterCode.TimeKey] = Record.Keys.LastKey.ToString("d/M/yyyy HH:mm:ss", CultureInfo.InvariantCulture),
        [ParameterCode.Param_1] = Record.Keys.Hurries.On(Now),
        [ParameterCode.Param_2] = Now.Date.AddDays(1).Ticks,
    };

    private void TellChangedKeys()
    {
        if (haveKeysChanged)
            TellKeys();
    }
}
