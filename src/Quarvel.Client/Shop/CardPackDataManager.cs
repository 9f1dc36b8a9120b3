using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// <summary>The player's keys, and when the server gave the last one.</summary>
public sealed class CardPackSlotCacheData
{
    public int currentKey { get; set; }
    public long lastTimeGetKey { get; set; }
}

/// <summary>The number of keys has changed.</summary>
public sealed class CardPackSlotDataChangedEvent;

public sealed class CardPackDataManager : IManager
{
    private const string FileName = "cps.dat";

    private CardPackSlotCacheData _cacheData = new();

    public void Init()
    {
        if (SaveFiles.Load<CardPackSlotCacheData>(FileName) is { } saved) _cacheData = saved;
        else SaveFiles.Save(FileName, _cacheData);
    }

    public void PosInit() { }
    public void OnDisable() { }

    public int GetCurrentKey() => _cacheData.currentKey;

    /// <summary>Ticks in universal time.</summary>
    public long GetLastTimeGetKey() => _cacheData.lastTimeGetKey;

    public void GetDataFromServer(int currentKey, string lastTimeGetKey)
    {
        if (lastTimeGetKey != "") _cacheData.lastTimeGetKey = DateTime.ParseExact(lastTimeGetKey, "d/M/yyyy HH:mm:ss", CultureInfo.InvariantCulture).Ticks;
        _cacheData.currentKey = currentKey;
        SaveFiles.Save(FileName, _cacheData);
        MessageBus.Publish(new CardPackSlotDataChangedEvent());
    }
}
