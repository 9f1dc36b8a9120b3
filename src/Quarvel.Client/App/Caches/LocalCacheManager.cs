namespace Quarvel.Client.App;

/// Holds one cache of each kind.
public sealed class LocalCacheManager : IManager
{
    private readonly Dictionary<Type, ILocalCache> _localCaches = [];

    public void Init() => _localCaches.Clear();
    public void PosInit() { }
    public void OnDisable() => _localCaches.Clear();

    public void AddOrReplaceCacheData(ILocalCache cache) => _localCaches[cache.GetType()] = cache;

    /// Old data are handed out too; new ones are on their way then.
    public ILocalCache? GetCacheData(Type type, bool forceRequest)
    {
        var cache = _localCaches.GetValueOrDefault(type);
        if (cache is not null && (forceRequest || cache.IsExpired())) cache.RequestData();
        return cache;
    }
}
