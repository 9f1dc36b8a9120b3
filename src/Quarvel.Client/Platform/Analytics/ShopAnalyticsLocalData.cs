namespace Quarvel.Client.Platform;

/// How the player came to the shop, and whether the next battle is the first after a purchase.
public sealed class ShopAnalyticsLocalData
{
    private const string FirstMatch = "first_match_after_purchased";

    public static ShopAnalyticsLocalData Now => Engine.Run.Get<ShopAnalyticsLocalData>();

    private readonly Dictionary<string, int> views = [];
    private string sources = "";

    public bool GetFirstMatchAfterPurchased() => Preferences.GetInt(FirstMatch) == 1;
    public void SetFirstMatchAfterPurchased(int value) => Preferences.SetInt(FirstMatch, value);
    public int GetViews(string item) => views.GetValueOrDefault(item);
    public void CountView(string item) => views[item] = GetViews(item) + 1;
    public string GetSources() => sources;
    public void SetSources(string value) => sources = value;
}
