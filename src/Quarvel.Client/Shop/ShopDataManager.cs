using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// <summary>What the shop sells, as kept on the device.</summary>
public sealed class ShopLocalData
{
    public ShopGoldConfigData[] shopGoldConfigDatas { get; set; } = [];
    public ShopGemConfigData[] shopGemConfigDatas { get; set; } = [];
    public ShopPackConfigData[] shopPackConfigDatas { get; set; } = [];
    public long nextTimeRefresh { get; set; }
    public int adsRefreshDailyDealCount { get; set; }
    public int gemRefreshDailyDealCount { get; set; }
}

public sealed class ShopDataManager : IManager
{
    private const string configsDataSaveId = "ShopLocalData";

    private ShopLocalData shopLocalData = new();

    public ShopGoldConfigData[] ShopGoldConfigDatas => shopLocalData.shopGoldConfigDatas;
    public ShopGemConfigData[] ShopGemConfigDatas => shopLocalData.shopGemConfigDatas;
    public ShopPackConfigData[] ShopPackConfigDatas => shopLocalData.shopPackConfigDatas;

    public void Init()
    {
        var builtIn = GameConfigDatabase.Instance.GameConfigDatabaseRef;
        var saved = SaveFiles.Load<ShopLocalData>(configsDataSaveId);
        shopLocalData = saved ?? new();
        shopLocalData.shopGoldConfigDatas = builtIn.shopGoldConfig.dataArray;
        shopLocalData.shopGemConfigDatas = builtIn.shopGemConfig.dataArray;
        shopLocalData.shopPackConfigDatas = builtIn.shopPackConfig.dataArray;
        if (saved is null) SaveData();
    }

    public void PosInit() { }
    public void OnDisable() { }

    public void SaveData() => SaveFiles.Save(configsDataSaveId, shopLocalData);
    public ShopPackConfigData? GetPackConfigData(int packID) => Array.Find(ShopPackConfigDatas, pack => (int)pack.CARDPACKTYPE == packID);
}
