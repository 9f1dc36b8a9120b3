using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Online;

/// The pack for coming back each day.
public sealed class DailyRewardConnector : ServerConnector
{
    /// Today's pack was asked for, and the server has not told of the day since.
    private bool haveSendRequest;

    public DailyRewardConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestClaimDailyReward>(wish =>
        {
            haveSendRequest = true;
            Send(OperationsCode.ClaimDailyReward, new() { [ParameterCode.PackUID] = wish.packUID });
        }).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(refusal => haveSendRequest &= refusal.operation != OperationsCode.ClaimDailyReward).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation == OperationsCode.Login) haveSendRequest = false;
    }

    public override void OnEvent(Message eventData)
    {
        if (eventData.Event != EventCode.UserDailyRewardData) return;
        var (days, today, isDue) = (DailyRewardLocalData.Now, eventData.Int(ParameterCode.DailyReward), eventData.Bool(ParameterCode.Status));
        // The server may have told of the same day just before the claim reached it.
        var isClaimed = haveSendRequest && today == days.todayIndex;
        haveSendRequest = false;
        days.SetDataConfig();
        days.SetCurrentDayData(today, isDue && !isClaimed);
        days.RefreshListDataStatus();
        MessageBus.Publish(new RequestRefreshUIDailyReward());
    }
}
