using System.Text.Json;
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Finds the player's country by the address from which he plays. Where nobody can tell in time, it is the device's.
public static class RegionLookup
{
    private const float Patience = 5;

    public static void Find()
    {
        var isOver = false;
        Timers.AfterRealSeconds(Patience, () => End(null));
        IPhone.Here!.FindCountry(End);

        void End(string? answer)
        {
            if (isOver) return;
            isOver = true;
            var settings = GameSingleton.Instance.ReadWriteDataSetting;
            if (Read(answer) is { } code) settings.SetRegionSetting(code);
            else settings.SetDeviceRegion();
        }
    }

    private static string? Read(string? answer)
    {
        try
        {
            return answer is not null && RecordJson.Read<RegionInfor>(answer) is { } region && RegionInfor.IsCode(region.countryCode) ? region.countryCode.ToLowerInvariant() : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
