/*
 * Holds the player's shop offers in memory and in a save file, and answers which of them still
 * run. Init fills the list from the file, or leaves it empty when nothing was saved. After that
 * the server's news is merged into the same list, saved, and announced with RefreshOfferUi, so
 * that listeners read the new state.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

public sealed class UserOfferLocalData
{
    public bool IsPopupShown { get; set; }
    public long Today { get; set; }
    public List<OfferData> dataList { get; set; } = [];

    public OfferData? GetOfferData(int offerId) => dataList.Find(offer => offer.offerId == offerId);
}

public sealed class UserOfferManager : IManager
{
    private const string _localDataPath = "offer.data";

    private UserOfferLocalData _localData = new();

    public void Init() => _localData = SaveFiles.Load<UserOfferLocalData>(_localDataPath) ?? new();
    public void PosInit() { }
    public void OnDisable() { }

    /// <summary>Some offer runs that was not taken yet.</summary>
    public bool IsAnyOfferLeft()
    {
        var now = DateTime.UtcNow.Ticks;
        // Times are UTC ticks. The first tick of showOfferTime counts as running, that of
        // endOfferTime no longer does.
        return _localData.dataList.Exists(offer => offer.buyCount == 0 && offer.showOfferTime <= now && now < offer.endOfferTime);
    }

    public OfferData? GetOfferData(int offerId) => _localData.GetOfferData(offerId);

    /// Nothing at all takes all offers back.
    public void UpdateOfferDataFromServer(OfferData[]? datas)
    {
        if (datas is null) _localData.dataList.Clear();
        foreach (var news in datas ?? [])
        {
            // A known offer keeps its object and its showOfferTime, and takes over just the count
            // and the end. Offers absent from the array stay, so an empty array removes nothing.
            if (GetOfferData(news.offerId) is { } known) (known.buyCount, known.endOfferTime) = (news.buyCount, news.endOfferTime);
            else _localData.dataList.Add(news);
        }
        SaveFiles.Save(_localDataPath, _localData);
        MessageBus.Publish(new RefreshOfferUi());
    }

    public bool IsOfferPopupShown() => _localData.IsPopupShown;
}
