using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Rules;

namespace Quarvel.Client.Online;

/// What a watched video is worth.
public sealed class AdRewardConnector : ServerConnector
{
    private const int MinutesLess = 90;

    /// Videos that the server has not paid yet, in the order in which it will.
    private readonly List<(RewardType Video, Reward? Bonus, OpenedPack? Pack)> _claimed = [];

    public AdRewardConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestClaimAdReward>(video => Claim(video.adID)).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(refusal =>
        {
            if (refusal.operation == OperationsCode.ClaimVideoReward && _claimed.Count > 0) _claimed.RemoveAt(0);
        }).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.Login) _claimed.Clear();
        if (response.Operation != OperationsCode.ClaimVideoReward) return;
        if (_claimed.Count == 0) return;
        var (reward, bonus, pack) = _claimed[0];
        _claimed.RemoveAt(0);
        if (reward == RewardType.DecreaseKeyCooldown) TakeKeys(response);
        if (bonus is { Type: RewardType.Card } copies) GameSingleton.Instance.CardManager.TakeCopies(copies.Id, copies.Quantity, reward == RewardType.DoubleDailyDeal ? "DailyDealBonus" : "LuckySpinBonus");
        // The new balance comes right behind.
        else if (bonus is { } coins) GainedCoins.Expect([coins]);
        VideoRewardLocalData.Now.videoPack = pack;
        if (reward is RewardType.DoubleLuckySpinReward or RewardType.ExtraCard or RewardType.DoubleDailyDeal) MessageBus.Publish(new ResponseClaimAdReward());
        // Who has put the pack away gets what it still held at home.
        if (pack is not { Bonus.Count: > 0 }) return;
        Gifts.Now.AddPrizes([.. pack.Bonus], "OpenCardPackBonus");
        pack.Bonus = [];
    }

    private void Claim(RewardType video)
    {
        LogMessage.Log("S267: Request server claim ad reward " + video);
        switch (video)
        {
            case RewardType.LuckySpinSpinAds: MessageBus.Publish(new OnWatchSpinAdsComplete()); break;
            case RewardType.LuckySpinRefeshAds: MessageBus.Publish(new OnWatchRefreshAdsComplete()); break;
            case RewardType.RefreshDailyDeal: MessageBus.Publish(new RequestRefreshDailyDeal(0)); break;
            case RewardType.DoubleDailyDeal when VideoRewardLocalData.Now.GetDailyDealData() is { } deal: Send(video, deal.slotId); break;
            case RewardType.DoubleDailyDeal: LogMessage.Log("S267: Send request double daily deal failed"); break;
            case RewardType.DecreaseKeyCooldown:
                MessageBus.Publish(new ItemResourcePurchasedEvent(CurrencyType.Key, default));
                Send(video);
                break;
            default: Send(video); break;
        }
    }

    private void Send(RewardType video, int? dealSlot = null)
    {
        Reward? bonus = video switch
        {
            RewardType.DoubleLuckySpinReward => VideoRewardLocalData.Now.GetSpinBonusData()?.Bonus,
            RewardType.DoubleDailyDeal => VideoRewardLocalData.Now.GetDailyDealData()?.Bonus,
            _ => null,
        };
        var pack = video == RewardType.ExtraCard ? VideoRewardLocalData.Now.videoPack : null;
        _claimed.Add((video, bonus, pack));
        Send(OperationsCode.ClaimVideoReward, new() { [ParameterCode.Reward] = (int)video, [ParameterCode.PackId] = dealSlot, [ParameterCode.PackUID] = pack?.UID });
    }

    private static void TakeKeys(Message answer)
    {
        KeyInfoPopupLocalData.Now.SetNextResetAdsTime();
        GameSingleton.Instance.CardPackDataManager.GetDataFromServer(answer.Int(ParameterCode.KeyPack), answer.Text(ParameterCode.TimeKey));
        MessageBus.Publish(new RequestUpdateKeyUI());
        Report.Video(GameAnalyticsEvent.shop_rewarded_ad, RewardType.DecreaseKeyCooldown, MinutesLess, RewardType.DecreaseKeyCooldown);
    }
}
