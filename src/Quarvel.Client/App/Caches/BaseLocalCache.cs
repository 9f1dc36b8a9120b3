namespace Quarvel.Client.App;

public interface ILocalCache
{
    CacheTimeExpired TimeExpired { get; set; }
    void RequestData();
    bool IsExpired();
}

/// Data from the server that are asked for again once they are old.
public abstract class BaseLocalCache : ILocalCache
{
    /// Seconds of the run at the last fetch. Whoever receives the data sets it.
    public float lastTimeGetData;

    public virtual CacheTimeExpired TimeExpired { get; set; }

    public bool IsExpired() => lastTimeGetData + (int)TimeExpired < Time.UnscaledNow;

    public virtual void RequestData() { }
}
