namespace Quarvel.Client.App;

public interface ILocalCache
{
    CacheTimeExpired TimeExpired { get; set; }
    void RequestData();
    bool IsExpired();
}

/// <summary>Data from the server that are asked for again once they are old.</summary>
public abstract class BaseLocalCache : ILocalCache
{
    /// <summary>Seconds of the run at the last fetch. Whoever receives the data sets it.</summary>
    public float lastTimeGetData;

    public virtual CacheTimeExpired TimeExpired { get; set; }

    public bool IsExpired() => lastTimeGetData + (int)TimeExpired < Time.UnscaledNow;

    public virtual void RequestData() { }
}
