namespace Quarvel.Client.Platform;

/// Builds the services that need the platform's own kit.
public interface IServiceConstructor
{
    void Init(PlatformServicesProvider provider);
}

/// Without a kit they can be built at once.
public sealed class DummyPlatformServiceConstructor : IServiceConstructor
{
    public DummyPlatformServiceConstructor(PlatformServicesProvider provider) => Init(provider);

    public void Init(PlatformServicesProvider provider) => provider.InitPlatformSdkServices();
}
