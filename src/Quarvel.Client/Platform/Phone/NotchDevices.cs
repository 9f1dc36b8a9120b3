using System.Text.Json;
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

public sealed record NotchDevice(string name, string deviceModel);

/// Phones whose screen has a notch, as data/notch-devices.json lists them. On one of them the game makes room for it from the first start on.
public static class NotchDevices
{
    private static readonly PerRun<NotchDevice[]> Read = new(() => JsonSerializer.Deserialize<NotchDevice[]>(File.ReadAllText(Path.Combine(GameFiles.Root, "notch-devices.json")))!);

    public static void MakeRoom(string deviceModel)
    {
        var settings = GameSingleton.Instance.ReadWriteDataSetting;
        if (settings.GetNotchSettingInt() == 0 && Array.Exists(Read.Value, device => device.deviceModel == deviceModel)) settings.SetNotchSetting(true);
    }
}
