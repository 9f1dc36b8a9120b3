using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Builds the services when the phone has all that they need.
public sealed class PlatformSdkConstructor : IServiceConstructor
{
    private const float Pause = 15;

    public PlatformSdkConstructor(PlatformServicesProvider provider) => Init(provider);

    public void Init(PlatformServicesProvider provider) => IPhone.Here!.Check(status =>
    {
        if (status == PhoneStatus.Available)
        {
            provider.InitPlatformSdkServices();
            return;
        }
        LogMessage.LogError("Could not resolve all platform services dependencies: " + status);
        // The player may have mended it meanwhile.
        Timers.AfterRealSeconds(Pause, () => Init(provider));
    });
}
