using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.Shop;

/// Why a pack was asked for.
public enum RequestType
{
    Nothing,
    TimeLineRequest,
    BuyItemRequest,
    DailyRequest,
    EndGameRequest,
    MailRequest,
    OpenPackByGemRequest,
    SeasonResultRequest,
    SoundToolUiManagerRequest,
    QuestRequest,
    BuyDailyDeal,
    CasualModeRewardRequest,
}

/// A pack that was asked for. Kept on the device until it was shown, so that a lost answer costs nobody a pack.
public sealed class CacheShowCardPackPopup
{
    public const string SaveId = "cacheShowCardPackPopup";

    public CardPackType cardPackType { get; set; }
    public string currentTimePackUID { get; set; } = "";
    public bool isCollected { get; set; }
    public RequestType requestType { get; set; }
    public int currentGold { get; set; }
    public int currentGem { get; set; }
    public List<CardDatabaseItem> listCardDatebaseItem { get; set; } = [];

    /// Visits to the lobby for which it is kept.
    public int liveTime { get; set; } = 2;

    public RoadmapRewardConfigData? roadmapRewardConfigData { get; set; }
    public int todayIndex { get; set; }
    public int rewardType { get; set; }
    public MailboxItemDataClient? mailboxItemDataClient { get; set; }
    public int slotIDOpenPackByGem { get; set; }
    public ShopPackId shopPackIDSoundTool { get; set; }
    public int questID { get; set; }
    public ShopPackId shopPackIDBuyPack { get; set; }
    public int slotIDDailyDeal { get; set; }

    /// The player agreed to pay for the keys that he lacked.
    public bool payMissingKeys { get; set; }

    public CacheShowCardPackPopup() { }

    public CacheShowCardPackPopup(CardPackType cardPackType, string currentTimePackUID, bool isCollected, RequestType requestType, int currentGold, int currentGem)
    {
        (this.cardPackType, this.currentTimePackUID, this.isCollected) = (cardPackType, currentTimePackUID, isCollected);
        (this.requestType, this.currentGold, this.currentGem) = (requestType, currentGold, currentGem);
        listCardDatebaseItem = GameSingleton.Instance.CardManager.GetAllCardData();
    }
}

public static class CachedPack
{
    private static readonly PerRun<CacheShowCardPackPopup?> Own = new(() => SaveFiles.Load<CacheShowCardPackPopup>(CacheShowCardPackPopup.SaveId));

    /// A pack whose opening is interrupted is asked for again in the lobby. One that still waits for that keeps its place.
    public static void Remember(CardPackType pack, RequestType reason, Action<CacheShowCardPackPopup>? addDetails = null)
    {
        if (Own.Value is { isCollected: false }) return;
        Own.Value = new(pack, GameSingleton.Instance.CurrentTimePackUID ?? "", false, reason, Player.Me.gold, Player.Me.gem);
        addDetails?.Invoke(Own.Value);
        SaveFiles.Save(CacheShowCardPackPopup.SaveId, Own.Value);
        LogMessage.Log($"Cache {reason}: {pack}");
    }

    extension(ReadWriteDataSetting settings)
    {
        /// The pack that was asked for and perhaps never shown.
        public ref CacheShowCardPackPopup? cacheShowCardPackPopup => ref Own.Value;

        public void LoadCacheShowCardPack() => Own.Value = SaveFiles.Load<CacheShowCardPackPopup>(CacheShowCardPackPopup.SaveId);
    }
}
