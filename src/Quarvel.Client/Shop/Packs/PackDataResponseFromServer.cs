namespace Quarvel.Client.Shop;

/// A pack that the server opened, with the id of the request it answers.
public sealed class PackDataResponseFromServer(CardPackContentData packData, string currentTimePackUID)
{
    public CardPackContentData packData { get; } = packData;
    public string currentTimePackUID { get; } = currentTimePackUID;
}
