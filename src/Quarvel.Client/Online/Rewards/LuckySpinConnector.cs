/*
 * Asks the server for spins and for new prize pools, and puts the results into LuckySpinLocalData.
 * Wheel.IsAwaited is the shared state: a spin request sets it, and rewards, a refusal or a new
 * login clear it. Whichever of these ends the wait also publishes LuckySpinRespond, so a waiting
 * screen hears an end to it.
 */
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Rules;

namespace Quarvel.Client.Online;

/// The lucky wheel: the server spins it.
public sealed class LuckySpinConnector : PayingConnector
{
    /// The two bits above tell the kind of time.
    private const long Ticks = 0x3FFF_FFFF_FFFF_FFFF;

    /// Of the pack that the last turn may have brought.
    private string _packUID = "";

    public LuckySpinConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<LuckySpinRequest>(wish =>
        {
            // Only a gem spin is held back while another spin is on its way. Other kinds, and
            // None, still go out.
            if (Wheel.IsAwaited && wish.SpinItemType == DailySpinType.GemSpin) return;
            Wheel.IsAwaited |= wish.SpinItemType != DailySpinType.None;
            // A new id for each real spin. A None request sends the last id again, so TakeRewards
            // can still find the pack of the spin before it.
            if (wish.SpinItemType != DailySpinType.None) _packUID = Guid.NewGuid().ToString("N");
            Send(OperationsCode.DailySpin, new() { [ParameterCode.SpinType] = (int)wish.SpinItemType, [ParameterCode.Quantity] = wish.quantity, [ParameterCode.PackUID] = _packUID });
        }).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(refusal =>
        {
            if (refusal.operation == OperationsCode.DailySpin) GiveUp();
        }).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinRequestRefresh>(wish =>
        {
            Parameters values = new() { [ParameterCode.Param_1] = wish.refreshType };
            // Type 0 goes through Pay, which shows the popup and sends nothing while an earlier
            // refresh is unanswered. Other types are sent at once without either.
            if (wish.refreshType == 0) Pay(OperationsCode.RefreshSpinReward, values);
            else Send(OperationsCode.RefreshSpinReward, values);
        }).AddTo(_disposable);
    }

    private static LuckySpinLocalData Wheel => LuckySpinLocalData.Now;

    protected override void OnAnswer(Message response)
    {
        // A login starts a new session, in which the old spin gets no answer. GiveUp does nothing
        // if no spin was awaited.
        if (response.Operation == OperationsCode.Login) GiveUp();
        else if (response.Operation == OperationsCode.DailySpin) TakeSpin(response);
        else if (response.Operation == OperationsCode.RefreshSpinReward && TakePool(response))
        {
            Wheel.SetFreeRefreshWithAds(response.Int(ParameterCode.Param_2));
            MessageBus.Publish(new LuckySpinPreviewRewardRefresh());
        }
    }

    private void TakeSpin(Message answer)
    {
        Wheel.SetFreeTurnAmount(answer.Int(ParameterCode.FreeSpinCount));
        Wheel.SetFreeTurnWithAdsAmount(answer.Int(ParameterCode.Param_1));
        Wheel.SetFreeRefreshWithAds(answer.Int(ParameterCode.Param_2));
        TakePool(answer);
        // Without SpinReward, as when only the wheel's state is told, IsAwaited stays as it is.
        if (answer.Has(ParameterCode.SpinReward)) TakeRewards(RecordJson.Read<SpinReward[]>(answer.Text(ParameterCode.SpinReward)) ?? []);
        // The mask drops the two kind bits and leaves the bare ticks: 0x4000_0000_0000_0064
        // becomes 0x64, that is 100 ticks, which are then read as UTC.
        if (answer.Has(ParameterCode.DateTime)) Wheel.SetNextTimeGetFreeSpin(new(answer.Long(ParameterCode.DateTime) & Ticks, DateTimeKind.Utc));
    }

    private static bool TakePool(Message answer)
    {
        // False tells OnAnswer that there is no new pool, so neither the refresh count nor the
        // preview is touched.
        if (!answer.Has(ParameterCode.SpinRewardPool)) return false;
        Wheel.SetPreviewDatas(RecordJson.Read<SpinReward[]>(answer.Text(ParameterCode.SpinRewardPool)) ?? []);
        Wheel.ShufflePreviewDatas();
        return true;
    }

    /// Nobody answers any more: refused, or asked in a session that is over.
    private static void GiveUp()
    {
        if (!Wheel.IsAwaited) return;
        Wheel.IsAwaited = false;
        MessageBus.Publish(new LuckySpinRespond([]));
    }

    private void TakeRewards(SpinReward[] rewards)
    {
        // Cleared before the result is published, so a gem spin asked for in reply is not turned
        // away.
        Wheel.IsAwaited = false;
        // Bonus data is kept only for a lone prize. One prize with bonusQuantities 2 is stored;
        // two prizes, or one with 0, clear what was stored before.
        if (rewards is [{ bonusQuantities: > 0 } single]) VideoRewardLocalData.Now.SetSpinBonusData(single);
        else VideoRewardLocalData.Now.ClearBonusData();
        // The order of cases matters: the empty list is taken first, so rewards[0] exists in the
        // last one. A lone card pack is looked up by the id sent with the spin, and anything else
        // is added as prizes.
        MessageBus.Publish(new LuckySpinRespond(rewards, rewards switch
        {
            [] => null,
            [{ itemType: DailySpinItemType.CardPack }] => Gifts.Now.FindPack(_packUID),
            _ => Gifts.Now.AddPrizes([.. rewards.Select(prize => prize.Reward)], "LuckySpin", rewards[0].bonusQuantities),
        }));
    }
}
