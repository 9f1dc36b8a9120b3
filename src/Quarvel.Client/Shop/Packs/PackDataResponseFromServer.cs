namespace Quarvel.Client.Shop;

/// A pack that the server opened, with the id of the request it answers. isCounted: its cards came with the login already.
public sealed class PackDataResponseFromServer(CardPackContentData packData, string currentTimePackUID, bool isCounted = false)
{
    public CardPackContentData packData { get; } = packData;
    public string currentTimePackUID { get; } = currentTimePackUID;
    public bool isCounted { get; } = isCounted;
}
