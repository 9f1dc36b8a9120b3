namespace Quarvel.Client.Platform;

/// <summary>Builds the services that need the platform's own kit.</summary>
public interface IServiceConstructor
{
    void Init(PlatformServicesProvider provider);
}

/// <summary>Without a kit they can be built at once.</summary>
public sealed class DummyPlatformServiceConstructor : IServiceConstructor
{
    public DummyPlatformServiceConstructor(PlatformServicesProvider provider) => Init(provider);

    public void Init(PlatformServicesProvider provider) => provider.InitPlatformSdkServices();
}
