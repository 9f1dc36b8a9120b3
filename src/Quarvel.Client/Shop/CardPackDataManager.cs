using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// The player's keys, and when the server gave the last one.
public sealed class CardPackSlotCacheData
{
    public int currentKey { get; set; }
    public long lastTimeGetKey { get; set; }
}

/// The number of keys has changed.
public sealed class CardPackSlotDataChangedEvent;

public sealed class CardPackDataManager : IManager
{
    private const string FileName = "cps.dat";

    private readonly Bag _subscriptions = new();
    private CardPackSlotCacheData _cacheData = new();

    private static ConstantSearchValueHelper Constants => GameSingleton.Instance.GameConfigManager.ConstantsConfig;

    public void Init()
    {
        if (SaveFiles.Load<CardPackSlotCacheData>(FileName) is { } saved) _cacheData = saved;
        else SaveFiles.Save(FileName, _cacheData);
        MessageBus.Subscribe<ShowCardPackRequest>(wish => PopupManager.Instance.ShowCardPackPopup(wish.type, wish.requestAction)).AddTo(_subscriptions);
        MessageBus.Subscribe<ShowOpenedPack>(answer => PopupManager.Instance.ForceShowCardPackPopup(OpenedPack.Take(answer.contents))).AddTo(_subscriptions);
    }

    public void PosInit() { }
    public void OnDisable() => _subscriptions.Clear();

    public int GetCurrentKey() => _cacheData.currentKey;
    public int MissingKeys => Math.Max(0, Constants.Maxkey - GetCurrentKey());

    /// Keys that the player lacks to open such a pack.
    public int GetMissingKeys(CardPackType pack) => Math.Max(0, GameSingleton.Instance.Data.Rules.Prices.GetKeysToOpen(pack) - GetCurrentKey());

    /// Gems for all that are missing.
    public int RefillPrice => GameSingleton.Instance.Data.Rules.Prices.GetKeys(MissingKeys);

    /// When the server has given that many more.
    public DateTime TimeOfKey(int next) => new DateTime(_cacheData.lastTimeGetKey, DateTimeKind.Utc).AddMinutes(next * Constants.Timetorecover1key);

    public void GetDataFromServer(int currentKey, string lastTimeGetKey)
    {
        if (lastTimeGetKey != "") _cacheData.lastTimeGetKey = DateTime.ParseExact(lastTimeGetKey, "d/M/yyyy HH:mm:ss", CultureInfo.InvariantCulture).Ticks;
        _cacheData.currentKey = currentKey;
        SaveFiles.Save(FileName, _cacheData);
        MessageBus.Publish(new CardPackSlotDataChangedEvent());
    }
}
