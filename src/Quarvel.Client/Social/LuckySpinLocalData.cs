using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// The lucky wheel as the server last told of it.
public sealed class LuckySpinLocalData
{
    public static LuckySpinLocalData Now => Engine.Run.Get<LuckySpinLocalData>();

    /// A spin is on its way, also while nobody looks at the clock.
    public bool IsAwaited;

    public int freeTurnAmount;
    public int freeTurnAmountWatchAds;
    public int freeRefreshWithAdsAmount;
    public DateTime nextTimeGetFreeSpin;

    /// In the order in which they lie on the wheel.
    public List<SpinReward> listPreviewDatas = [];

    private static ConstantSearchValueHelper Constants => GameSingleton.Instance.GameConfigManager.ConstantsConfig;

    /// One more is news, even to somebody who has looked at the wheel today.
    public void SetFreeTurnAmount(int value)
    {
        if (value > freeTurnAmount) Preferences.SetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN, 0);
        freeTurnAmount = value;
    }

    public void SetFreeTurnWithAdsAmount(int value) => freeTurnAmountWatchAds = value;
    public void SetFreeRefreshWithAds(int value) => freeRefreshWithAdsAmount = value;
    public void SetPreviewDatas(SpinReward[] datas) => listPreviewDatas = [.. datas];
    public void ShufflePreviewDatas() => Random.Shared.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(listPreviewDatas));

    /// Something has to lie on the wheel while the server is silent.
    public void SetFakePreviewDatas()
    {
        LogMessage.LogError("Lucky spin use fake data, server no response!");
        listPreviewDatas =
        [
            new(DailySpinItemType.Gold1, 0, Any()), new(DailySpinItemType.Gem, 0, Any()), new(DailySpinItemType.CommonCard1, 1000, Any()), new(DailySpinItemType.CommonCard2, 1001, Any()),
            new(DailySpinItemType.RareCard, 1003, Any()), new(DailySpinItemType.EHCard, 0, Any()), new(DailySpinItemType.EHLCard, 1009, Any()), new(DailySpinItemType.CardPack, 4, 1),
        ];

        static int Any() => Random.Shared.Next(100);
    }

    public void SetNextTimeGetFreeSpin(DateTime dateTime)
    {
        nextTimeGetFreeSpin = dateTime;
        MessageBus.Publish(new LuckySpinRefreshTimeUI());
    }

    public bool IsFreeTurnLeft() => freeTurnAmount > 0;
    public bool IsFreeTurnWithAdsLeft() => freeTurnAmountWatchAds > 0;
    public bool IsFreeRefreshWithAdsLeft() => freeRefreshWithAdsAmount > 0;
    public List<SpinReward> GetListPreviewDatas() => listPreviewDatas;
    public int GetPaidTurnCost(int turnIndex) => GameSingleton.Instance.Data.Rules.Prices.GetSpins(GetPaidTurnAmount(turnIndex))!.Value;

    /// Spins that the offer buys.
    public int GetPaidTurnAmount(int turnIndex) => Constants.Luckyspinpaidturnamount[turnIndex];

    public int GetRefreshCost() => Constants.Luckyspinrefreshcost;
    public bool IsEnoughGemToPay(int turnIndex) => Player.Me.gem >= GetPaidTurnCost(turnIndex);
    public bool IsEnoughGemToRefresh() => Player.Me.gem >= GetRefreshCost();

    /// Long past until the server has told the time.
    public TimeSpan GetTimeToNextSpin() => nextTimeGetFreeSpin - GameTime.UtcNow;
}
