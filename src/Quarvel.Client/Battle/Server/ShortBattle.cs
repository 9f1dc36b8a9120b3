using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Developers see all phases of a practice in half a minute.
internal static class ShortBattle
{
    public static GameSheets Shorten(GameSheets sheets)
    {
        if (!TestConfig.Instance.BurningSimulate) return sheets;
        var phases = GameTime.GetPhaseTimeline();
        var constants = Cloner.DeepClone(sheets.Get<ConstantConfigV2>().dataArray)!;
        Set(ConstantName.GamePhaseStartTime, $"0,{phases[0]},{phases[1]},{phases[3]}");
        Set(ConstantName.BurndownStartTime, $"{phases[2]}");
        // The halls have burned down when the time is over.
        Set(ConstantName.BurndownSpeed, (1f / (phases[3] - phases[2])).ToString(CultureInfo.InvariantCulture));
        var shorter = new GameSheets(sheets);
        shorter.Replace(new ConstantConfigV2 { dataArray = constants });
        return shorter;

        void Set(ConstantName name, string value) => Array.Find(constants, row => row.CONSTANTNAME == name)!.Constantvalue = value;
    }
}
