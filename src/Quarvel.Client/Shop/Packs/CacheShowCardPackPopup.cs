using System.Text.Json.Serialization;
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Shop;

/// Why a pack was asked for. What costs something is missing here: nobody buys again without a press, and the login tells of what was paid.
public enum RequestType
{
    Nothing = 0,
    TimeLineRequest = 1,
    DailyRequest = 3,
    EndGameRequest = 4,
    MailRequest = 5,
    SeasonResultRequest = 7,
    QuestRequest = 9,
    CasualModeRewardRequest = 11,
}

/// A pack that the player has earned and asked for. Kept on the device until its contents come, so that a lost request costs nobody a pack.
public sealed class CacheShowCardPackPopup
{
    public const string SaveId = "cacheShowCardPackPopup";

    public CardPackType cardPackType { get; set; }
    public string currentTimePackUID { get; set; } = "";
    public bool isCollected { get; set; }

    /// By the account that asked: the player may be at another server next.
    public string owner { get; set; } = "";

    [JsonIgnore]
    public bool IsAwaited => !isCollected && owner == Player.Account.UserId;

    public RequestType requestType { get; set; }

    /// Visits to the lobby for which it is kept.
    public int liveTime { get; set; } = 2;

    public RoadmapRewardConfigData? roadmapRewardConfigData { get; set; }
    public int todayIndex { get; set; }
    public int rewardType { get; set; }
    public MailboxItemDataClient? mailboxItemDataClient { get; set; }
    public int questID { get; set; }

    /// The player agreed to pay for the keys that he lacked.
    public bool payMissingKeys { get; set; }
}

public static class CachedPack
{
    private static readonly PerRun<CacheShowCardPackPopup?> Own = new(() => SaveFiles.Load<CacheShowCardPackPopup>(CacheShowCardPackPopup.SaveId));

    /// A pack whose opening is interrupted is asked for again in the lobby. One that still waits for that keeps its place.
    public static void Remember(CardPackType pack, RequestType reason, Action<CacheShowCardPackPopup>? addDetails = null)
    {
        if (Own.Value is { IsAwaited: true }) return;
        Own.Value = new() { owner = Player.Account.UserId, cardPackType = pack, currentTimePackUID = GameSingleton.Instance.CurrentTimePackUID ?? "", requestType = reason };
        addDetails?.Invoke(Own.Value);
        SaveFiles.Save(CacheShowCardPackPopup.SaveId, Own.Value);
        LogMessage.Log($"Cache {reason}: {pack}");
    }

    /// The pack is here, or nobody will ever get it: the next one may be remembered.
    public static void End(string uid)
    {
        if (Own.Value is not { isCollected: false } record || record.currentTimePackUID != uid) return;
        record.isCollected = true;
        SaveFiles.Save(CacheShowCardPackPopup.SaveId, record);
    }

    extension(ReadWriteDataSetting settings)
    {
        /// The pack that was asked for and perhaps never shown.
        public ref CacheShowCardPackPopup? cacheShowCardPackPopup => ref Own.Value;

        public void LoadCacheShowCardPack() => Own.Value = SaveFiles.Load<CacheShowCardPackPopup>(CacheShowCardPackPopup.SaveId);
    }
}
