/*
 * Opens the game's store page through MarketingConfig, which does nothing without a store address.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

public interface IAppStore
{
    void OpenAppStore();
}

public sealed class DummyAppStore : IAppStore
{
    public void OpenAppStore()
    {
        LogMessage.Log("[Dummy AppStore] Open AppStore!");
        MarketingConfig.OpenGameStore();
    }
}
