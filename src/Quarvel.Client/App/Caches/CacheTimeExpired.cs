namespace Quarvel.Client.App;

/// <summary>Seconds for which fetched data count as fresh.</summary>
public enum CacheTimeExpired
{
    None = 0,
    Short = 5,
    Medium = 10,
    Long = 15,
    Never = 9999,
}
