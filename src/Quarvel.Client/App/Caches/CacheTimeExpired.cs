namespace Quarvel.Client.App;

/// Seconds for which fetched data count as fresh.
public enum CacheTimeExpired
{
    None = 0,
    Short = 5,
    Medium = 10,
    Long = 15,
    Never = 9999,
}
