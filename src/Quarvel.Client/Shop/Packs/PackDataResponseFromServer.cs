namespace Quarvel.Client.Shop;

/// <summary>A pack that the server opened, with the id of the request it answers.</summary>
public sealed class PackDataResponseFromServer(CardPackContentData packData, string currentTimePackUID)
{
    public CardPackContentData packData { get; } = packData;
    public string currentTimePackUID { get; } = currentTimePackUID;
}
